namespace Velda;

/// <summary>A screen for developers, which opens the result of a race that nobody has run.</summary>
public class ResultCheck : CheckScene
{
    protected override void DoLateStart()
    {
        ForgetPlayer();
        SceneLoader.LoadScene(SceneName.QuestResult);
    }
}
