namespace Velda;

/// <summary>The players whose leaders can go along, and at the end a row for going alone.</summary>
public class ExpeditionPartnerSelectUI : ExpeditionScreen
{
    public class ScrollUI : MultilineScrollUI<ExpeditionFriendUI>;

    [SceneField] ScrollUI mScrollUI = new();

    FriendExpeditionData[]? mList;

    /// <summary>Gets the partner's id, or 0.</summary>
    public Action<ulong>? OnSelected { get; set; }

    protected override void OnWake() => mScrollUI.mInitializedItem = data =>
    {
        var partner = mList!.ElementAtOrDefault(data.mIndex);
        data.mValue.SetUI(partner, () => OnSelected.Call(partner?.user_id ?? 0));
    };

    protected override void Fill(Action onCompleted)
    {
        var isAsBefore = mList == Data.mOfferedPartners;
        mList = Data.mOfferedPartners;
        if (isAsBefore) onCompleted();
        else mScrollUI.ClearAndCreate(mList.Length + 1, onCompleted);
    }
}
