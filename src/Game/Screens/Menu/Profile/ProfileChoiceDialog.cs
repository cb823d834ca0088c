namespace Velda;

/// <summary>
/// Lets the player choose what others see, among the things of a kind that he owns. What he has touched is no longer new.
/// </summary>
public abstract class ProfileChoiceDialog : StandardDialog
{
    public class ScrollUI : MultilineScrollUI<ProfileChoiceItem>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] UIButtonEvent m_OkBtn = null!;
    [SceneField] UIButtonEvent m_CancelBtn = null!;

    /// <summary>Whether the player has seen each thing that he owns; empty until the server has told.</summary>
    readonly Dictionary<uint, bool> m_Owned = [];

    /// <summary>What he has seen since the dialog opened, for the server.</summary>
    readonly List<uint> m_ReadIds = [];
    uint[] m_Shown = [];
    uint m_SelectedId;

    /// <summary>What others see as yet.</summary>
    protected uint CurrentId { get; private set; }

    protected override void SetUp()
    {
        m_OkBtn.OnClick(() => CloseWith(m_SelectedId));
        m_CancelBtn.OnClick(() => CloseWith(CurrentId));
        mScrollUI.mInitializedItem = data => Fill(data.mValue, m_Shown[data.mIndex]);
    }

    protected override void OpenEvent()
    {
        m_SelectedId = CurrentId = GetCurrentId(MngUserData.GetPlayerData);
        m_ReadIds.Clear();
        foreach (var item in mScrollUI.List) Fill(item, item.ItemId);
    }

    protected override void OpenedEvent()
    {
        if (m_Owned.Count == 0) Fetch(result => Dialog.ResultCodeDialog(result, ShowOwned, null));
    }

    protected bool IsOwned(uint id) => m_Owned.ContainsKey(id);

    protected void Add(uint id, byte readFlag) => m_Owned[id] = readFlag == (byte)IS_READ_FLAG.READ;

    protected void ShowItems(IEnumerable<uint> ids)
    {
        m_Shown = [.. ids];
        mScrollUI.ClearAndCreate(m_Shown.Length, () =>
        {
            if (!m_Owned.GetValueOrDefault(CurrentId, true)) See(CurrentId);
        });
    }

    /// <summary>The server's record brings the new choice to the profile.</summary>
    protected void CloseWith(uint id) => Close(() =>
    {
        if (m_ReadIds.Count > 0) Send(id, [.. m_ReadIds]);
    });

    protected abstract uint GetCurrentId(PlayerData player);

    /// <summary>Adds what the player owns, and tells how the server answered.</summary>
    protected abstract void Fetch(Action<RESULT_CODE> onAnswered);

    protected abstract void ShowOwned();

    protected abstract void Send(uint id, uint[] readIds);

    void Fill(ProfileChoiceItem item, uint id)
    {
        var isCurrent = id == CurrentId;
        item.SetItem(id, isNew: !isCurrent && !m_Owned[id], isCurrent);
        item.IsSelected = id == m_SelectedId;
        item.OnSelect = Select;
    }

    void Select(uint id)
    {
        m_SelectedId = id;
        See(id);
        foreach (var item in mScrollUI.List) item.IsSelected = item.ItemId == id;
    }

    void See(uint id)
    {
        m_Owned[id] = true;
        if (!m_ReadIds.Contains(id)) m_ReadIds.Add(id);
    }
}
