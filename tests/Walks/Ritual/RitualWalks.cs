using Velda.Judgment;

namespace Velda.Walks;

/// <summary>Every slayer's lips lie under the mark.</summary>
sealed class RitualEverySlayer : Walk
{
    protected override void Play()
    {
        foreach (var slayer in CharaMstTable.Instance!.Where(static row => row.CharaType == CHARA_TYPE.MAIN))
        {
            var chara = new CharaDataWithMst(new CharaData { chara_id = slayer.CharaId });
            RevivalRitualScene.LoadLevel(chara, chara, null, SceneName.Home);
            Until("Lights/Prompt");
            var mouth = Find("MOUTH").GetComponent<Puppet2DCollider>()!;
            var away = mouth.Transform.ToWorld(mouth.BoxCollider.mCenter) - Find("Prompt/Mark").Transform.Position;
            Assert.True(away.Length() < 0.02f, $"the lips of {slayer.CharaName} are {away} from the mark");
            if (slayer.CharaId % 3 == 1) Look(slayer.CharaName, 0.8f);
            SceneLoader.LoadScene(SceneName.Home);
            UntilScreen(SceneName.Home);
        }
    }
}
