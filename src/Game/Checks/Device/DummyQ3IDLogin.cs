/*
 * Offers one text field for each of two keys and shows one of them at a time. The login button
 * sends both to TestLogin; only a login that was not aborted writes them to the user's save data,
 * and the dialog closes either way. m_EnableButton lets one login through for each opening.
 */
namespace UI;

/// <summary>Logs in with typed keys, and keeps them as the device's own when that succeeds.</summary>
public class DummyQ3IDLogin : StandardDialog
{
    [SceneField] UIButtonEvent m_ButtonEvent_Lonin = null!, m_ButtonEvent_Check = null!, m_close = null!;
    [SceneField] UIButtonEvent m_ButtonEvent_UDKey = null!, m_ButtonEvent_GDKey = null!;
    [SceneField] TextInput m_Input_UDKey = null!, m_Input_GDKey = null!;
    bool m_EnableButton, m_CreateChara;

    public string UDkey => m_Input_UDKey.Value;
    public string GDkey => m_Input_GDKey.Value;

    static UserSaveData Saved => SaveDataManager.Instance.UserSaveData;

    protected override void SetUp()
    {
        m_ButtonEvent_Lonin.OnClick(onPushOK);
        m_close.OnClick(() => Close());
        m_ButtonEvent_UDKey.OnClick(() => Edit(deviceKey: true));
        m_ButtonEvent_GDKey.OnClick(() => Edit(deviceKey: false));
        m_ButtonEvent_Check.OnClick(() =>
        {
            CheckButtons.SetLit(m_ButtonEvent_Check, m_CreateChara = !m_CreateChara);
            CheckButtons.SetCaption(m_ButtonEvent_Check, $"ダミーキャラ作成：{(m_CreateChara ? "する" : "しない")}");
        });
        foreach (var input in new[] { m_Input_UDKey, m_Input_GDKey }) input.Changed = _ => OnChange(input);
    }

    /// <summary>
    /// Allows a login again and fills both fields from the save data, so keys typed earlier but not
    /// kept are dropped.
    /// </summary>
    protected override void OpenEvent()
    {
        (m_EnableButton, m_Input_UDKey.Value, m_Input_GDKey.Value) = (true, Saved.m_Udkey, Saved.m_Gdkey);
        Edit(deviceKey: true);
    }

    /// <summary>
    /// Takes out line breaks, such as a pasted key may bring.
    /// </summary>
    static void OnChange(TextInput input) => input.Value = input.Value.ReplaceLineEndings("");

    void Edit(bool deviceKey)
    {
        m_Input_UDKey.SetActive(deviceKey);
        m_Input_GDKey.SetActive(!deviceKey);
        // The index follows the order of the array: 0 lights the device key's button, 1 the other.
        CheckButtons.Light([m_ButtonEvent_UDKey, m_ButtonEvent_GDKey], deviceKey ? 0 : 1);
    }

    void onPushOK()
    {
        if (!m_EnableButton) return;
        m_EnableButton = false;
        // Copied before the request, so the keys that are kept are the ones that were tried.
        var (udkey, gdkey) = (UDkey, GDkey);
        Q3IDManager.Instance.TestLogin(udkey, gdkey, isAborted =>
        {
            if (!isAborted)
            {
                (Saved.m_Udkey, Saved.m_Gdkey) = (udkey, gdkey);
                Saved.Save();
            }
            // The dialog may be gone when the answer comes; the keys are kept all the same.
            if (this != null) Close();
        });
    }
}
