namespace Velda;

/// <summary>Where a build for developers can log in before a screen starts. This one lets every screen go on.</summary>
public static class DummyLoginManager
{
    public static void DummyLoginProcess(Action? onCompleted) => onCompleted.Call();

    public static void MobileLogin(Action? onCompleted) => onCompleted.Call();

    /// <summary>Says what went wrong, and begins anew at the first scene.</summary>
    public static void ErrorDialog(string title) => Dialog.CreateErrorDialog(title, title, static () =>
    {
        if (HeaderFooterManager.IsInitialized) HeaderFooterManager.Instance.SetActive(false);
        SceneLoader.LoadScene(SceneName.AppRoot);
    }, isFade: true)?.Open();
}
