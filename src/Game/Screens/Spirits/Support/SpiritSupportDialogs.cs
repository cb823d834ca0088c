/*
 * Holds the dialogs around the filling of the support deck and the one for its bonuses. None of
 * them changes the deck: the first hands the chosen key and weapons to OnRely, and the second
 * shows totals that its caller worked out. Buttons are bound in SetUp, while the bonus rows are
 * read anew in OpenEvent. Buttons and rows stand for enum values by their index, so their order in
 * the scene must follow the enums.
 */
namespace Velda;

/// <summary>By what the support deck is filled.</summary>
public enum RelyStatusType
{
    /// <summary>
    /// The numbers are also the indices into the status buttons of the dialog; changing one means
    /// moving its button.
    /// </summary>
    Level = 0,
    Attack = 1,
    Defense = 2,
}

/// <summary>Asks by what, and with which weapons first, the deck is to be filled. It remembers the answers.</summary>
public class SpiritSupportRelyDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_BtnOK = null!;
    [SceneField] UIButtonEvent m_BtnCancel = null!;
    [SceneField] Label m_Text = null!;

    /// <summary>By <see cref="RelyStatusType"/>.</summary>
    [SceneField] UIButtonEvent[] m_BtnStatuses = [];

    /// <summary>From the sword to the claw.</summary>
    [SceneField] UIButtonEvent[] m_BtnWeapons = [];

    /// <summary>
    /// While it is empty no weapon is preferred, and the order of the cards rests on the status
    /// alone. OnRely receives this very set, not a copy.
    /// </summary>
    readonly HashSet<WEAPON_TYPE> m_relyWeaponType = [];
    RelyStatusType m_relyStatusType = RelyStatusType.Attack;

    public Action<RelyStatusType, ICollection<WEAPON_TYPE>>? OnRely { get; set; }

    protected override void SetUp()
    {
        m_Text.SetText(SystemTextKey.SpiritSupport_RelyDialog.ToText());
        // The answer is passed on only through the callback of Close. Cancel passes nothing on,
        // but it does not undo the taps either, since these change the fields at once.
        m_BtnOK.OnClick(() => Close(() => OnRely?.Invoke(m_relyStatusType, m_relyWeaponType)));
        m_BtnCancel.OnClick(() => Close());
        foreach (var (i, button) in m_BtnStatuses.Index()) button.OnClick(() => SetStatusType((RelyStatusType)i));
        // Index 0 is the sword, index 1 the value after it, and so on. This needs the weapon
        // values to follow each other without gaps.
        foreach (var (i, button) in m_BtnWeapons.Index()) button.OnClick(() => SetWeaponType(WEAPON_TYPE.SWORD + (byte)i));
        ShowChoices();
    }

    void SetStatusType(RelyStatusType type)
    {
        m_relyStatusType = type;
        ShowChoices();
    }

    void SetWeaponType(WEAPON_TYPE type)
    {
        // Remove returns false when the weapon was not in the set, and only then is it added. Two
        // taps on the same button therefore cancel out.
        if (!m_relyWeaponType.Remove(type)) m_relyWeaponType.Add(type);
        ShowChoices();
    }

    void ShowChoices()
    {
        // All buttons are painted again, because choosing a status must also unmark the former
        // one. Just one status is marked, but any number of weapons may be.
        foreach (var (i, button) in m_BtnStatuses.Index())
            Common_Button_5_Settings.SetButtonSprite(button.UISprite, i == (int)m_relyStatusType);
        foreach (var (i, button) in m_BtnWeapons.Index())
            Common_Button_5_Settings.SetButtonSprite(button.UISprite, m_relyWeaponType.Contains(WEAPON_TYPE.SWORD + (byte)i));
    }
}

/// <summary>The totals before and after the deck was filled.</summary>
public class SpiritSupportRelyCompleteDialog : StandardDialog
{
    [SceneField] Label m_LblOldAttack = null!;
    [SceneField] Label m_LblOldDefence = null!;
    [SceneField] Label m_LblNewAttack = null!;
    [SceneField] Label m_LblNewDefense = null!;
    [SceneField] UIButtonEvent m_BtnClose = null!;

    public void Open((uint Attack, uint Defense) before, (uint Attack, uint Defense) after, Action onClosed)
    {
        m_LblOldAttack.SetText(before.Attack);
        m_LblOldDefence.SetText(before.Defense);
        m_LblNewAttack.SetText(after.Attack);
        m_LblNewDefense.SetText(after.Defense);
        // Set before the dialog opens, so that the callback is in place however soon it is closed.
        mClosedOnce = onClosed;
        Open();
    }

    protected override void SetUp() => m_BtnClose.OnClick(() => Close());
}

/// <summary>What the deck adds to a slayer, for each kind of weapon.</summary>
public class SpiritSupportCorrectDialog : StandardDialog
{
    /// <summary>From the sword to the claw.</summary>
    [SceneField] SpiritSupportCorrectInfo[] m_CorrectInfoArray = [];
    [SceneField] UIButtonEvent m_BtnClose = null!;

    protected override void SetUp() => m_BtnClose.OnClick(() => Close());

    protected override void OpenEvent()
    {
        foreach (var (i, row) in m_CorrectInfoArray.Index()) row.Show(WEAPON_TYPE.SWORD + (byte)i);
    }
}

/// <summary>The row of one kind of weapon.</summary>
public class SpiritSupportCorrectInfo : SceneComponent
{
    [SceneField] SpriteWidget m_Icon = null!;
    [SceneField] Label m_LblCorrect = null!;
    [SceneField] Label m_LblCorrectAttack = null!;
    [SceneField] Label m_LblCorrectDefense = null!;

    public void Show(WEAPON_TYPE weapon)
    {
        MngSupportCardData.GetWeaponUpStatus(weapon, out var attack, out var defense);
        m_Icon.SetSpriteName(weapon.ToLargeWeaponIconSpriteName());
        // The correction is a fraction: 0.125 shows as +12.5%. The invariant culture keeps the
        // decimal point the same in every language.
        m_LblCorrect.SetText(FormattableString.Invariant($"+{MngSupportCardData.GetWeaponCorrect(weapon) * 100:G7}%"));
        m_LblCorrectAttack.SetText($"+{attack:N0}");
        m_LblCorrectDefense.SetText($"+{defense:N0}");
    }
}
