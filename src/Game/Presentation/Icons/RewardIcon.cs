/*
 * Joins a picture, an amount, an event mark and tap actions into one reward icon. The SetIcon
 * overloads mostly unpack their data and end in the one that takes an event bonus. That one clears
 * the icon through Begin, hands the picture to RewardIconUI, and fills in mark and amount only
 * once the picture reports that it has loaded. A shop offer with an icon of its own goes straight
 * to the picture and so gets neither. The calls for flags, rarity and greying are passed on to the
 * picture.
 */
using Icon = UI.Icon;

namespace Velda;

/// <summary>Shows a reward of any kind and how much of it there is, and can be tapped.</summary>
public class RewardIcon : CachableSceneComponent
{
    /// <summary>A light rim keeps the red of a bonus apart from any picture.</summary>
    static readonly Color s_bonusRim = ColorUtils.Create(255, 248, 228);

    [SceneField] RewardIconUI m_IconUI = null!;
    [SceneField] Label m_Amount = null!;

    /// <summary>Marks what belongs to an event.</summary>
    [SceneField] SpriteWidget m_EventIconUI = null!;

    /// <summary>
    /// Made by the first Begin and then kept: its constructor registers the handlers on the button,
    /// and later calls only swap the actions.
    /// </summary>
    TapActions? m_actions;

    /// <summary>Kept while the amount has the colours of an event's bonus.</summary>
    (Color Text, Color Rim)? m_plainColors;

    public void SetIcon(RewardData? reward, Action? onClick, Action? onLongPress, Action? onLoaded)
    {
        // Null leaves the icon untouched: the former reward stays on show and onLoaded isn't
        // called.
        if (reward != null) SetIcon((REWARD_TYPE)reward.reward_type, reward.detail_id, reward.amount, onClick, onLongPress, onLoaded);
    }

    /// <summary>
    /// The line's amount already includes the bonus; SetAmount takes the two apart again.
    /// </summary>
    public void SetIcon(QuestResultItemDataSet line, Action? onClick = null) =>
        SetIcon(line.RewardType, line.DetailId, line.Amount, line.EventBonusAmount, onClick, null, null);

    public void SetIcon(PresentBox present, Action? onClick, Action? onLongPress, Action? onLoaded) =>
        SetIcon((REWARD_TYPE)present.reward_type, present.detail_id, present.amount, onClick, onLongPress, onLoaded);

    public void SetIcon(LoginBonusRewardMst reward, Action? onClick, Action? onLongPress, Action? onLoaded) =>
        SetIcon(reward.RewardType, reward.DetailId, reward.Amount, onClick, onLongPress, onLoaded);

    public void SetIcon(Q3idStatusMst status, Action? onClick, Action? onLongPress, Action? onLoaded) =>
        SetIcon(status.RewardType, status.DetailId, status.Amount, onClick, onLongPress, onLoaded);

    /// <summary>The icon of the offer itself, or else the first thing in it.</summary>
    public void SetIcon(ShopLineupDataWithMst? lineup, Action? onClick, Action? onLongPress, Action? onLoaded)
    {
        // Matches only an offer without an icon that holds at least one reward. An offer with an
        // icon, an empty one and null go on below.
        if (lineup is { IsIconExist: false, RewardDataFirst: { } first })
        {
            SetIcon((REWARD_TYPE)first.reward_type, first.detail_id, first.amount, onClick, onLongPress, onLoaded);
            return;
        }
        // This path bypasses the common overload, so it has to clear the icon itself. Nothing
        // shows the amount or the mark afterwards.
        Begin(onClick, onLongPress);
        if (lineup is { IsIconExist: true }) m_IconUI.SetUI(lineup.IconAtlasName, lineup.IconSpriteName, onLoaded);
        else m_IconUI.SetUI(REWARD_TYPE.NONE, 0, 0, onLoaded);
    }

    public void SetIcon(REWARD_TYPE rewardType, uint detailId, uint amount, Action? onClick, Action? onLongPress, Action? onLoaded) =>
        SetIcon(rewardType, detailId, amount, 0, onClick, onLongPress, onLoaded);

    /// <param name="eventBonusAmount">How much of the amount an event has added.</param>
    /// <param name="onClick">Without an action the icon doesn't answer to touches.</param>
    public void SetIcon(
        REWARD_TYPE rewardType, uint detailId, uint amount, uint eventBonusAmount, Action? onClick, Action? onLongPress, Action? onLoaded)
    {
        // Has to come before SetUI: it hides the old amount and mark while the picture loads, and
        // would hide the new ones if it ran after the callback.
        Begin(onClick, onLongPress);
        m_IconUI.SetUI(rewardType, detailId, amount, () =>
        {
            SetEventIcon(rewardType, detailId);
            SetAmount(amount, eventBonusAmount);
            onLoaded.Call();
        });
    }

