/*
 * Turns a reward's kind and id into sprites from an atlas or, for a card, into two loaded
 * textures. The SetIcon overloads end in the one that takes kind, id and amounts; it hides all
 * parts first and then switches on those this reward has, so one icon can be filled repeatedly.
 * That overload reports onLoaded even when no picture is found. The button is bound once, and its
 * handlers read the stored actions at the moment of the touch.
 */
using System.Globalization;
using Icon = UI.Icon;

namespace Velda;

/// <summary>Shows a reward of any kind: its picture on a base, how much of it, and how rare it is.</summary>
public class RewardIcon : CachableSceneComponent
{
    const string DefaultBase = "common_item_base";

    [SceneField] UIButtonEvent? m_IconBtn;
    [SceneField] Label? m_Amount;
    [SceneField] SpriteWidget? m_EventIconUI;
    [SceneField] SpriteWidget? m_Back;
    [SceneField] SpriteWidget m_Icon = null!;
    [SceneField] SpriteWidget? m_Rare;
    [SceneField] PictureWidget? m_IconTexture;
    [SceneField] PictureWidget? m_RareTexture;
    [SceneField] SpriteWidget? m_AttributeType;

    Action? m_OnClick;
    Action? m_OnLongPress;
    /// <summary>
    /// Set by the first SetIcon through BindButton, not by waking; until then the button has no
    /// handlers from here.
    /// </summary>
    bool m_IsAwake;

    /// <summary>
    /// Without a reward nothing happens at all: the icon keeps what it showed, and onLoaded is not
    /// called.
    /// </summary>
    public void SetIcon(RewardData? reward, Action? onClick, Action? onLongPress, Action? onLoaded)
    {
        if (reward != null) SetIcon((REWARD_TYPE)reward.reward_type, reward.detail_id, reward.amount, 0, onClick, onLongPress, onLoaded);
    }

    public void SetIcon(LoginBonusRewardMst reward, Action? onClick, Action? onLongPress, Action? onLoaded) =>
        SetIcon(reward.RewardType, reward.DetailId, reward.Amount, 0, onClick, onLongPress, onLoaded);

    public void SetIcon(PresentBox present, Action? onClick, Action? onLongPress, Action? onLoaded) =>
        SetIcon((REWARD_TYPE)present.reward_type, present.detail_id, present.amount, 0, onClick, onLongPress, onLoaded);

    /// <param name="eventBonusAmount">How much of the amount an event has added.</param>
    /// <param name="onClick">Without an action the icon doesn't answer to touches.</param>
    public void SetIcon(
        REWARD_TYPE rewardType, uint detailId, uint amount, uint eventBonusAmount, Action? onClick, Action? onLongPress, Action? onLoaded)
    {
        BindButton();
        (m_OnClick, m_OnLongPress) = (onClick, onLongPress);
        // Clears what an earlier reward left; a part that the steps below don't switch on stays
        // hidden.
        SetAllActive(false);
        m_EventIconUI.SetActive(EventUtils.IsEventReward(rewardType, detailId));
        SetAmount(amount, eventBonusAmount);
        ShowMarks(rewardType, detailId);
        if (rewardType == REWARD_TYPE.CARD)
        {
            ShowCard(CardMstTable.FindRow(detailId), onLoaded);
            return;
        }
        // A recipe is pictured by the equipment it makes. An unknown recipe gives id 0 to the
        // lookup.
        var id = rewardType == REWARD_TYPE.RECIPE ? RecipeMstTable.FindRow(detailId)?.EquipId ?? 0 : detailId;
        var (atlas, sprite) = Icon.Find(Icon.GetType(rewardType), id);
        if (string.IsNullOrEmpty(sprite))
        {
            onLoaded.Call();
            return;
        }
        // The base is only prepared here. It is shown together with the picture in the callback
        // below, so it doesn't stand there empty while the atlas loads.
        m_Back.SetAtlasSprite(AtlasConst.CommonUI.ATLAS_NAME, DefaultBase, snap: false, null);
        m_Icon.SetAtlasSprite(atlas, sprite, snap: false, () =>
        {
            m_Back.SetActive(true);
            m_Icon.SetActive(true);
            onLoaded.Call();
        });
    }

    public void SetAllActive(bool isActive)
    {
        Widget?[] parts = [m_Back, m_Icon, m_Rare, m_IconTexture, m_RareTexture, m_AttributeType, m_Amount, m_EventIconUI];
        foreach (var part in parts) part.SetActive(isActive);
    }

