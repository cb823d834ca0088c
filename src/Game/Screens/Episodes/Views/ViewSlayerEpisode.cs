/*
 * Shows the episodes of the slayer set in Slayer, which has to be there before Init. Two fields
 * decide what is listed: mTabType picks the source and mMindType the route. Whatever changes one
 * of them calls CreateScrollUI afterwards, which builds the list anew from both. A click on a row
 * then plays the episode, offers to unlock it or explains its lock.
 */
using Tab = Velda.UIEpisodeTab.TAB_TYPE;

namespace Velda;

/// <summary>One slayer's episodes, on three tabs. Locked ones say what opens them, or can be bought.</summary>
public class ViewSlayerEpisode : EpisodeView
{
    [SceneField] MenuTweenManager m_Pane = null!;
    [SceneField] EpisodeList m_List = null!;
    [SceneField] UIButtonEvent mChangeMindTypeBtn = null!;
    [SceneField] UIEpisodeTab[] mTabButtons = [];
    [SceneField] DialogEpisodeUnlock mEpisodeUnlockDialog = null!;

    Tab mTabType;
    MIND_SCALE_TYPE mMindType;

    /// <summary>Who is shown when the view is entered.</summary>
    public SlayerSelectData Slayer { get; set; } = null!;

    /// <summary>
    /// The route that CreateScrollUI leaves out.
    /// </summary>
    MIND_SCALE_TYPE OtherMind => mMindType == MIND_SCALE_TYPE.LIGHT ? MIND_SCALE_TYPE.SHADOW : MIND_SCALE_TYPE.LIGHT;

    public override void Init() => Show(m_Pane, ended =>
    {
        m_List.Title = SystemTextKey.Episode_SlayerEpisode_Title.ToText(Slayer.CharaName);
        SetupMindTypeBtn();
        // The handler is registered before the request is sent, so that the reply finds it. The
        // list is filled, and the pane shown, only after that reply.
        Protocol.ClientProtocol
            .Recv_get_chara_profile_data_r_completed_once(_ => OnPushTab(Tab.PRIVATE, ended))
            .send_get_chara_profile_data(Slayer.CharaId);
    });

    protected override void OnWake()
    {
        foreach (var tab in mTabButtons) tab.OnPushTab = type => OnPushTab(type, null);
        mChangeMindTypeBtn.OnClick(() =>
        {
            SetMindType(OtherMind);
            CreateScrollUI(null);
        });
    }

    void SetupMindTypeBtn()
    {
        var (hasLight, hasShadow) = (Slayer.HasRoute(MIND_SCALE_TYPE.LIGHT), Slayer.HasRoute(MIND_SCALE_TYPE.SHADOW));
        // Light is the choice unless shadow is the only route, so a slayer with both or with
        // neither starts on light.
        SetMindType(hasShadow && !hasLight ? MIND_SCALE_TYPE.SHADOW : MIND_SCALE_TYPE.LIGHT);
        // With fewer than two routes there is nothing to change to, so the button is grey and
        // takes no clicks.
        mChangeMindTypeBtn.SetGrayoutInChildren(!(hasLight && hasShadow), isColliderEnable: hasLight && hasShadow);
    }

    void SetMindType(MIND_SCALE_TYPE mind)
    {
        mMindType = mind;
        mChangeMindTypeBtn.SetSpriteName(
            mind == MIND_SCALE_TYPE.LIGHT ? "episode_button_mind_scale_light" : "episode_button_mind_scale_shadow");
    }

    void OnPushTab(Tab tabType, Action? onComp)
    {
        // The list needs the tab before CreateScrollUI, because its rows choose their number and
        // their locked look by it.
        m_List.Tab = mTabType = tabType;
        foreach (var tab in mTabButtons) tab.Selected = tab.TabType == tabType;
        mChangeMindTypeBtn.Node.SetActive(tabType == Tab.PRIVATE);
        CreateScrollUI(onComp);
    }

    /// <summary>
    /// Drops only the other route, so episodes that belong to neither stay under both. The sort
    /// puts locked episodes in their place among those sent: sent 1 and 3 with an unsent 2 are
    /// listed as 1, 2, 3.
    /// </summary>
    void CreateScrollUI(Action? onComp) => m_List.Create(
        [.. Slayer.EpisodeDatas(mTabType).Where(episode => episode.SubTypeId != (uint)OtherMind)
            .OrderBy(static episode => episode.SubCategoryId)],
        OnSelectListItem, onComp);

    void OnSelectListItem(EpisodeListItem row)
    {
        var episode = row.ListItemData;
        // The order matters: an open episode plays on any tab, and only locked ones go on to the
        // dialog or the message. When no condition is found, the click does nothing.
        if (episode.IsOpen) Play(row);
        else if (mTabType == Tab.PRIVATE) mEpisodeUnlockDialog.Open(episode, () => Unlock(episode));
        else if ((mTabType == Tab.PROFILE ? Slayer.ProfileCondition(episode) : Slayer.SpecialCondition(episode)) is { } condition)
            ExplainLock(condition);
    }

    void Unlock(EpisodeDetailDataWithMst episode) => MngEpisodeData.SendUnlockEpisode(episode.Data, onUnlocked: () =>
    {
        // The scroll waits for the new list, as ScrollTo searches the array that Create takes over
        // after loading; the message and the sound do not wait.
        CreateScrollUI(() => m_List.ScrollTo(episode));
        var message = SystemTextKey.Episode_UnlockEpisode_OpendMessage.ToText(DialogEpisodeUnlock.RouteOf(episode), episode.EpisodeName);
        Dialog.Tell(SystemTextKey.Episode_UnlockEpisode_Title.ToText(), message);
        SoundDataKey.SE0113.Play();
    });
}

/// <summary>A tab of a slayer's episodes.</summary>
public class UIEpisodeTab : SceneComponent
{
    /// <summary>
    /// SlayerSelectData.IsInvalidEpisode goes through all these values, and its EpisodeDatas treats
    /// one without a case of its own like PRIVATE.
    /// </summary>
    public enum TAB_TYPE
    {
        PRIVATE = 0,
        PROFILE = 1,
        SPECIAL = 2,
    }

    [SceneField("tabType")] public TAB_TYPE TabType { get; private set; }

    public Action<TAB_TYPE>? OnPushTab { get; set; }

    public bool Selected { set => TabButton.SetTab(value); }

    /// <summary>
    /// Looked up on each use; the component has to be present, as both users call it without a null
    /// check.
    /// </summary>
    UITabButton TabButton => GetComponent<UITabButton>()!;

    protected override void OnWake() => TabButton.OnClickEvent(() => OnPushTab?.Invoke(TabType));
}
