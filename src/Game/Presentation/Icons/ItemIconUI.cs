using Icon = UI.Icon;
using static Velda.AtlasConst.CommonUI;

namespace Velda;

/// <summary>The square icon of everything but spirit cards: a picture on its base, with the marks that the caller asks for.</summary>
public partial class ItemIconUI : CachableSceneComponent
{
    /// <summary>What the icon shows, as far as the thing has it.</summary>
    [Flags]
    public enum Display
    {
        None = 0,
        IconBG = 1,
        Icon = 2,
        Rarity = 4,
        NewIcon = 8,
        Lock = 16,
        Mask = 32,
        Rank = 64,
        Amount = 128,
        Mind = 256,
        AttributeIcon = 512,

        /// <summary>A base of parchment.</summary>
        IconBGRecipe = 1024,
        All = 65535,
    }

    public const Display IconDisplay = Display.IconBG | Display.Icon;
    public const Display ItemIconDisplay = IconDisplay | Display.Rarity;
    public const Display EquipIconDisplay = ItemIconDisplay | Display.AttributeIcon;
    public const Display RecipeIconDisplay = Display.IconBGRecipe | Display.Icon | Display.Rarity | Display.AttributeIcon;
    public const Display TitleIconDisplay = Display.Icon;
    public const Display ProfileIconDisplay = Display.Icon;

    [SceneField] SpriteWidget m_ImageBG = null!;
    [SceneField] SpriteWidget m_ImageSprite = null!;
    [SceneField] SpriteWidget m_RarityIcon = null!;
    [SceneField] Label m_Amount = null!;
    [SceneField] SpriteWidget m_MindIcon = null!;
    [SceneField] SpriteWidget m_NewIcon = null!;
    [SceneField] SpriteWidget m_WeaponAttributeIcon = null!;
    [SceneField] Label m_Rank = null!;
    [SceneField] SpriteWidget m_StatusDiff = null!;
    [SceneField] SpriteWidget m_LockIcon = null!;

    /// <summary>Darkens the icon, to say something over it.</summary>
    [SceneField] SceneNode m_MaskRoot = null!;
    [SceneField] SceneNode m_MaskInvalid = null!;
    [SceneField] Label m_MaskLabel = null!;
    [SceneField] RarityLight m_RarityLight = new();

    readonly SerialDisposable m_Loader = new();
    readonly SerialDisposable m_BGLoader = new();
    Thing m_thing = Thing.Nothing;
    Display m_CurrentDisplay;
    bool m_IsLoaded;
    Vector3? m_newIconPlace;

    public bool IsGrayOut { get; private set; }
    public RARITY Rarity => m_thing.Rarity;
    public MIND_SCALE_TYPE Mind => m_thing.Mind;

    /// <summary>Empty for what has no attribute.</summary>
    public string AttributeSpriteName =>
        m_thing.Attribute is not { } attribute ? "" : Shows(Display.Rank) ? attribute.ToNoMarkSpriteName() : attribute.ToSpriteName();

    public Display GetDisplayFlags() => m_CurrentDisplay;

    /// <summary>Shows more or less of the same thing.</summary>
    public void SetDisplayFlags(Display displayFlags)
    {
        m_CurrentDisplay = displayFlags;
        if (m_IsLoaded) ShowParts(null);
    }

    /// <param name="rayoutTop">At the upper right instead of the lower left.</param>
    public void SetNew(bool isNew, bool rayoutTop)
    {
        var place = m_newIconPlace ??= m_NewIcon.Transform.LocalPosition;
        m_NewIcon.Transform.LocalPosition = rayoutTop ? -place : place;
        m_NewIcon.SetActive(isNew && Shows(Display.NewIcon));
    }

    public void SetRarityEffect(RARITY rarity, bool active) => m_RarityLight.Show(rarity, active);

    public void HideRarityEffect() => SetRarityEffect(RARITY.NONE, active: false);

    /// <summary>What can't be used doesn't shine either.</summary>
    public void SetGrayout(bool isGrayOut)
    {
        IsGrayOut = isGrayOut;
        SetRarityEffect(Rarity, !isGrayOut && Shows(Display.Rarity));
        GetComponent<UIGrayOut>()!.SetGrayOutInChildren(isGrayOut);
    }

    /// <summary>Says something over the icon: that it is worn, for example.</summary>
    public void ActiveMask(bool isActive, string text)
    {
        ShowMask(isActive, isInvalid: false);
        m_MaskLabel.SetText(text);
    }

