namespace Velda.Race;

/// <summary>A band with a character's face and a line.</summary>
public sealed class BornusCutInUI : SceneComponent
{
    [SceneField] CharacterImage mTexture = null!;
    [SceneField] Label mUILabel = null!;
    [SceneField] Judgment.SimpleAnimator mAnimator = null!;
    [SceneField] UIAnimatorEvent mAnimEvent = null!;

    /// <summary>For a character whose face lies higher or lower than usual.</summary>
    public sealed class CharaDate
    {
        [SceneField] public uint CharacterID { get; set; }
        [SceneField] public float PositionY { get; set; }
    }

    public void SetTexture(uint charaId, CharacterImage.VIEW_PATTERN type, Action? onCompleted)
    {
        mTexture.SetLocalPositionY(
            RaceSettings.Current.BornusCutInDatas.FirstOrDefault(data => data.CharacterID == charaId)?.PositionY ?? 0f);
        mTexture.SetCharaImage(charaId, type, onCompleted);
    }

    /// <summary>The label takes no markup: the player's name may stand in it.</summary>
    public void SetText(string message) => (mUILabel.UsesMarkup, mUILabel.Text) = (false, VeldaUtils.ReplacePlayerName(message));

    public void PlayCutIn(string message, Action? onSoundEvent, Action? onCompleted)
    {
        SetText(message);
        PlayCutIn(onSoundEvent, onCompleted);
    }

    public void PlayCutIn(Action? onSoundEvent, Action? onCompleted)
    {
        mAnimEvent.SetPlaySoundEvent(onSoundEvent);
        mAnimator.Play(onCompleted);
    }

    public void ReleaseTexture() => mTexture.ReleaseImage();
}