    public void SetEventIcon(REWARD_TYPE rewardType, uint itemId) => m_EventIconUI.SetActive(EventUtils.IsEventReward(rewardType, itemId));

    /// <summary>None hides the label.</summary>
    public void SetAmount(uint amount, uint eventBonusAmount)
    {
        m_Amount.SetActive(amount != 0);
        if (amount == 0) return;
        // FadeOutAmount leaves the label active at alpha 0, so without this a reused icon would
        // show no number.
        m_Amount.Alpha = 1f;
        // An amount of 120 with a bonus of 20 gives the text for 100, followed by the bonus text
        // for 20. Both are unsigned, so the bonus must not exceed the amount.
        var text = Icon.ToAmountText(amount - eventBonusAmount);
        if (eventBonusAmount != 0) text += SystemTextKey.EventBonusAmount.ToText(eventBonusAmount);
        m_Amount.SetText(text);
        MarkBonus(eventBonusAmount != 0);
    }

    public void SetAmountColor(UILabelColorType type) => m_Amount.SetColorType(type);

    public void FadeOutAmount(float duration, Action? onComplete)
    {
        // A hidden label has nothing to fade, but the caller may be waiting, so the end is
        // reported at once.
        if (!m_Amount.GetActive())
        {
            onComplete.Call();
            return;
        }
        var tween = AlphaTween.Begin(m_Amount.Node, duration, 0f);
        tween.Finished.Add(() =>
        {
            // Cleared before the call, so that onComplete runs once for this fade and a handler
            // that it adds itself isn't wiped.
            tween.Finished.Clear();
            onComplete.Call();
        });
    }

    public RewardIconUI.Display GetDisplayFlags() => m_IconUI.GetDisplayFlags();
    public void SetDisplayFlags(RewardIconUI.Display displayFlags) => m_IconUI.SetDisplayFlags(displayFlags);
    public RARITY GetRarity() => m_IconUI.GetRarity();
    public string GetAttributeSpriteName() => m_IconUI.GetAttributeSpriteName();
    public MIND_SCALE_TYPE GetMind() => m_IconUI.GetMind();
    public void SetNew(bool isNew, bool rayoutTop) => m_IconUI.SetNew(isNew, rayoutTop);
    public void SetGrayout(bool isGrayOut) => m_IconUI.SetGrayout(isGrayOut);
    public void SetRarityEffect(RARITY rarity, bool isEnable) => m_IconUI.SetRarityEffect(rarity, isEnable);
    public void HideRarityEffect() => SetRarityEffect(RARITY.NONE, isEnable: false);

    public UIButtonEvent GetButton() => GetComponent<UIButtonEvent>()!;
    /// <summary>
    /// Holds only until the next SetIcon that reaches Begin, where TapActions.Set switches the
    /// collider by the actions given.
    /// </summary>
    public void EnableButton(bool isEnabled) => GetButton().SetEnableCollider(isEnabled);
    public void EnableButtonSE(bool isEnabled) => GetButton().mCanPlaySE = isEnabled;

    public void ReleaseIcon() => m_IconUI.ReleaseIcon();

    void MarkBonus(bool hasBonus)
    {
        if (hasBonus)
        {
            // Stored only if nothing is stored yet. With two bonuses in a row, the second would
            // otherwise save the bonus colours as the plain ones.
            m_plainColors ??= (m_Amount.Color, m_Amount.EffectColor);
            SetAmountColor(UILabelColorType.ITEM_NUM_EVENT_BONUS);
            m_Amount.EffectColor = s_bonusRim;
        }
        else if (m_plainColors is { } plain)
        {
            // The stored colours are written after the type, so they have the last word. Emptying
            // the field lets the next bonus store them afresh.
            SetAmountColor(UILabelColorType.NONE);
            (m_Amount.Color, m_Amount.EffectColor, m_plainColors) = (plain.Text, plain.Rim, null);
        }
    }

    void Begin(Action? onClick, Action? onLongPress)
    {
        m_actions ??= new TapActions(GetButton());
        m_actions.Set(onClick, onLongPress);
        m_EventIconUI.SetActive(false);
        m_Amount.SetActive(false);
    }
}
