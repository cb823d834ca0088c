using System.Collections;
using Velda.Race;

namespace CrimsonRush;

/// <summary>Plays a rush inside the race that was started last, over a check scene, and takes both away again.</summary>
public class RushRun : SceneComponent
{
    /// <summary>All that the check shows, with its cameras.</summary>
    [SceneField] SceneNode[] m_check = [];

    /// <summary>Seconds of racing before the rush.</summary>
    [SceneField] float m_delay;

    public void Play()
    {
        if (MngQuestData.RaceStartData is null)
        {
            Dialog.CreateConfirmDialog("", "レースのデータがありません。\nレースの途中で開発メニューから\n開いてください。", null, isFade: true)?.Open();
            return;
        }
        LevelLoader.LoadAdditiveAllowActivation(SceneName.Race, () => StartRoutine(Run()));
        ShowCheck(false);
    }

    IEnumerator Run()
    {
        var (race, director) = (Scene.FindComponent<RaceManager>()!, ProductionManager.Instance);
        yield return Wait.For(() => race.IsFsmActive && race.IsSameState(RACE_STATE.RUN));
        yield return Wait.Seconds(m_delay);
        yield return Wait.For(() => director.IsCrimsonRush || !director.IsSpecialProduction);
        director.CallCrimzonRushExecute();
        yield return Wait.For(() => !director.IsCrimsonRush);

        MwSoundManager.StopAll();
        AndroidBackKey.Instance.ClearBackButtonEvent();
        LevelLoader.UnLoad(SceneName.Race, null);
        LevelLoader.UnLoad(SceneName.CrimsonRush, null);
        ShowCheck(true);
    }

    void ShowCheck(bool isShown) => m_check.ForEach(node => node.SetActive(isShown));
}
