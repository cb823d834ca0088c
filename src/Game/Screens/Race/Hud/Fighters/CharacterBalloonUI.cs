/*
 * Plays short animations for characters: a balloon that can be mirrored, and cheers whose state is
 * looked up by type, or fixed for a failure.
 */
namespace Velda.Race;

/// <summary>A word in a balloon beside a character.</summary>
public sealed class CharacterBalloonUI : CutInUI
{
    [SceneField] SpriteWidget? mBalloonFrame;

    public void SetFlip(bool isFlip) => mBalloonFrame.SetFlip(isFlip ? Flip.Horizontally : Flip.None);
}

/// <summary>The cheer that taps let grow.</summary>
public sealed class CheerUI : SceneComponent
{
    [SceneField] Judgment.SimpleAnimator mSimpleAnimator = null!;
    /// <summary>
    /// Indexed by CHEER_TYPE, so it needs three names in that order; Num is no cheer.
    /// </summary>
    [SceneField] string[] mStateNames = [];

    public enum CHEER_TYPE { TYPE_A, TYPE_B, TYPE_C, Num }

    public void PlayCheerUI(CHEER_TYPE type, Action? onCompleted) => mSimpleAnimator.Play(mStateNames[(int)type], null, onCompleted);

    public void PlayFailureCheerUI(Action? onCompleted) => mSimpleAnimator.Play("Play_Failure", null, onCompleted);
}
