namespace Velda;

/// <summary>The characters who can be put into a team, and the card that follows the finger.</summary>
public class FormationShiftWaitCharaView : SceneComponent
{
    public class ScrollUI : MultilineScrollUI<FormationShiftWaitChara>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] FormationShiftDragWaitChara mDragCharaIcon = null!;

    List<CharaDataWithMst> m_charas = [];
    TeamDraft? m_team;
    TARGET_STATUS_TYPE m_statusType;

    public Action<uint>? OnClick { get; set; }
    public Action<uint>? OnLongPress { get; set; }

    /// <summary>Told who was dropped, and where in the world.</summary>
    public Action<uint, Vector3>? OnDropped { get; set; }

    /// <summary>Where in the world the last card is that can be dragged.</summary>
    public Vector3? SelectableIconPos => Cards.Where(static card => card.CanSelect).MaxBy(static card => card.Index)?.Transform.Position;

    IEnumerable<FormationShiftWaitChara> Cards => mScrollUI.Cells;

    /// <summary>The list stays where it is unless the characters are others.</summary>
    public void Init(List<CharaDataWithMst> charaList, Action onCompleted)
    {
        if (charaList.SequenceEqual(m_charas))
        {
            onCompleted();
            return;
        }
        m_charas = charaList;
        mScrollUI.mCreated = data => Bind(data.mValue);
        mScrollUI.mInitializedItem = data => Fill(data.mValue);
        mScrollUI.ClearAndCreate(charaList.Count, onCompleted);
    }

    /// <param name="team">The one that is being changed: its members can't be dragged.</param>
    public void Show(TeamDraft team, TARGET_STATUS_TYPE statusType)
    {
        (m_team, m_statusType) = (team, statusType);
        foreach (var card in Cards) Fill(card);
    }

    void Fill(FormationShiftWaitChara card) =>
        card.SetUI(m_charas[card.Index], m_statusType, m_team!.PositionOf(m_charas[card.Index].CharaId) != 0);

    void Bind(FormationShiftWaitChara card)
    {
        card.Button.OnClick(() => OnClick.Call(card.CharaId));
        if (MngTutorialData.IsEnd) card.Button.OnLongPress(() => OnLongPress.Call(card.CharaId));
        card.Drag.Began = () => OnBeginDrag(card);
        card.Drag.Moved = position => mDragCharaIcon.Transform.Position = position;
        card.Drag.Ended = dropped =>
        {
            EndDrag();
            if (dropped is { } position) OnDropped?.Invoke(card.CharaId, position);
        };
    }

    void OnBeginDrag(FormationShiftWaitChara card)
    {
        mDragCharaIcon.SetActive(true);
        mDragCharaIcon.SetUI(m_charas[card.Index], m_statusType, isFree: true);
        mScrollUI.UIScrollView!.Enabled = false;
    }

    void EndDrag()
    {
        mDragCharaIcon.SetActive(false);
        mScrollUI.UIScrollView!.Enabled = true;
    }
}