    /// <summary>
    /// The amount is the total with the bonus in it, so the bonus must not be larger: the unsigned
    /// subtraction would wrap around. With 1500 and a bonus of 300 the text is "x1,200" followed by
    /// the bonus text for 300. An amount of 0 hides the label.
    /// </summary>
    public void SetAmount(uint amount, uint eventBonusAmount)
    {
        if (m_Amount == null) return;
        m_Amount.SetActive(amount != 0);
        if (amount == 0) return;
        // Undoes an earlier FadeOutAmount, which leaves the label transparent.
        m_Amount.Alpha = 1f;
        var text = (amount - eventBonusAmount).ToString("x#,0", CultureInfo.InvariantCulture);
        if (eventBonusAmount != 0)
        {
            text += SystemTextKey.EventBonusAmount.ToText(eventBonusAmount);
            m_Amount.SetColorType(UILabelColorType.ITEM_NUM_EVENT_BONUS);
        }
        m_Amount.SetText(text);
    }

    public void FadeOutAmount(float duration, Action? onComplete)
    {
        if (m_Amount == null)
        {
            onComplete.Call();
            return;
        }
        var tween = AlphaTween.Begin(m_Amount.Node, duration, 0f);
        tween.Finished.Add(() =>
        {
            // Emptied before calling on, so that a later run of the same tween doesn't report this
            // fade again.
            tween.Finished.Clear();
            onComplete.Call();
        });
    }

    public UIButtonEvent? GetButton() => m_IconBtn;

    public void EnableButtonSE(bool isEnabled)
    {
        if (m_IconBtn != null) m_IconBtn.mCanPlaySE = isEnabled;
    }

    protected override void OnDestroyed()
    {
        m_OnClick = m_OnLongPress = null;
        m_IconTexture.ReleaseTexture();
        m_RareTexture.ReleaseTexture();
    }

    void BindButton()
    {
        if (m_IsAwake) return;
        m_IsAwake = true;
        if (m_IconBtn == null) return;
        m_IconBtn.OnClick(() => m_OnClick.Call());
        m_IconBtn.OnLongPress(() => m_OnLongPress.Call());
        // Asked at each touch, so a later SetIcon changes what the button answers to without
        // binding it again.
        m_IconBtn.mAskIfCanClick = () => m_OnClick != null;
        m_IconBtn.mAskIfCanLongPress = () => m_OnLongPress != null;
    }

    /// <summary>Gifts of an event have no rarity, and items don't show theirs.</summary>
    void ShowMarks(REWARD_TYPE rewardType, uint detailId)
    {
        var isMarked = rewardType != REWARD_TYPE.ITEM && !EventUtils.IsEventReward(rewardType, detailId);
        // The amount is 0 because rarity depends on kind and id alone.
        var rarity = isMarked ? RewardUtils.GetRarity(new RewardData((byte)rewardType, detailId, 0)) : RARITY.NONE;
        if (rarity != RARITY.NONE) m_Rare.SetAtlasSprite(AtlasConst.CommonUI.ATLAS_NAME, rarity.ToItemSpriteName(), snap: false, null);
        m_Rare.SetActive(rarity != RARITY.NONE);
        // The attribute mark belongs to weapons and armor only, while a recipe shows that of
        // whatever equipment it makes. Other kinds and unknown rows give null, which hides the
        // mark.
        var equip = rewardType switch
        {
            REWARD_TYPE.EQUIP => EquipMstTable.FindRow(detailId) is { EquipType: EQUIP_TYPE.WEAPON or EQUIP_TYPE.ARMOR } piece ? piece : null,
            REWARD_TYPE.RECIPE => RecipeMstTable.FindRow(detailId) is { } recipe ? EquipMstTable.FindRow(recipe.EquipId) : null,
            _ => null,
        };
        if (equip != null) m_AttributeType.SetAtlasSprite(AtlasConst.CommonUI.ATLAS_NAME, equip.AttributeType.ToSpriteName(), snap: false, null);
        m_AttributeType.SetActive(equip != null);
    }

    /// <summary>
    /// A card uses the two picture widgets, the face and the frame for its rarity and evolution,
    /// and not the base and sprite of other rewards. The two loads end independently, each showing
    /// its own part; onLoaded waits for both.
    /// </summary>
    void ShowCard(CardMst? card, Action? onLoaded)
    {
        if (card == null)
        {
            onLoaded.Call();
            return;
        }
        new MultiTask
        {
            ended => TextureLoader.LoadSmallCardTexture(card.SmallImageId[0], texture => Show(m_IconTexture, texture, ended)).AddTo(this),
            ended => TextureLoader.LoadSmallCardFrameTexture(card.Rarity, card.EvoNum, texture => Show(m_RareTexture, texture, ended)).AddTo(this),
        }.Play(onLoaded);
    }

    static void Show(PictureWidget? widget, Texture? texture, Action ended)
    {
        widget.SetTexture(texture);
        widget.SetActive(true);
        ended();
    }
}
