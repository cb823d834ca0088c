/*
 * Loads skeleton templates, costume textures and weapon sprites, keeps them by key, and builds
 * figures from them. Loading comes first: LoadArmat registers a template in the pool from which
 * CreateCharacterArmat takes its parts, and the costume and weapon loads fill two dictionaries
 * that the getters and PutWeaponOn only read. A completion callback doesn't tell success; what
 * failed to load shows up later as a null or a missing part. Equipment and characters' own weapons
 * are both turned into an ArmatWeapon, so one path serves both. ManagerEnd cancels the shared
 * loads and empties the stores.
 */
namespace Velda;

/// <summary>Loads skeletons, costumes and weapons for the life of its screen, and makes figures of them.</summary>
public class CharacterArmatManager : SceneComponent
{
    public const string ROOT_PATH = "Armat/";
    /// <summary>
    /// The name goes in twice, as folder and as file: "axe" gives "Armat/Weapon/axe/axe".
    /// </summary>
    public const string ROOT_WEAPON_PATH = "Armat/Weapon/{0}/{0}";
    public const string ROOT_COSTUME_PATH = "Armat/Costume/{0}/{0}";

    const string FigureName = "ArmatRoot";
    const float WeaponPixelsPerUnit = 2f;

    /// <summary>
    /// Keyed by sprite name and not by equipment id, so rows with the same sprite share one entry,
    /// and removing it removes it for them all.
    /// </summary>
    readonly Dictionary<string, Sprite> mWeaponSpriteList = [];
    readonly Dictionary<string, Texture> mCostumeTextureList = [];
    readonly SharedLoads<SceneNode> mTemplateLoads = new();
    readonly SharedLoads<Texture> mTextureLoads = new();

    /// <summary>
    /// Made on first use, because a field initializer can't read the instance's Transform.
    /// </summary>
    PoolSystem<ArmatControllerSkeleton> Pool => field ??= new(Transform);

    /// <summary>
    /// With four bodies, a weapon of sub-category 2 gives body 2. Sub-category 6 is past the end
    /// and a null weapon fails the comparison, so both give the character's DefaultArmatIndex.
    /// </summary>
    public uint GetBodyArmatId(CharaMst charaMst, EquipMst? eqMst) => charaMst.ArmatId[GetBodyIndex(charaMst, eqMst)];

    public uint GetBodyArmatId(CharaMst mst) => GetBodyArmatId(mst, null);

    /// <summary>The body that fits the weapon's sub-category. Who has none for it fights with it as usual.</summary>
    public static int GetBodyIndex(CharaMst chara, EquipMst? weapon) =>
        weapon?.SubCategoryId < chara.ArmatId.Length ? (int)weapon.SubCategoryId : (int)chara.DefaultArmatIndex;

    public void LoadArmat(ArmatMst mst, Action? onCompleted)
    {
        if (Pool.IsRegist((int)mst.ArmatId)) onCompleted.Call();
        else mTemplateLoads.Load(PathOf(mst), template =>
        {
            // A failed load registers nothing but still completes. A figure made from this row
            // then lacks the part.
            if (template != null) RegistArmat(mst.ArmatId, template);
            onCompleted.Call();
        });
    }

    public void RegistArmat(uint key, SceneNode template) => Pool.RegistBaseObj((int)key, template);

    public ArmatControllerSkeleton? GetNoPoolArmat(uint key) => Pool.GetNoPoolObject((int)key);

    public ArmatControllerSkeleton? GetPoolArmat(uint key) => Pool.GetPoolObject((int)key);

    /// <summary>
    /// The result can't be null here, since only a null or empty list gives no figure.
    /// </summary>
    public CharacterArmat CreateCharacterArmat(ArmatMst mst, int sortOder, string sortingLayer, bool isShadowBone, uint variationId = 0) =>
        CreateCharacterArmat([mst], sortOder, sortingLayer, isShadowBone, variationId)!;

    /// <summary>A figure at the root of the scene, with a part for each row that is loaded. It is ready in the next frame.</summary>
    public CharacterArmat? CreateCharacterArmat(
        IReadOnlyList<ArmatMst>? mstArray, int sortOder, string sortingLayer, bool isShadowBone, uint variationId = 0)
    {
        if (mstArray is null or []) return null;
        var figure = new SceneNode(FigureName).AddComponent<CharacterArmat>();
        // Set before the parts are added, because AddParts hands each part the figure's current
        // layer and order.
        figure.SetSortOrder(sortOder, sortingLayer);
        // The first row of a type wins. The check comes before a part is taken from the pool,
        // since AddParts would refuse a second one and leave it without a parent. Rows that aren't
        // loaded give null and are skipped.
        foreach (var row in mstArray)
            if (!figure.IsArmatParts(row.ArmatPartsType)) figure.AddParts(row.ArmatPartsType, GetNoPoolArmat(row.ArmatId));
        if (isShadowBone && figure.Body != null) figure.AddShadowBoneFollower();
        return figure;
    }

