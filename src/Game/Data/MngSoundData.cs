/*
 * Keeps the server's lists of sound and movie files and turns them into what downloads need: paths
 * with versions and digests, names of files not yet stored, and sizes in megabytes. RegisterNotify
 * must run first; until then the lists are empty. The path lists are built on first use and kept
 * until the next answer.
 */
namespace Common;

/// <summary>The sound and movie files that the server offers, as it listed them at log-in.</summary>
public static class MngSoundData
{
    static FilePathInfo[]? m_SoundFileInfos;
    static FilePathInfo[]? m_MovieFileInfos;

    public static SoundData[] SoundDatas { get; private set; } = [];
    public static MovieData[] MovieDatas { get; private set; } = [];

    public static void RegisterNotify(RecvGetSoundVersionR answer)
    {
        (SoundDatas, MovieDatas) = (answer.sound_data, answer.movie_data);
        (m_SoundFileInfos, m_MovieFileInfos) = (null, null);
    }

    /// <summary>
    /// Built once and then shared: callers get the same array each time, so they mustn't change it.
    /// RegisterNotify sets the field to null, which makes the next call build it from the new list.
    /// </summary>
    public static FilePathInfo[] GetSoundInfo() => m_SoundFileInfos ??= [.. SoundDatas.SelectMany(FilesOf)];

    public static FilePathInfo[] GetMovieInfo() =>
        m_MovieFileInfos ??= [.. MovieDatas.Select(movie => new FilePathInfo(PathOf(movie), movie.version, false, movie.file_md5))];

    /// <summary>
    /// One sound gives one or two files: the .acb in any case, the .awb only when with_awb isn't 0.
    /// Both carry the sound's version but have digests of their own.
    /// </summary>
    static IEnumerable<FilePathInfo> FilesOf(SoundData sound)
    {
        yield return new FilePathInfo(PathOf(sound) + ".acb", sound.version, false, DigestOf(sound.acb_file_md5));
        if (sound.with_awb != 0) yield return new FilePathInfo(PathOf(sound) + ".awb", sound.version, false, DigestOf(sound.awb_file_md5));
    }

    /// <summary>
    /// Drops the extension and keeps folders, so "a/b.acb" becomes "Sounds/Android/a/b" and FilesOf
    /// can add either ending.
    /// </summary>
    static string PathOf(SoundData sound) => "Sounds/Android/" + Path.ChangeExtension(sound.sound_file, null);

    static string PathOf(MovieData movie) => $"Movie/{Path.ChangeExtension(movie.movie_file, null)}.usm";

    /// <summary>A digest may be followed by a colon and something else.</summary>
    static string DigestOf(string text) => text.Split(':') is [var digest, _] ? digest : text;

    /// <summary>Sounds that a general update leaves out as long as they are not stored.</summary>
    public static string[] GetIgnoreSoundFileList() => MissingOf(
        SoundDatas.Where(static sound => sound.ignore_dl == 0).Select(static sound => sound.sound_file), GetSoundInfo());

    public static string[] GetIgnoreMovieFileList() => MissingOf(
        MovieDatas.Where(static movie => movie.ignore_dl == 0).Select(static movie => movie.movie_file), GetMovieInfo());

    /// <summary>
    /// Compares bare names without folder or extension, and returns them in that form.
    /// </summary>
    static string[] MissingOf(IEnumerable<string> names, FilePathInfo[] files)
    {
        var stored = files.Where(static file => file.IsExists).Select(static file => file.fileNameWithoutExtension).ToHashSet();
        return names.Select(static name => Path.GetFileNameWithoutExtension(name)).Where(name => !stored.Contains(name)).ToArray();
    }

    /// <summary>Whole megabytes, and at least one.</summary>
    public static uint KbyteToMbyte(uint kilobytes) => Math.Max(1, kilobytes / 1024);

    /// <summary>
    /// The name must equal sound_file exactly; 0 means that no sound has it, since a known file
    /// counts as at least 1.
    /// </summary>
    public static uint GetSoundFileSize(string name) =>
        Array.Find(SoundDatas, sound => sound.sound_file == name) is { } sound ? KbyteToMbyte(sound.file_size) : 0;

    public static uint GetMovieFileSize(string name) =>
        Array.Find(MovieDatas, movie => movie.movie_file == name) is { } movie ? KbyteToMbyte(movie.file_size) : 0;

    /// <param name="names">Null for everything.</param>
    public static uint GetAllMwFileSize(string[]? names)
    {
        // Tries each name as a movie first; 0 says there is none, and then it is tried as a sound.
        // Sizes are rounded before they are added: two files of 1536 kilobytes make 2, not 3.
        var sizes = names?.Select(static name => GetMovieFileSize(name) is > 0 and var size ? size : GetSoundFileSize(name))
            ?? SoundDatas.Select(static sound => KbyteToMbyte(sound.file_size))
            .Concat(MovieDatas.Select(static movie => KbyteToMbyte(movie.file_size)));
        return (uint)sizes.Sum(static size => size);
    }
}
