namespace Velda.Race;

/// <summary>
/// The display that travels with one fighter: its bar, its numbers, the name of its skill, and the mark of the player's own.
/// </summary>
public sealed class BattleUIManager : CachableSceneComponent
{
    /// <summary>A unit of the world in those of the interface, without a zoom.</summary>
    public const float UnitHeight = 102.4f;

    /// <summary>From the window's middle to where numbers end.</summary>
    const float HalfWindow = Screen.ReferenceWidth / 2f - 5f;
    const float AlertRate = 0.3f, LargeNameScale = 1.3f, RungHeight = 40f;
    const int Rungs = 3;

    readonly List<DamageUI> mDamgeUIList = [];

    [SceneField] CutInUI mSkillName = null!;
    [SceneField] EnemyUI mEnemyUI = null!;
    [SceneField] SceneNode mPlayerCursorObj = null!;
    [SceneField] DamageUI mDamageBlueprint = null!;
    [SceneField] Transform mNumbers = null!;
    float mDamageOffsetX;
    bool mHasCursor;
    Action<bool>? mShowCursorEvent;

    /// <summary>Only battles of the player's team have bars.</summary>
    public bool IsShowHpBar { get; set; }

    public void SetupOffsetPosition(float damageOffsetX) => mDamageOffsetX = damageOffsetX;

    /// <summary>Where the numbers jump up: beside the fighter, on the side where nobody stands.</summary>
    public void SetNumbersPlace(Vector2 place) => mNumbers.SetLocalPosition(place);

    /// <param name="above">Where the place one unit of the world above the feet is seen: the display grows with the camera's zoom.</param>
    public void SetRootPosition(Vector3 feet, Vector3 above)
    {
        var zoom = (above.Y - feet.Y) / UnitHeight;
        (Transform.LocalPosition, Transform.LocalScale) = (feet, new Vector3(zoom, zoom, 1f));
        var fighter = -mNumbers.LocalPosition.X;
        var (left, right) = (fighter - (HalfWindow + feet.X) / zoom, fighter + (HalfWindow - feet.X) / zoom);
        for (var i = 0; i < mDamgeUIList.Count; i++) mDamgeUIList[i].KeepInside(left, right, fighter);
    }

    public void SetBodyActive(bool isShown) => Node.SetActive(isShown);

    public void StartBattle() => Node.SetActive(true);

    public void EndBattle() => mDamgeUIList.ForEach(static number => number.SetActive(false));

    /// <param name="place">Counts only for a large fighter.</param>
    public void PlaySkillNameUI(string skillName, Vector2 place, CHARA_SIZE_TYPE size)
    {
        if (size == CHARA_SIZE_TYPE.SIZE_L)
        {
            mSkillName.Transform.LocalScale = new Vector3(LargeNameScale, LargeNameScale, 1f);
            mSkillName.SetLocalPosition(place);
        }
        mSkillName.Play(skillName.ReplaceLineEndings(""), null);
    }

    public void CancelSkillNameUI() => mSkillName.Stop();

    public void CreateHpUI(ATTRIBUTE_TYPE attribute, WEAPON_TYPE weapon, Vector3 offset, bool isPlayer)
    {
        mDamgeUIList.Stock(mDamageBlueprint, Rungs);
        mEnemyUI.SetLocalPosition(offset);
        mEnemyUI.SetHpColor(isPlayer);
        mEnemyUI.SetAttributeIcon(attribute, weapon);
    }

    public void ResetAllUI()
    {
        IsShowHpBar = false;
        SetCurHp(1f);
        mEnemyUI.ChangeHpAlert(false);
        mEnemyUI.SetActive(false);
    }

    /// <param name="isAll">A runner's bar too.</param>
    public void SetHpUIActive(bool isShown, bool isAll)
    {
        if (!IsShowHpBar) return;
        if (isAll) mEnemyUI.SetAllHpActive(isShown);
        else mEnemyUI.SetHpActive(isShown);
    }

    /// <summary>The fighter's health has changed.</summary>
    public void SetEnemyHp(float rate)
    {
        if (IsShowHpBar)
        {
            mEnemyUI.SetHpActive(true);
            mEnemyUI.ChangeHpAlert(rate is > 0f and <= AlertRate);
            if (rate is 0f or > AlertRate) mEnemyUI.PlayPopupHp();
        }
        mEnemyUI.SetHp(rate, isAnimated: true);
    }

    public void SetCurHp(float rate) => mEnemyUI.SetHp(rate, isAnimated: false);

    public void UpdateBuffIcon(StatusAilmentData data, bool isActive)
    {
        mEnemyUI.SetAbnormalIcon(data.AbnormalType, isActive);
        mEnemyUI.SetBuffIcon(data.TargetStatusType, data.IsStatusUp, isActive);
        if (IsShowHpBar) mEnemyUI.SetConditionHpActive();
    }

    public void AddResistAttributeIcon(ATTRIBUTE_TYPE type) => mEnemyUI.AddResistAttributeIcon(type);

    public void SetSpiritBurstIcon(bool isShown) => mEnemyUI.SetSpiritBurstIcon(isShown);

    public void CreatePlayerCursor(bool isShown)
    {
        mHasCursor = true;
        ShowPlayerCursor(isShown);
    }

    public void ShowPlayerCursor(bool isShown)
    {
        if (!mHasCursor) return;
        mPlayerCursorObj.SetActive(isShown);
        mShowCursorEvent?.Invoke(isShown);
    }

    public void SetShowCursorEvent(Action<bool>? onShown) => mShowCursorEvent = onShown;

    /// <summary>Numbers that show together stand one below the other: they rise, and don't meet.</summary>
    public void ShowBattleDamage(in DamageNumber number)
    {
        var free = mDamgeUIList.TakeFree(mDamageBlueprint);
        free.ShowDamage(number, new Vector2(mDamageOffsetX, (Rungs - 1 - mDamgeUIList.IndexOf(free) % Rungs) * RungHeight));
    }
}