    public void LoadCostumeTexture(CharaCostumeMst mst, Action? onCompleted)
    {
        var name = GetCostumeTextureName(mst.CostumeTextureName);
        // A default costume has no texture to load; GetCostumeTexture answers null for it, which a
        // figure takes as its own look.
        if (mst.IsDefault != 0) onCompleted.Call();
        else LoadInto(mCostumeTextureList, name, ROOT_COSTUME_PATH, static texture => texture, onCompleted);
    }

    /// <summary>Null for the default look, and for what is not loaded.</summary>
    public Texture? GetCostumeTexture(CharaCostumeMst mst) =>
        mst.IsDefault != 0 ? null : mCostumeTextureList.GetValueOrDefault(GetCostumeTextureName(mst.CostumeTextureName));

    public string GetCostumeTextureName(string filename) => filename;

    /// <summary>Only claws have a second sprite.</summary>
    public static string GetWeaponSpriteName(string spriteName, WEAPON_TYPE type, int index) =>
        type != WEAPON_TYPE.CLAW ? spriteName : spriteName + (index > 0 ? "_r" : "_l");

    public void LoadWeaponSprite(EquipMst equipMst, Action? onCompleted, int index = 0) =>
        LoadWeaponSprite(ArmatWeapon.Of(equipMst), index, onCompleted);

    public void LoadWeaponSprite(CharaMst charaMst, Action? onCompleted, int index = 0) =>
        LoadWeaponSprite(ArmatWeapon.Of(charaMst), index, onCompleted);

    public Sprite? GetEquipWeaponSprite(EquipMst mst, int index = 0) => GetWeaponSprite(ArmatWeapon.Of(mst), index);

    public Sprite? GetDefaultWeaponSprite(CharaMst mst, int index = 0) => GetWeaponSprite(ArmatWeapon.Of(mst), index);

    /// <summary>
    /// Removes one sprite only. A claw has two, which ReleaseWeapon removes together.
    /// </summary>
    public void RemoveEquipWeaponSprite(EquipMst equipMst, int index = 0) =>
        mWeaponSpriteList.Remove(ArmatWeapon.Of(equipMst).SpriteName(index));

    public void RemoveEquipWeaponSprite(CharaMst charaMst, int index = 0) =>
        mWeaponSpriteList.Remove(ArmatWeapon.Of(charaMst).SpriteName(index));

    /// <summary>Loads all sprites of a weapon.</summary>
    public void LoadWeapon(ArmatWeapon weapon, Action? onCompleted) => new MultiTask
    {
        ended => LoadWeaponSprite(weapon, 0, ended),
        ended => LoadWeaponSprite(weapon, 1, ended),
    }.Play(onCompleted);

    /// <summary>Puts a loaded weapon into the hand, or the hands, that its kind belongs in.</summary>
    public void PutWeaponOn(CharacterArmat figure, ArmatWeapon weapon)
    {
        // A weapon type without a category row leaves the figure as it is.
        if (WeaponCategoryMstTable.FindRow(weapon.Type) is not { } category) return;
        // A sprite that isn't loaded is passed on as null, so LoadWeapon has to have completed
        // first.
        figure.ChangeSprite(ARMAT_PARTS_TYPE.BODY, ArmatSlotName.GetSlotName(category), GetWeaponSprite(weapon, 0));
        if (category.WeaponPosition == WEAPON_POSITION.BOTH_HANDS)
            figure.ChangeSprite(ARMAT_PARTS_TYPE.BODY, ArmatSlotName.SlotWeaponR, GetWeaponSprite(weapon, 1));
    }

    /// <summary>
    /// Only empties the store; resetting the slots of a figure that wears the weapon is up to the
    /// caller. For anything but a claw both names are equal, and the second removal finds nothing.
    /// </summary>
    public void ReleaseWeapon(ArmatWeapon weapon)
    {
        mWeaponSpriteList.Remove(weapon.SpriteName(0));
        mWeaponSpriteList.Remove(weapon.SpriteName(1));
    }

