/*
 * Finds the usm films on the device and plays the one tapped in the list, or the one whose path
 * stands in the text field. Both ways end in PlayMovie.
 */
namespace Velda.DebugCheck;

/// <summary>Plays any film on the device, or the one at a typed path.</summary>
public class MovieCheckScene : DeskScene
{
    [SceneField] CheckList m_ScrollWrap = null!;
    [SceneField] TextField m_Input = null!;

    protected override void SetUp()
    {
        m_Input.Value = MovieUIRoot.FileNameWithPath("Velda_Prologue.usm");
        Buttons.Add("Play", () => PlayMovie(m_Input.Value));
        Buttons.Add("Update list", UpdateList);
        UpdateList();
    }

    /// <summary>
    /// Missing folders are dropped first, since enumerating one would throw. Subfolders are
    /// searched too, which is why each entry shows its folder under the name.
    /// </summary>
    void UpdateList() => m_ScrollWrap.Show(
        new[] { MwDownLoader.LocalPacksUrl, MovieUIRoot.FileNameWithPath("") }.Where(Directory.Exists)
            .SelectMany(static folder => Directory.EnumerateFiles(Path.GetFullPath(folder), "*.usm", SearchOption.AllDirectories)),
        static path => $"{Path.GetFileName(path)}\n{Path.GetDirectoryName(path)}", PlayMovie);

    static void PlayMovie(string path) => MovieUIRoot.Play(
        path, canSkip: true, isFullScreen: true, isActiveBg: true, isUiActive: true,
        isWait: false, null, static () => FadeManager.FadeIn());
}
