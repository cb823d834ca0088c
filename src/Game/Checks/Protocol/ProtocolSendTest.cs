/*
 * Draws its screen anew on each DoUpdate: the list of requests, or the form of the chosen one
 * while m_input is set. Begin starts a version check, and nothing is drawn until OnVersion has set
 * m_IsLoaded. A click in the list makes a RequestInput, Send passes it to the client, and
 * m_IsConected stays true until an error, a completion or a cancellation calls Disconnect.
 */
using static FUNCTIONS;

namespace Velda;

/// <summary>Sends any request with parameters that are typed in, to any server. The log tells how it went.</summary>
public class ProtocolSendTest : ProtocolCheck
{
    static readonly (string Label, FUNCTIONS[] Requests)[] s_sections =
    [
        ("起動", [CREATE_SAVE_DATA, LOGIN, LOAD, GET_MYPAGE_SCENE_DATA]),
        ("ダミー", [DUMMY_LOGIN]),
        ("チート", [CHEAT_COMMAND]),
        ("ミッション", [GET_PLAYER_MISSION_LIST, ACCEPT_MISSION_REWARD, ACCEPT_MISSION_REWARD_ALL]),
        ("チュートリアル", [UPDATE_TUTORIAL]),
        ("エピソード", [UNLOCK_EPISODE]),
        ("レース", [GET_START_RACE, SET_RACE_RESULT, DUMMY_SET_RACE_RESULT, GET_RACE_RESULT_VIEW]),
        ("タッチスキンシップ", [START_TOUCH_SKINSHIP, UPDATE_TOUCH_SKINSHIP]),
        ("遠征", [GET_EXPEDITION_INFO, SET_START_EXPEDITION, RESULT_EXPEDITION, RETIRE_EXPEDITION, GET_EXPEDITION_FRIEND_LIST]),
        ("ショップ", [SHOP_BUY_NONE]),
        ("フレンド", [GET_FRIEND_LIST, SEACH_FRIEND_USER, REQUEST_FRIEND_USER, ENTRY_FRIEND_USER, REJECT_FRIEND_USER, RELEASE_FRIEND_USER]),
        ("通常通信", [.. Enum.GetValues<FUNCTIONS>().Where(IsOrdinary).OrderBy(static function => function.ToUpper())]),
    ];

    string m_ServerUrl = "";
    bool m_IsConected;
    bool m_IsLoaded;

    /// <summary>The chosen request; the list shows while there is none.</summary>
    RequestInput? m_input;
    Vector2 m_ScrollPos, m_ScrollPos2;

    protected override void Begin()
    {
        m_ServerUrl = KnownServerUrl;
        Client.mConnectResultErrorDialog = static (_, _) => { };
        Client.Cancelled += Disconnect;
        // Both callbacks lead to OnVersion, so the screen opens whichever of them is called.
        MngLogInInfo.SendCheckAppVersion(OnVersion, _ => OnVersion());
    }

    protected override void DoOnDestroy()
    {
        // Cancelled isn't among the hooks that the base class puts back. It is released first
        // because base.DoOnDestroy may cancel a request.
        Client.Cancelled -= Disconnect;
        base.DoOnDestroy();
    }

    protected override void DoUpdate()
    {
        // These controls would lie over a dialog.
        if (!m_IsLoaded || DialogBehaviour.ExistsActiveDialog) return;
        // The first line is left to the menu's button.
        GuiLayout.Label("\n");
        GuiLayout.Label($"Server URL : {m_ServerUrl}");
        m_ServerUrl = GuiLayout.TextField(m_ServerUrl);
        if (GuiLayout.Button("Change Servar")) Protocol.Clear(m_ServerUrl);
        GuiLayout.Label($"通信中? : {m_IsConected}");
        if (m_input != null) DrawInput(m_input);
        else DrawList();
    }

    /// <summary>
    /// LOGIN is left out because it has a section of its own; GET_FRIEND_LIST passes, and so stands
    /// in the list twice.
    /// </summary>
    static bool IsOrdinary(FUNCTIONS function) => function is not (CREATE_SAVE_DATA or LOGIN or DUMMY_LOGIN or CHEAT_COMMAND)
        && !function.ToUpper().EndsWith("_R") && !function.ToUpper().EndsWith("_NOTIFY");

    void OnVersion()
    {
        // The callback may come after the scene is gone, and would then replace a hook that
        // DoOnDestroy has already put back.
        if (this == null) return;
        m_IsLoaded = true;
        // From here on a failed request is dropped: there is nothing left for a dialog to try again.
        Client.mConnectErrorDialog = static (_, _) => { };
    }

    void DrawList()
    {
        m_ScrollPos = GuiLayout.BeginScrollView(m_ScrollPos);
        foreach (var (label, requests) in s_sections)
        {
            GuiLayout.Label(label);
            // The button is called before the flag is tested, so the list stays drawn while a
            // request runs and only the clicks are ignored.
            foreach (var request in requests)
                if (GuiLayout.Button(request.ToUpper()) && !m_IsConected) m_input = new(request);
        }
        GuiLayout.EndScrollView();
    }

    void DrawInput(RequestInput input)
    {
        m_ScrollPos2 = GuiLayout.BeginScrollView(m_ScrollPos2);
        // The rest of this frame still draws the parameter input after m_input is cleared.
        // Resetting m_ScrollPos2 lets the next form begin at its top.
        if (GuiLayout.Button("BACK")) (m_input, m_ScrollPos2) = (null, default);
        input.Draw();
        if (GuiLayout.Button($"Send {input.Function.ToLower()}")) Send(input);
        GuiLayout.EndScrollView();
    }

    void Send(RequestInput input)
    {
        m_IsConected = true;
        Client.OnErrorEvent((rpc, error) =>
        {
            Log.Warning($"{input.Function}:{error}");
            // A request waiting for a retry would stay pending, as no dialog here decides about
            // it, so it is dropped.
            if (Client.getEngine().State == WWWNetworkGameEngine.WWW_STATE.RETRY_WAIT) Client.DropFailed(rpc);
            Disconnect();
        }).OnCompletedEvent(_ =>
        {
            Log.Info($"{input.Function}送信成功完了");
            Disconnect();
        });
        input.Send();
    }

    void Disconnect() => m_IsConected = false;
}