    /// <summary>
    /// This load and the two below go straight to the Loader: the result is handed over and not
    /// stored, and ManagerEnd doesn't cancel it.
    /// </summary>
    public void LoadMotionData(ArmatMst mst, Action<SkeletonData?>? onCompleted) =>
        Loader.Load<SkeletonData>($"{PathOf(mst)}.skel.bytes", data => onCompleted?.Invoke(data));

    public void LoadAtlasData(ArmatMst mst, Action<SkeletonSheet?>? onCompleted) =>
        Loader.Load<SkeletonSheet>($"{PathOf(mst)}.atlas.txt", sheet => onCompleted?.Invoke(sheet));

    public void LoadMaterial(ArmatMst mst, Action<Material?>? onCompleted) =>
        LoadAtlasData(mst, sheet => onCompleted?.Invoke(sheet?.Material));

    /// <summary>For the pooled parts only: figures have their own speed.</summary>
    public void SetWorldTimeScale(float timeScale)
    {
        foreach (var part in Pool.GetAllPoolList()) part.SetWorldTimeScale(timeScale);
    }

    public void ManagerEnd()
    {
        // Loads are cancelled before the stores are emptied, so that a late arrival can't fill
        // them again.
        mTemplateLoads.Cancel();
        mTextureLoads.Cancel();
        // The parts are destroyed while the pool still lists them; PoolClear comes after.
        foreach (var part in Pool.GetAllPoolList()) part.DestroySceneNodeIfExists();
        Pool.PoolClear();
        mWeaponSpriteList.Clear();
        mCostumeTextureList.Clear();
    }

    /// <summary>
    /// ArmatRootUI calls ManagerEnd from its own OnDestroyed too, so it has to bear running twice.
    /// </summary>
    protected override void OnDestroyed() => ManagerEnd();

    static string PathOf(ArmatMst mst) => $"{ROOT_PATH}{mst.FileName}/{mst.FileName}";

    Sprite? GetWeaponSprite(ArmatWeapon weapon, int index) => mWeaponSpriteList.GetValueOrDefault(weapon.SpriteName(index));

    void LoadWeaponSprite(ArmatWeapon weapon, int index, Action? onCompleted) =>
        LoadInto(mWeaponSpriteList, weapon.SpriteName(index), ROOT_WEAPON_PATH, WholeOf, onCompleted);

    /// <summary>
    /// One sprite over the whole texture, measured in units: 128 by 64 pixels become 64 by 32.
    /// </summary>
    static Sprite WholeOf(Texture texture) => new Atlas(texture.Name, texture, WeaponPixelsPerUnit)
        .Add(texture.Name, new Rect(0, 0, texture.Width / WeaponPixelsPerUnit, texture.Height / WeaponPixelsPerUnit));

    void LoadInto<T>(Dictionary<string, T> loaded, string name, string pathFormat, Func<Texture, T> convert, Action? onCompleted)
    {
        // What is loaded already completes at once, within the call.
        if (loaded.ContainsKey(name)) onCompleted.Call();
        else mTextureLoads.Load(string.Format(pathFormat, name), texture =>
        {
            // LoadWeapon asks for both indexes together, and except for claws they have the same
            // name, so both requests can pass the first check before the texture arrives. The
            // second check keeps the sprite that was stored first.
            if (texture != null && !loaded.ContainsKey(name)) loaded[name] = convert(texture);
            onCompleted.Call();
        });
    }
}

/// <summary>What a figure holds: a piece of equipment, or a character's own weapon.</summary>
public readonly record struct ArmatWeapon(string Name, WEAPON_TYPE Type)
{
    /// <summary>
    /// The icon's name also names the weapon's texture under ROOT_WEAPON_PATH.
    /// </summary>
    public static ArmatWeapon Of(EquipMst equip) => new(equip.IconSpriteName, equip.WeaponType);

    /// <summary>The equipment's look, or without any the character's own.</summary>
    public static ArmatWeapon Of(CharaMst chara, EquipMst? equip = null) =>
        equip != null ? Of(equip) : new(chara.ArmatWeaponSpriteName, chara.WeaponType);

    /// <summary>
    /// For a claw named "c1", index 0 gives "c1_l" and index 1 "c1_r"; other kinds give "c1" for
    /// both.
    /// </summary>
    public string SpriteName(int index) => CharacterArmatManager.GetWeaponSpriteName(Name, Type, index);
}
