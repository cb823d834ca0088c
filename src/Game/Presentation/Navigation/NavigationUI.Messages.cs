/*
 * Lets a character speak over the dimmed screen, alone or before a button that the player must
 * tap. The public overloads fill in the overlay's default delays, wrap a single key in an array or
 * look up the text row, and the messages end in the private PlayMessage. That sets the shared tap
 * handler m_OnTapScreen and hands the text to m_MessageUI, and OnTapMessage then decides what a
 * tap does. The overlay must exist before any of this is called, and a message stays up after its
 * last tap until ClearMessage or End.
 */
using System.Globalization;

namespace Velda;

// A character speaks. A tap shows the whole text, the next one leads on.
public partial class NavigationUI
{
    /// <summary>Messages, after which the player has to tap the button.</summary>
    public static void Begin(
        UIButtonEvent uiButton, Action? onClickButton, NaviTextKey[]? naviTextKeys,
        float fadeStartDelay, float fadeDuration, Action? onBeginComplete) =>
        BeginMessage(naviTextKeys, () => BeginFocus(uiButton, onClickButton, 0f, 0f, null), fadeStartDelay, fadeDuration, onBeginComplete);

    /// <summary>
    /// Reads the delays from the overlay, so it throws when there is none yet.
    /// </summary>
    public static void Begin(UIButtonEvent uiButton, Action? onClickButton, NaviTextKey[]? naviTextKeys, Action? onBeginComplete = null) =>
        Begin(uiButton, onClickButton, naviTextKeys, m_instance!.m_FadeInDelay, m_instance.m_FadeDuration, onBeginComplete);

    public static void Begin(
        UIButtonEvent uiButton, Action? onClickButton, NaviTextKey naviTextKey,
        float fadeStartDelay, float fadeDuration, Action? onBeginComplete) =>
        Begin(uiButton, onClickButton, [naviTextKey], fadeStartDelay, fadeDuration, onBeginComplete);

    public static void Begin(UIButtonEvent uiButton, Action? onClickButton, NaviTextKey naviTextKey, Action? onBeginComplete = null) =>
        Begin(uiButton, onClickButton, [naviTextKey], onBeginComplete);

    /// <summary>Dims the screen and shows messages one after another.</summary>
    public static void BeginMessage(NaviTextKey[]? keys, Action? onTap, float fadeStartDelay, float fadeDuration, Action? onBeginComplete)
    {
        var tasks = new SingleTask
        {
            ended => m_instance!.BeginFade(isHide: false, null, fadeStartDelay, fadeDuration, ended),
            () => onBeginComplete.Call(),
        };
        // Each step ends with the tap that finishes its message, which starts the next. With null
        // or no keys the screen is only dimmed, and onTap runs without a tap.
        foreach (var key in keys ?? []) tasks.Add(ended => PlayMessage(key, ended));
        tasks.Play(onTap);
    }

    public static void BeginMessage(NaviTextKey[]? keys, Action? onTap, Action? onBeginComplete = null) =>
        BeginMessage(keys, onTap, m_instance!.m_FadeInDelay, m_instance.m_FadeDuration, onBeginComplete);

    /// <summary>
    /// Here onBeginComplete runs after the message was started; the overload with several keys runs
    /// it before the first one.
    /// </summary>
    public static void BeginMessage(
        NaviTextKey key, Action? onTap, float fadeStartDelay, float fadeDuration, Action? onBeginComplete, params string[] textInputs) =>
        m_instance!.BeginFade(isHide: false, null, fadeStartDelay, fadeDuration, () =>
        {
            PlayMessage(key, onTap, textInputs);
            onBeginComplete.Call();
        });

    public static void BeginMessage(NaviTextKey key, Action? onTap, Action? onBeginComplete = null, params string[] textInputs) =>
        BeginMessage(key, onTap, m_instance!.m_FadeInDelay, m_instance.m_FadeDuration, onBeginComplete, textInputs);