    /// <summary>Crosses the icon out.</summary>
    public void ActiveMaskInvalid(bool isActive) => ShowMask(isActive, isInvalid: true);

    /// <summary>Whether the thing would make a value better or worse.</summary>
    public void SetStatusDiff(int diff)
    {
        m_StatusDiff.SetActive(diff != 0);
        m_StatusDiff.SetSpriteName(diff > 0 ? icon_announce_status_arrow_up : icon_announce_status_arrow_down);
    }

    // Where there is no room for both, the rank and the arrow take turns.

    public void SetStatusDiffAlpha(float alpha) => m_StatusDiff.Alpha = alpha;

    public void SetRankAlpha(float alpha) => m_Rank.Alpha = alpha;

    public UIButtonEvent GetButton() => GetComponent<UIButtonEvent>()!;

    public void EnabledButton(bool isEnabled) => GetButton().SetEnableCollider(isEnabled);

    public void ReleaseIcon()
    {
        m_ImageSprite.SetAtlas(null);
        Global.ResourcesUnload(immediately: false, null);
    }

    protected override void OnDestroyed()
    {
        m_Loader.Dispose();
        m_BGLoader.Dispose();
    }

    bool Shows(Display part) => (m_CurrentDisplay & part) != 0;

    /// <summary>Only the last thing that was asked for appears and reports.</summary>
    void Show(Thing thing, Display displayFlags, Action? onLoaded)
    {
        Clear();
        (m_thing, m_CurrentDisplay) = (thing, displayFlags);
        Load(m_Loader, m_ImageSprite, (thing.Atlas, thing.Sprite), () =>
        {
            m_IsLoaded = true;
            ShowParts(onLoaded);
        });
    }

    void Clear()
    {
        m_Loader.Disposable = m_BGLoader.Disposable = null;
        (m_thing, m_IsLoaded) = (Thing.Nothing, false);
        Component[] parts =
            [m_ImageBG, m_ImageSprite, m_RarityIcon, m_Amount, m_MindIcon, m_NewIcon, m_WeaponAttributeIcon,
                m_Rank, m_StatusDiff, m_LockIcon];
        foreach (var part in parts) part.SetActive(false);
        HideRarityEffect();
    }

    void ShowParts(Action? onLoaded)
    {
        m_ImageSprite.SetActive(Shows(Display.Icon) && m_thing.Sprite != "");
        m_LockIcon.SetActive(Shows(Display.Lock) && m_thing.IsLocked);
        SetNew(m_thing.IsNew, rayoutTop: false);
        ShowMark(m_MindIcon, Display.Mind, m_thing.Mind.ToSpriteName());
        ShowMark(m_RarityIcon, Display.Rarity, m_thing.Rarity.ToItemSpriteName());
        ShowMark(m_WeaponAttributeIcon, Display.Rank | Display.AttributeIcon, AttributeSpriteName);
        ShowText(m_Rank, Display.Rank, m_thing.Rank);
        ShowText(m_Amount, Display.Amount, m_thing.Amount == 0 ? "" : Icon.ToAmountText(m_thing.Amount));
        SetRarityEffect(m_thing.Rarity, Shows(Display.Rarity));

        m_ImageBG.SetActive(Shows(Display.IconBG | Display.IconBGRecipe));
        Load(m_BGLoader, m_ImageBG, Shows(Display.IconBGRecipe) ? (ATLAS_NAME, common_recipe_base) : m_thing.Base, onLoaded);
    }

    static void Load(SerialDisposable loader, SpriteWidget widget, (string Atlas, string Sprite) picture, Action? onLoaded)
    {
        loader.Disposable = null;
        // What is there at once may already have led the caller to ask for something else.
        if (widget.SetAtlasSprite(picture.Atlas, picture.Sprite, snap: false, onLoaded) is { } load) loader.Disposable = load;
    }

    void ShowMark(SpriteWidget mark, Display part, string spriteName)
    {
        mark.SetActive(Shows(part) && spriteName != "");
        if (spriteName != "") mark.SetSpriteName(spriteName);
    }

    void ShowText(Label label, Display part, string text)
    {
        label.SetActive(Shows(part) && text != "");
        label.SetText(text);
    }

    void ShowMask(bool isActive, bool isInvalid)
    {
        m_MaskRoot.SetActive(isActive);
        m_MaskInvalid.SetActive(isInvalid);
        m_MaskLabel.SetActive(!isInvalid);
    }
}
