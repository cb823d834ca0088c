namespace Velda;

/// <summary>Shows a card large. Each tap leads on: in its frame, without it, over the whole screen, and back.</summary>
public class SpiritImageDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/SpiritImageDialog/SpiritImageDialog.blueprint";

    public enum State
    {
        None = 0,
        WithFrame = 1,
        WithoutFrame = 2,
        FitScreen = 3,
    }

    [SceneField] CardInfo m_CardInfo = null!;
    State m_State;

    public void Open(CardDataWithMst cardData) => m_CardInfo.SetUI(cardData, () =>
    {
        m_State = State.None;
        OnSwitchState();
        Open();
    }, onClick: _ => OnSwitchState());

    public void OnSwitchState()
    {
        m_State = m_State == State.FitScreen ? State.None : m_State + 1;
        m_CardInfo.SetActiveFrame(m_State == State.WithFrame);
        if (m_State == State.None) Close();
        else if (m_State == State.FitScreen) m_CardInfo.FitScreen();
        else m_CardInfo.ResetSize();
    }
}