    public static void BeginMessageWithoutFade(NaviTextKey key, Action? onTap, params string[] textInputs) =>
        m_instance!.BeginFade(isHide: true, null, 0f, 0f, () => PlayMessage(key, onTap, textInputs));

    /// <summary>Shows the next message on the overlay as it is.</summary>
    public static void PlayMessage(NaviTextKey key, Action? onTap, params string[] textInputs) =>
        PlayMessage(NaviTextMstTable.Instance![key.ToString()], onTap, textInputs);

    /// <summary>
    /// An empty sprite name means that the speaker's picture is not shown, only the name and the
    /// text.
    /// </summary>
    public static void PlayMessage(NaviTextMst row, Action? onTap, params string[] textInputs) =>
        PlayMessage(row.CharaName, row.Text, PositionOf(row), isSeen: row.CharaSpriteName != "", onTap, textInputs);

    public static void PlayMessage(string charaName, string text, Vector2 pos, Action? onTap, params string[] textInputs) =>
        PlayMessage(charaName, text, pos, isSeen: true, onTap, textInputs);

    /// <param name="isSeen">False for who already stands on the screen behind.</param>
    /// <param name="textInputs">Put into the text where it says {0}, {1} and so on.</param>
    static void PlayMessage(string charaName, string text, Vector2 pos, bool isSeen, Action? onTap, string[] textInputs)
    {
        var overlay = m_instance!;
        overlay.m_OnTapScreen = () => overlay.OnTapMessage(onTap);
        // Only formatted when there are inputs, so braces in other texts stay as written. "Hello
        // {0}" with "Mia" gives "Hello Mia"; a placeholder without an input throws.
        if (textInputs.Length > 0) text = string.Format(CultureInfo.InvariantCulture, text, textInputs);
        // No callback for the end of the typing: OnTapMessage asks IsComplete at the tap instead.
        overlay.m_MessageUI.Play(charaName, text, pos, isSeen, null);
    }

    /// <summary>Takes the message away, and leaves the rest of the overlay.</summary>
    public static void ClearMessage(Action? onComplete)
    {
        m_instance!.m_MessageUI.Stop();
        onComplete.Call();
    }

    /// <summary>Takes the message away and clears the dimming.</summary>
    public static void End(float delay, float duration, Action? onComplete)
    {
        // The message goes at once; the delay and duration apply to the dimming alone.
        m_instance!.m_MessageUI.Stop();
        m_instance.EndFade(delay, duration, onComplete);
    }

    public static void End(Action? onComplete = null) => End(m_instance!.m_FadeOutDelay, m_instance.m_FadeDuration, onComplete);

    public static void SkipEnd(Action? onCompleted = null) => End(0f, 0f, onCompleted);

    public static void EndMessage(float delay, float duration, Action? onComplete) => End(delay, duration, onComplete);

    public static void EndMessage(Action? onComplete = null) => End(onComplete);

    /// <summary>
    /// X, then Y; a row with fewer than two numbers throws.
    /// </summary>
    static Vector2 PositionOf(NaviTextMst row) => new(row.Position[0], row.Position[1]);

    /// <summary>
    /// A tap while the picture loads changes nothing, one during the typing completes the text, and
    /// one on the complete text runs onTap. A player who taps mid-typing therefore needs two taps
    /// to go on, one who waits needs one.
    /// </summary>
    void OnTapMessage(Action? onTap)
    {
        if (m_MessageUI.IsLoading)
        {
            // There is nothing to read yet.
            m_OnTapScreen = () => OnTapMessage(onTap);
        }
        else if (m_MessageUI.IsComplete())
        {
            onTap.Call();
        }
        else
        {
            // The text will be complete, so the next tap goes straight to onTap without the checks
            // above.
            m_OnTapScreen = onTap;
            m_MessageUI.ShowAllText();
        }
    }
}
