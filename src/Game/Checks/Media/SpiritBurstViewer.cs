using Velda.Race;

namespace Velda.DebugCheck;

/// <summary>Plays the cut-in of any slayer's spirit burst.</summary>
public class SpiritBurstViewer : DeskScene
{
    [SceneField] CheckList m_list = null!;

    protected override void Show(Action onCompleted) => Loader.Load<SceneNode>("UI/Race/SpiritBurst.blueprint", template =>
    {
        var cutIn = Instantiate(template!).GetComponent<SpiritBurstCutInManager>()!;
        var chosen = CheckFigures.Slayers.First();
        m_list.Show(CheckFigures.Slayers, static chara => chara.CharaName, chara => chosen = chara, chosen: 0);
        Buttons.Add("Play", () =>
        {
            Node.SetActive(false);
            cutIn.DelayPlay(chosen.CharaId, () => Node.SetActive(true));
        });
        onCompleted();
    }).AddTo(this);
}
