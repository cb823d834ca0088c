using System.Collections;
using System.Text;

namespace Velda;

/// <summary>Places in the server's text of application flags.</summary>
public enum IS_APP_TYPE
{
    IS_Q3ID_ON = 0,
    IS_SERIAL_CODE = 1,
}

/// <summary>What the client learns about its servers before it logs in.</summary>
public static class MngLogInInfo
{
    const string APPLY_URL_FORMAT = "{0}ver_url/{1}";

    /// <summary>Seconds.</summary>
    const float TIME_OUT = 30f;

    /// <summary>
    /// Seconds from the start of a lookup before which no failure is told, so that nobody hammers on a server that is down.
    /// </summary>
    const float EarliestError = 5f;

    static IEnumerator? m_IEnumerator;
    static JsonApplyData m_Answer = new();

    /// <summary>The lookup's answer, under the names that the server uses.</summary>
    sealed class JsonApplyData
    {
        public string entry_point = "";
        public string resources_entry_point = "";
        public string cdn_entry_point = "";
        public string is_apple = "";
        public string websocket_point = "";
    }

    public static bool IsLogInServer { get; set; }
    public static USER_STATUS UserStatus { get; set; } = USER_STATUS.NONE;

    public static string GetApplicationVersion { get; } = typeof(MngLogInInfo).Assembly.GetName().Version!.ToString(3);

    public static string ApplyURL => string.Format(APPLY_URL_FORMAT, Protocol.GetServerURL, GetApplicationVersion);

    public static string HttpURL => m_Answer.entry_point;
    public static string AssetBundleURL => m_Answer.resources_entry_point;
    public static string CdnURL => m_Answer.cdn_entry_point;
    public static string IsApplePreviewFlgs => m_Answer.is_apple;

    public static string[] WebSocketURL(char separator) => m_Answer.websocket_point.Split(separator);

    public static bool GetFlag(IS_APP_TYPE type) => IsApplePreviewFlgs.ElementAtOrDefault((int)type) == '1';

    /// <summary>Asks where the game's servers are. A new request takes the place of one under way, whose callbacks never run.</summary>
    public static void SendGetServerURL(Action onSuccess, Action onError) => m_IEnumerator = LookUp(onSuccess, onError);

    /// <summary>Moves the lookup on; called in every frame.</summary>
    public static void Update()
    {
        var lookup = m_IEnumerator;
        if (lookup != null && !lookup.MoveNext() && ReferenceEquals(lookup, m_IEnumerator)) m_IEnumerator = null;
    }

    static IEnumerator LookUp(Action onSuccess, Action onError)
    {
        using var request = new WebRequest("GET", ApplyURL);
        var start = Clock.RealNow;
        request.Send();
        while (!request.IsDone)
        {
            if (Clock.RealNow - start > TIME_OUT)
            {
                onError();
                yield break;
            }
            yield return null;
        }
        var answer = request is { Error: null, Status: 200, Data.Length: > 0 }
            ? JsonManager.FromJson<JsonApplyData>(Encoding.UTF8.GetString(request.Data))
            : null;
        if (answer == null)
        {
            while (Clock.RealNow - start <= EarliestError) yield return null;
            onError();
            yield break;
        }
        m_Answer = answer;
        Protocol.SetEntryPoint(answer.entry_point);
        Protocol.SetResourcesEntryPoint(answer.cdn_entry_point, answer.resources_entry_point);
        onSuccess();
    }

    /// <summary>Compares the application's version with the server's.</summary>
    /// <param name="onUpdated">Told where the newer version is to be had.</param>
    public static void SendCheckAppVersion(Action onSame, Action<string> onUpdated) => Protocol.ClientProtocol
        .Recv_get_version_r_completed_once(answer =>
        {
            Protocol.ClientProtocol.SetResouceVersion(answer.resource_version);
            if (IsCheckVersion(GetApplicationVersion, answer.android_ver.version)) onUpdated(answer.android_ver.game_dl_url);
            else onSame();
        })
        .send_get_version();

    /// <summary>Whether the second version is newer. Only the first three numbers count; what is no number counts as 0.</summary>
    public static bool IsCheckVersion(string oldVersion, string newVersion) =>
        oldVersion != "" && newVersion != "" && Parse(newVersion).CompareTo(Parse(oldVersion)) > 0;

    static (int, int, int) Parse(string version)
    {
        var parts = version.Split('.');
        return (Part(0), Part(1), Part(2));

        int Part(int index) => int.TryParse(parts.ElementAtOrDefault(index), out var number) ? number : 0;
    }
}
