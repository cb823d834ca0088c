using Velda.Judgment;

namespace Velda.Race;

/// <summary>Darkens the course for a special skill, and shows its card and its name.</summary>
public sealed class ActiveSkillCutIn : CachableSceneComponent
{
    const float FadeSeconds = 0.3f, Darkness = 0.72f;

    [SceneField] SimpleAnimator mSimpleAnimator = null!;
    [SceneField] ParticleSystem[] mParticleSystems = [];
    [SceneField] CardInfo mCardInfoUI = null!;

    /// <summary>Stands in the world, between the scenery and the fighters.</summary>
    [SceneField] SpriteRenderer mFadeUI = null!;

    public void Play(CardDataWithMst cardData, uint activeSkillId, Action onCompleted)
    {
        var name = ActiveSkillMstTable.Require(activeSkillId).ActiveSkillName.ReplaceLineEndings("");
        mCardInfoUI.SetUI(CardMstTable.Require(cardData.ViewEvoCardId), () => mSimpleAnimator.PlayText(name, onCompleted));
    }

    public void ShowFade(Vector2 cameraPos)
    {
        SetFadeLocalPosition(cameraPos);
        FadeTo(Darkness);
    }

    public void HideFade() => FadeTo(0f);

    public void SetFadeLocalPosition(Vector2 cameraPos) => mFadeUI.SetLocalPosition(cameraPos);

    public void Pause() => SetTimeScale(0f);

    public void Resume() => SetTimeScale(1f);

    void FadeTo(float alpha)
    {
        Tween.KillAll(mFadeUI);
        Tween.Value(mFadeUI.Alpha, alpha, FadeSeconds, value => mFadeUI.Alpha = value).OwnedBy(mFadeUI);
    }

    void SetTimeScale(float scale)
    {
        mSimpleAnimator.SetTimeScale(scale);
        foreach (var particles in mParticleSystems) particles.SimulationSpeed = scale;
    }
}
