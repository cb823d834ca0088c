namespace Velda;

/// <summary>What a build machine writes into a build. None does so at present: these are the words of an old build.</summary>
public static class BuildInfo
{
    const string CONTENT = "Cert_Velda_Build_Rom_Android_q3　2017-12-27_17-45-22　8　29849　　";

    static readonly string[] s_fields = CONTENT.Split('\u3000');

    public static string JobName => s_fields[0];
    public static string BuildNumber => s_fields[2];
    public static string SvnRevision => s_fields[3];
    public static string Symbols => s_fields[5];

    /// <summary>Such as 2017/12/27 17:45:22.</summary>
    public static string BuildDate { get; } = ReadDate(s_fields[1]);

    /// <summary>All of it, a line each, for reports.</summary>
    public static new string ToString() => $"""
        ジョブ名：{JobName}
        ビルド番号：{BuildNumber}
        ビルド日時：{BuildDate}
        リビジョン番号：{SvnRevision}
        Bundle Identifier：{AppDomain.CurrentDomain.FriendlyName}
        Application Version：{MngLogInInfo.GetApplicationVersion}
        Symbols：{string.Join('\n', Symbols.Split(';').Select(static symbol => $"    {symbol}"))}

        """;

    static string ReadDate(string field)
    {
        var (date, time) = (field[..field.IndexOf('_')], field[(field.IndexOf('_') + 1)..]);
        return $"{date.Replace('-', '/')} {time.Replace('-', ':')}";
    }
}
