namespace Velda.Race;

/// <summary>A word that comes and goes, with or without a window of its own.</summary>
public class CutInUI : AnimatedOverlay
{
    [SceneField] Label? mUILabel;

    /// <summary>With it, the clip opens and closes the window.</summary>
    [SceneField] UIAnimatorEvent? mUIEvent;
    [SceneField] Animator? mTextAnimator;

    public void Play(string word, Action? onCompleted)
    {
        if (!Begin(null, onCompleted)) return;
        mUILabel.SetText(word);
        mTextAnimator.SetActive(false);
        mUIEvent?.SetOpenProductionEvent(OpenTextUI);
        mUIEvent?.SetCloseProductionEvent(CloseTextUI);
        Animator.SetTrigger(PlayTrigger);
    }

    void OpenTextUI() => mTextAnimator.SetActive(true);

    void CloseTextUI() => mTextAnimator?.SetTrigger("Close");
}

/// <summary>After a crimson rush, the runner looks in with a smile and a word.</summary>
public sealed class CrimsonRushResultCutInUI : CutInUI
{
    [SceneField] CharacterImage mTexture = null!;

    public void SetTexture(uint charaId, Action? onCompleted) =>
        mTexture.SetCharaImage(charaId, CharacterImage.VIEW_PATTERN.SMILE, onCompleted);

    public void ReleseTexture() => mTexture.ReleaseImage();
}
