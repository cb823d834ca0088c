namespace Velda;

/// <summary>Plays a story while the screen waits, hidden, for its end.</summary>
static class StoryOverScreen
{
    /// <param name="part">Anything of the screen.</param>
    /// <param name="onEnd">The screen is back, behind the fade with which the story ended.</param>
    public static void Play(Component part, string scriptName, Action onEnd)
    {
        var (root, frame) = (part.GetRoot(), HeaderFooterManager.Instance);
        var (wasActive, hadHeader, hadFooter) = (frame.IsActive, frame.IsHeaderActive, frame.IsFootetrActive);
        AdvManager.AddScene(scriptName, Hide, Return, isInvokeStopBgm: false);

        void Hide()
        {
            frame.SetActive(false);
            root.SetActive(false);
        }

        void Return()
        {
            root.SetActive(true);
            LevelLoader.UnLoad(SceneName.AdvMain, null);
            frame.SetActive(wasActive, hadHeader, hadFooter);
            onEnd();
        }
    }
}
