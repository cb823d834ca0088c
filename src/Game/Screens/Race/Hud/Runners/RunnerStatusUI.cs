/*
 * Draws one runner's plate and pages through its status icons. Adding or removing a status changes
 * a list of sprite names and calls Redraw, which maps the current page of that list onto the fixed
 * slots; OnUpdate turns the page when the list is longer than the slots. ChangeBossMode swaps the
 * rank for digits, and from then on SetContributionValue rolls them up to the damage dealt.
 * Whether the digits' root is active serves as the flag for that mode.
 */
namespace Velda.Race;

/// <summary>
/// A runner's plate in the ranking: rank, face, health and what it is under; against a boss, the damage that it has dealt.
/// </summary>
public sealed class RunnerStatusUI : SceneComponent
{
    public const float COUNTER_TIME = 0.5f;

    /// <summary>More icons than there is room for take turns.</summary>
    public const float STATUS_VIEW_TIME = 0.5f;

    /// <summary>
    /// Sprite names in the order of their coming, without duplicates.
    /// </summary>
    readonly List<string> mStatusList = [];

    [SceneField] SpriteWidget mHpGauge = null!;
    [SceneField] SpriteWidget mAttributeIcon = null!;
    [SceneField] SpriteWidget mSetRankingNumber = null!;
    [SceneField] SceneNode mDgitNumberRoot = null!;

    /// <summary>The ones first.</summary>
    [SceneField] SpriteWidget[] mDgitNumberArray = [];
    [SceneField] SpriteWidget mCharacterImage = null!;
    [SceneField] Label mCharacterName = null!;
    [SceneField] SpriteWidget[] mBuffIcons = [];
    [SceneField] bool mIsCountSkip;
    /// <summary>
    /// The page on show, counted from 0.
    /// </summary>
    int mStatusViewCount;
    float mPageSeconds;
    /// <summary>
    /// The number last drawn, or one stored while the digits are hidden; the next roll starts from
    /// it.
    /// </summary>
    int mCountContribVal;
    Tween? mRollUp;

    public void SetRankingNumber(int num)
    {
        mSetRankingNumber.SetSpriteName($"race_ranking_icon_{num}");
        // In boss mode the sprite still changes but stays hidden behind the digits.
        mSetRankingNumber.SetActive(!mDgitNumberRoot.ActiveSelf);
    }

    public void UpdateHpGauge(float rate) => mHpGauge.FillAmount = rate;

    public void SetAttribute(WEAPON_TYPE weapon, ATTRIBUTE_TYPE attribute) =>
        mAttributeIcon.SetSpriteName(attribute.ToWeaponMarkSpriteName(weapon));

    public void SetCharacterName(string name) => mCharacterName.Text = name;

    public void SetCharacterImage(string spriteName) => mCharacterImage.SetSpriteName(spriteName);

    public void ChangeBossMode()
    {
        mSetRankingNumber.SetActive(false);
        mDgitNumberRoot.SetActive(true);
        // Also sets the stored value to 0, so the first roll starts there.
        ShowContribution(0f);
    }

    public void SetContributionValue(int targetVal)
    {
        // The old roll must stop, or two would write the same digits. ShowContribution has kept
        // the number it reached, so the new roll goes on from there without a jump.
        mRollUp?.Kill();
        if (mIsCountSkip || !mDgitNumberRoot.ActiveSelf) mCountContribVal = targetVal;
        else mRollUp = Tween.Value(mCountContribVal, targetVal, COUNTER_TIME, ShowContribution).OwnedBy(this);
    }

    public void SetStatusIcon(StatusAilmentData data) => Add(StatusIcons.Of(data));

    public void SetStatusIcon(ATTRIBUTE_TYPE resisted) => Add(StatusIcons.Of(resisted));

    public void SetStatusIcon(bool isSpiritBurst)
    {
        if (isSpiritBurst) Add(StatusIcons.SpiritBurst);
    }

    public void RemoveStatusIcon(StatusAilmentData data) => Remove(StatusIcons.Of(data));

    public void RemoveStatusIconSpiritBurst() => Remove(StatusIcons.SpiritBurst);

    public void AllRemoveStatusIcon()
    {
        mStatusList.Clear();
        Redraw();
    }

    public void StartStatusIconFadeIn() => FadeIcons(1f);

    public void StartStatusIconFadeOut() => FadeIcons(0f);

    protected override void OnUpdate()
    {
        // Time adds up only while the icons overflow, since the first test ends the condition
        // before the sum is made.
        if (mStatusList.Count <= mBuffIcons.Length || (mPageSeconds += RaceTimeManager.Delta) < STATUS_VIEW_TIME) return;
        mPageSeconds = 0f;
        mStatusViewCount++;
        Redraw();
    }

    void Add(string icon)
    {
        if (!mStatusList.Contains(icon)) mStatusList.Add(icon);
        Redraw();
    }

    void Remove(string icon)
    {
        mStatusList.Remove(icon);
        Redraw();
    }

    void Redraw()
    {
        // A page past the end goes back to the first, after a turn or a removal. With 4 slots and
        // 6 icons, page 0 shows four, page 1 shows two and hides two slots, and page 2 becomes 0.
        if (mStatusViewCount * mBuffIcons.Length >= mStatusList.Count) mStatusViewCount = 0;
        for (var slot = 0; slot < mBuffIcons.Length; slot++)
        {
            var index = mStatusViewCount * mBuffIcons.Length + slot;
            mBuffIcons[slot].SetActive(index < mStatusList.Count);
            if (index < mStatusList.Count) mBuffIcons[slot].SetSpriteName(mStatusList[index]);
        }
    }

    void FadeIcons(float alpha)
    {
        foreach (var icon in mBuffIcons) AlphaTween.Begin(icon.Node, 1f, alpha);
    }

    void ShowContribution(float value)
    {
        // Drops the fraction, then takes digits from the ones up: 1305 on six sprites gives 5, 0,
        // 3, 1, 0, 0. Leading zeros show, and digits beyond the array are lost.
        var left = mCountContribVal = (int)value;
        foreach (var digit in mDgitNumberArray)
        {
            digit.SetSpriteName($"contrib_{left % 10}");
            left /= 10;
        }
    }
}
