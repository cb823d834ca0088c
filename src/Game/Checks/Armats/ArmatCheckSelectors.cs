using Row = Velda.ArmatCheckScrollUI.Row;

namespace Velda;

/// <summary>A panel of the figure check: a list, and the id and name of what was tapped last.</summary>
public abstract class ArmatCheckSelector : SceneComponent
{
    [SceneField] protected ArmatCheckScrollUI mScrollUI = new();
    [SceneField] protected Label mUIId = null!;
    [SceneField] protected Label mUIName = null!;

    protected static ArmatCheckDataMgr Selection => ArmatCheckDataMgr.Instance;
}

/// <summary>A panel that dresses the figure, after the root has made it ready for that.</summary>
public abstract class ArmatCheckDresser : ArmatCheckSelector
{
    /// <summary>Calls back unless it is busy.</summary>
    public Action<Action>? OnChangeEquip;

    [SceneField] protected Label mUISpriteName = null!;
    [SceneField] protected CharacterArmatManager mArmatManager = null!;

    protected void PutOn(ArmatWeapon weapon)
    {
        if (Selection.CharacterArmat != null) mArmatManager.PutWeaponOn(Selection.CharacterArmat, weapon);
    }

    protected override void OnDestroyed() => OnChangeEquip = null;
}

/// <summary>The costumes of the character on show.</summary>
public class ArmatCheckCostumeSelector : ArmatCheckDresser
{
    public void CreateCostumeList(Action? onComp = null) => mScrollUI.Show(
        CharaCostumeMstTable.Instance.Where(static costume => costume.CharaId == Selection.CharaId)
            .Select(costume => new Row(costume.CharaCostumeId, costume.CostumeName, () => Choose(costume)))
            .DefaultIfEmpty(new Row(0, "なし")),
        onComp);

    void Choose(CharaCostumeMst costume)
    {
        Selection.CostumeId = costume.CharaCostumeId;
        OnChangeEquip?.Invoke(() =>
        {
            if (Selection.Chara is { } chara) PutOn(ArmatWeapon.Of(chara, Selection.Equip));
            (mUIId.Text, mUIName.Text, mUISpriteName.Text) = ($"{costume.CharaCostumeId}", costume.CostumeName, costume.CostumeTextureName);
        });
    }
}

/// <summary>All weapons: those of the equipment, and under a second tab the slayers' own.</summary>
public class ArmatCheckEquipSelector : ArmatCheckDresser
{
    [SceneField] SceneNode mIdObj = null!;
    [SceneField] SceneNode mSpriteNameObj = null!;
    [SceneField] UIButtonEvent mTabEquipBtnEv = null!;
    [SceneField] UIButtonEvent mTabDefaultBtnEv = null!;

    /// <summary>Without the materials among them, which nobody can hold.</summary>
    public static IEnumerable<EquipMst> Weapons =>
        EquipMstTable.Instance.Where(static equip => equip is { IsWeapon: true, WeaponType: not WEAPON_TYPE.NONE });

    public void CreateEquipList(Action? onComp = null) =>
        mScrollUI.Show(Weapons.Select(equip => new Row(equip.EquipId, equip.EquipName, () => Choose(equip))), onComp);

    public void ChangeWeapon(CharaMst chara) => PutOn(ArmatWeapon.Of(chara));

    protected override void OnWake()
    {
        mTabEquipBtnEv.OnClick(() => CreateEquipList());
        mTabDefaultBtnEv.OnClick(() =>
            mScrollUI.Show(CheckFigures.Slayers.Select((chara, i) => new Row(i, chara.ArmatWeaponSpriteName, () => Choose(chara))), null));
    }

    void Choose(EquipMst equip)
    {
        Selection.EquipId = equip.EquipId;
        OnChangeEquip?.Invoke(() =>
        {
            PutOn(ArmatWeapon.Of(equip));
            SetDetail(equip);
        });
    }

    void Choose(CharaMst chara)
    {
        ChangeWeapon(chara);
        SetDetail(null);
    }

    void SetDetail(EquipMst? equip)
    {
        mIdObj.SetActive(equip != null);
        mSpriteNameObj.SetActive(equip != null);
        mUIName.Text = equip?.EquipName ?? "デフォルト武器";
        if (equip != null) (mUIId.Text, mUISpriteName.Text) = ($"{equip.EquipId}", mArmatManager.GetEquipWeaponSprite(equip)?.Name ?? "");
    }
}
