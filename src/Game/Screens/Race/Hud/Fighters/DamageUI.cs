namespace Velda.Race;

public enum DamageKind { Ordinary, Miss, Critical, Heal }

/// <summary>What a blow or a heal shows above its target.</summary>
/// <param name="Color">Null for the colour of its kind.</param>
public readonly record struct DamageNumber(DamageKind Kind, int Value, Color? Color = null, DAMAGE_ADVANTAGE_TYPE Advantage = default);

/// <summary>A number that jumps from a fighter and fades. Its animator has a state for each kind, and one for a resisted blow.</summary>
public sealed class DamageUI : CachableSceneComponent
{
    public const int VIEW_RANGE = 40;
    public const float HEIGHT_RANGE_MIN = 54f, HEIGHT_RANGE_MAX = 74f;

    [SceneField] Label mDamageText = null!;

    /// <summary>A word above the number.</summary>
    [SceneField] Label mCaption = null!;
    [SceneField] Animator mAnimator = null!;
    [SceneField] Color mHealColor;
    [SceneField] Color mMissColor;
    float mOwnX;

    public void ShowDamage(in DamageNumber number, Vector2 offset)
    {
        var color = number.Color ?? (number.Kind == DamageKind.Heal ? mHealColor : mMissColor);
        mDamageText.GradientTop = Color.Lerp(color, Color.White, 0.6f);
        mDamageText.GradientBottom = color;
        mDamageText.Text = number.Kind == DamageKind.Miss ? "MISS" : number.Value.ToString();
        mCaption.Text = number switch
        {
            { Kind: DamageKind.Critical } => "CRITICAL!",
            { Advantage: DAMAGE_ADVANTAGE_TYPE.WEAK } => "WEAK!",
            { Advantage: DAMAGE_ADVANTAGE_TYPE.RESIST } => "RESIST",
            _ => "",
        };
        var scatter = new Vector2(RandomUtils.Range(-VIEW_RANGE, VIEW_RANGE), RandomUtils.Range(HEIGHT_RANGE_MIN, HEIGHT_RANGE_MAX));
        this.SetLocalPosition(offset + scatter);
        mOwnX = Transform.LocalPosition.X;

        // The newest is read first.
        Transform.SiblingIndex = Transform.Parent!.ChildCount - 1;
        mAnimator.Play(
            number is { Kind: DamageKind.Ordinary, Advantage: DAMAGE_ADVANTAGE_TYPE.RESIST } ? "Resist" : number.Kind.ToString());
    }

    /// <summary>Where the window would cut it, it moves inwards, but not past its fighter, who may be out of sight.</summary>
    /// <param name="left">This and the others are places beside it.</param>
    public void KeepInside(float left, float right, float fighter)
    {
        if (!Node.ActiveSelf) return;
        var half = Math.Max(mDamageText.PrintedSize.X, mCaption.PrintedSize.X) / 2f * mDamageText.Transform.Parent!.LocalScale.X;
        this.SetLocalPositionX(Math.Clamp(mOwnX, Math.Min(left + half, fighter), Math.Max(right - half, fighter)));
    }

    protected override void OnUpdate()
    {
        if (mAnimator.GetCurrentState().NormalizedTime >= 1f) Node.SetActive(false);
    }
}
