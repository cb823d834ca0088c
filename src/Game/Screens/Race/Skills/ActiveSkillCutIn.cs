/*
 * Fades a dark sprite over the course and shows a card with the skill's name in an animated text.
 * Cards are copied once for each ViewEvoCardId and kept in mCards; Play goes through PreLoad, so
 * it works with or without an earlier preload. The fade is separate: the caller shows it, moves it
 * along with the camera and hides it.
 */
using Velda.Judgment;

namespace Velda.Race;

/// <summary>Darkens the course for a special skill, and shows its card and its name.</summary>
public sealed class ActiveSkillCutIn : CachableSceneComponent
{
    const float FadeSeconds = 0.3f, Darkness = 0.72f;

    readonly Dictionary<uint, CardInfo> mCards = [];

    [SceneField] SimpleAnimator mSimpleAnimator = null!;
    [SceneField] ParticleSystem[] mParticleSystems = [];

    /// <summary>Is copied for each card, so that no skill waits for its pictures.</summary>
    [SceneField] CardInfo mCardInfoUI = null!;

    /// <summary>Stands in the world, between the scenery and the fighters.</summary>
    [SceneField] SpriteRenderer mFadeUI = null!;

    public void PreLoad(CardDataWithMst cardData, Action onCompleted)
    {
        var id = cardData.ViewEvoCardId;
        // The copy is entered before SetUI runs, so a second request for the same id makes no
        // second copy.
        if (mCards.ContainsKey(id)) onCompleted();
        else (mCards[id] = Instantiate(mCardInfoUI, mCardInfoUI.Transform.Parent)).SetUI(CardMstTable.Require(id), onCompleted);
    }

    public void Play(CardDataWithMst cardData, uint activeSkillId, Action onCompleted) => PreLoad(cardData, () =>
    {
        // The copies share one parent, so the others must be switched off.
        foreach (var (id, card) in mCards) card.SetActive(id == cardData.ViewEvoCardId);
        mSimpleAnimator.PlayText(ActiveSkillMstTable.Require(activeSkillId).ActiveSkillName.ReplaceLineEndings(""), onCompleted);
    });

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
        // Two tweens would both write the alpha. The new one starts from the present value: hiding
        // at 0.4 goes from 0.4 to 0.
        Tween.KillAll(mFadeUI);
        Tween.Value(mFadeUI.Alpha, alpha, FadeSeconds, value => mFadeUI.Alpha = value).OwnedBy(mFadeUI);
    }

    void SetTimeScale(float scale)
    {
        mSimpleAnimator.SetTimeScale(scale);
        foreach (var particles in mParticleSystems) particles.SimulationSpeed = scale;
    }
}
