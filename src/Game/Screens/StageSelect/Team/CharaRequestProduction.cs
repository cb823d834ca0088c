using Velda.Home;

namespace Velda;

/// <summary>Before the race a member steps forward and asks for something. The player taps through the lines.</summary>
public class CharaRequestProduction : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/CharaRequestProduction/CharaRequestProduction.blueprint";

    const uint Asking = 0;

    [SceneField] UIButtonEvent m_SkipButton = null!;
    [SceneField] SceneNode m_TalkWindow = null!;
    [SceneField] TalkUI m_TalkUI = null!;
    [SceneField] Label m_CharaName = null!;
    [SceneField] CharacterImage m_CharaImage = null!;

    /// <summary>Fades all of it.</summary>
    [SceneField] AlphaTween m_CharaTweenAlpha = null!;

    Queue<(string Text, string Voice)> m_TalkQueue = [];

    /// <summary>Set while taps lead through the lines.</summary>
    Action? m_OnTalked;

    public void Play(CharaRequestDataWithMst wish, Action onComplete)
    {
        m_TalkQueue = new(Wishes.LinesOf(wish, Asking));
        m_CharaName.SetText(wish.CharaName);
        m_TalkWindow.SetActive(false);
        m_CharaTweenAlpha.Sample();
        Node.SetActive(true);
        new SingleTask
        {
            ended => m_CharaImage.SetCharaImage(wish.CharaId, CharacterImage.VIEW_PATTERN.JUDGMENT, ended),
            ended => Fade(isIn: true, ended),
            Talk,
            static ended => NavigationUI.PlayFirstNavi(FirstNaviKey.Order, ended),
            ended => Fade(isIn: false, ended),
            () => Node.SetActive(false),
        }.Play(onComplete);
    }

    protected override void OnWake() => m_SkipButton.OnClick(Skip);

    void Fade(bool isIn, Action onComplete)
    {
        m_CharaTweenAlpha.Finished.Clear();
        m_CharaTweenAlpha.Finished.Add(onComplete);
        m_CharaTweenAlpha.Play(isIn);
    }

    void Talk(Action onTalked)
    {
        m_OnTalked = onTalked;
        m_TalkWindow.SetActive(true);
        ChangeTalk();
    }

    void Skip()
    {
        if (m_OnTalked == null) return;
        if (m_TalkUI.IsComplete) ChangeTalk();
        else m_TalkUI.ShowAllText();
    }

    void ChangeTalk()
    {
        if (m_TalkQueue.TryDequeue(out var line))
        {
            m_TalkUI.Talk(line.Text, line.Voice, isOverrideVoice: true, null);
            return;
        }
        var onTalked = m_OnTalked!;
        m_OnTalked = null;
        m_TalkWindow.SetActive(false);
        onTalked();
    }
}
