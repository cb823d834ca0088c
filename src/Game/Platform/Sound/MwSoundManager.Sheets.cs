namespace Velda;

public sealed partial class MwSoundManager
{
    /// <summary>Registered sheets; null for one that couldn't be read.</summary>
    readonly Dictionary<string, CueSheet?> m_CueSheetList = [];
    readonly string[] m_IgnoreReleaseCueSheets = ["local", "common"];
    readonly List<string> m_heldSheets = [];

    public LocalSoundDataMst? GetLocalSoundDataMst(string CueName) =>
        mLocalSoundDataMstTable.TryGetValue(CueName, out var row) ? row : null;

    public LocalSoundFileMst? GetLocalSoundFileMst(string SheetName) =>
        mLocalSoundFileMstTable.TryGetValue(SheetName, out var row) ? row : null;

    public SoundDataMst? GetSoundDataMst(string CueName) =>
        SoundDataMstTable.Instance is { } table && table.TryGetValue(CueName, out var row) ? row : null;

    public SoundFileMst? GetSoundFileMst(string SheetName) =>
        SoundFileMstTable.Instance is { } table && table.TryGetValue(SheetName, out var row) ? row : null;

    public CueSheet? GetCueSheet(string? sheetName) => string.IsNullOrEmpty(sheetName) ? null : m_CueSheetList.GetValueOrDefault(sheetName);

    /// <summary>Registers a sheet unless it is registered; null when it can't be read.</summary>
    public CueSheet? AddCueSheet(string? sheetName, uint bWithAWB, bool builtin)
    {
        if (string.IsNullOrEmpty(sheetName)) return null;
        if (m_CueSheetList.TryGetValue(sheetName, out var known)) return known;
        var folder = builtin ? SoundFolders.BuiltIn : SoundFolders.Installed;
        var sheet = Load(SheetFile(folder, sheetName), bWithAWB != 0 ? BankFile(folder, sheetName) : null);
        if (sheet != null) SoundSystem.AddSheet(sheetName, sheet);
        return m_CueSheetList[sheetName] = sheet;
    }

    static CueSheet? Load(string sheetFile, string? bankFile)
    {
        try
        {
            return CueSheet.Load(sheetFile, bankFile);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Makes sure that the sheet of a cue can be played from.</summary>
    public static bool SafeAddCueSheet(LocalSoundDataMst row)
    {
        if (!m_initialized || m_instance == null) return false;
        if (m_instance.GetCueSheet(row.CueSheetName) != null) return true;
        return m_instance.GetLocalSoundFileMst(row.CueSheetName) is { } file
            && m_instance.AddCueSheet(row.CueSheetName, file.WithAwb, builtin: true) != null;
    }

    /// <summary>The same for a downloaded sheet, which counts only once all of its files are there.</summary>
    public static bool SafeAddCueSheet(SoundDataMst row)
    {
        if (!m_initialized || m_instance == null) return false;
        if (m_instance.GetCueSheet(row.CueSheetName) != null) return true;
        return m_instance.GetSoundFileMst(row.CueSheetName) is { } file
            && File.Exists(SheetFile(SoundFolders.Installed, file.FileName))
            && (file.WithAwb == 0 || File.Exists(BankFile(SoundFolders.Installed, file.FileName)))
            && m_instance.AddCueSheet(row.CueSheetName, file.WithAwb, builtin: false) != null;
    }

    public void AddCueSheets(string[] sheetNames)
    {
        foreach (var name in sheetNames)
        {
            if (GetLocalSoundFileMst(name) is { } local) AddCueSheet(name, local.WithAwb, builtin: true);
            else if (GetSoundFileMst(name) is { } file) AddCueSheet(name, file.WithAwb, builtin: false);
        }
    }

    /// <summary>Loads sheets and keeps them until the result is disposed: otherwise each sound that is stopped releases its own.</summary>
    public IDisposable HoldCueSheets(string[] sheetNames)
    {
        AddCueSheets(sheetNames);
        m_heldSheets.AddRange(sheetNames);
        return Disposable.Create(() =>
        {
            foreach (var name in sheetNames) m_heldSheets.Remove(name);
            RemoveCueSheets(sheetNames);
        });
    }

    /// <summary>Releases a sheet, unless it is held, is one of those that always stay, or another player still plays from it.</summary>
    public void RemoveCueSheet(string? sheetName)
    {
        if (string.IsNullOrEmpty(sheetName) || m_IgnoreReleaseCueSheets.Contains(sheetName) || m_heldSheets.Contains(sheetName)) return;
        if (m_players.Exists(player => player.source.SheetName == sheetName && (player.IsPlaying() || player.IsFadeing()))) return;
        if (m_CueSheetList.Remove(sheetName)) SoundSystem.RemoveSheet(sheetName);
    }

    public void RemoveCueSheets(string[] sheetNames) => sheetNames.ForEach(RemoveCueSheet);

    /// <summary>Releases the sheets that the tables name; on request those with nothing but music stay.</summary>
    public static void RemoveAllCueSheet(bool ignore_bgm)
    {
        if (m_instance == null) return;
        var names = new List<string>();
        m_instance.mLocalSoundDataMstTable.Foreach(row => Add(row.CueSheetName, row.SoundType));
        if (SoundDataMstTable.Instance is { } table) table.Foreach(row => Add(row.CueSheetName, row.SoundType));
        m_instance.RemoveCueSheets([.. names.Distinct()]);

        void Add(string sheetName, string soundType)
        {
            if (!ignore_bgm || soundType != nameof(SOUND_TYPE.BGM)) names.Add(sheetName);
        }
    }

    public void RemoveAllCueSheets() => RemoveCueSheets([.. m_CueSheetList.Keys]);

    static string SheetFile(string folder, string sheetName) => PathUtils.Combine(folder, sheetName + ".acb");

    static string BankFile(string folder, string sheetName) => PathUtils.Combine(folder, sheetName + ".awb");
}
