namespace Velda.DebugCheck;

/// <summary>Fetches every sound file anew, and plays the cues sheet by sheet.</summary>
public class MwDLTest : DeskScene
{
    [SceneField] CheckList m_list = null!;

    /// <summary>The files' checksums come with the log-in.</summary>
    protected override bool NeedsPlayer => true;

    protected override void SetUp()
    {
        MwDownLoader.ServerUrl = Protocol.ResourcesUrl(isCachingUrl: true);
        Buttons.Add("LOAD", static () => MwDownLoader.Instance!.InstallFiles(
            MngSoundData.GetSoundInfo(), static () => Log.Info("comp"), static (error, _) => Log.Info($"error : {error}")));
        Buttons.Add("Stop", static () => MwSoundManager.StopAll());
        var builtIn = LocalSoundDataMstTable.Instance!.Select(static row => (Sheet: $"内包 {row.CueSheetName}", row.CueName, row.SoundType));
        var fetched = SoundDataMstTable.Instance!.Select(static row => (Sheet: $"外部DL {row.CueSheetName}", row.CueName, row.SoundType));
        m_list.Show(builtIn.Concat(fetched), static cue => $"{cue.Sheet} : {cue.CueName} : {cue.SoundType}",
            static cue => MwSoundManager.PlaySound(cue.CueName));
    }
}
