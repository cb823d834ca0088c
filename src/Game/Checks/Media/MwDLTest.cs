namespace Velda.DebugCheck;

/// <summary>Installs every sound file that is missing or changed, and plays the cues sheet by sheet.</summary>
public class MwDLTest : DeskScene
{
    [SceneField] CheckList m_list = null!;
    FilePathInfo[] m_FilePathInfo = [];

    /// <summary>The files' checksums come with the log-in, and the installer keeps no file without one.</summary>
    protected override bool NeedsPlayer => true;

    protected override void SetUp()
    {
        MwDownLoader.ServerUrl = Protocol.ResourcesUrl(isCachingUrl: true);
        var sheets = SoundFileMstTable.Instance!.Select(static row => FilePathInfo.ConvertToWithoutExtension(row.FileName)).ToHashSet();
        m_FilePathInfo = [.. MngSoundData.GetSoundInfo().Where(file => sheets.Contains(file.fileNameWithoutExtension))];
        Buttons.Add("Version Del", KeyValueSettings.DeleteAll);
        Buttons.Add("LOAD", () =>
            MwDownLoader.Instance!.InstallFiles(
                m_FilePathInfo, static () => Log.Info("comp"), static (error, _) => Log.Info($"error : {error}")));
        Buttons.Add("Stop", static () => MwSoundManager.StopAll());
        var builtIn = LocalSoundDataMstTable.Instance!.Select(static row => (Sheet: $"内包 {row.CueSheetName}", row.CueName, row.SoundType));
        var fetched = SoundDataMstTable.Instance!.Select(static row => (Sheet: $"外部DL {row.CueSheetName}", row.CueName, row.SoundType));
        m_list.Show(builtIn.Concat(fetched).GroupBy(static cue => cue.Sheet).SelectMany(static cues => cues),
            static cue => $"{cue.Sheet} : {cue.CueName} : {cue.SoundType}", static cue => MwSoundManager.PlaySound(cue.CueName));
    }
}
