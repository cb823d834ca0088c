namespace Velda;

/// <summary>Stands in for the home screen: greets the player.</summary>
public class HomeGreeting : SceneBase
{
    [SceneField] Label mNameLabel = null!;
    [SceneField] UIButtonEvent mTitleButton = null!;

    protected override void DoStart()
    {
        mNameLabel.SetText(MngUserData.GetPlayerData.user_nickname);
        mTitleButton.OnClick(static () => SceneLoader.LoadScene(SceneName.Title));
        SceneLoader.LoadEndScene();
        FadeManager.FadeIn();
    }
}
