namespace Velda;

/// <summary>Scales that show whether a slayer's mind leans to the light or to the shadow. They swing when a gift has turned it.</summary>
public class SlayerGiftMindScale : SceneComponent
{
    const string SPRITE_NAME_LIGHT = "mind_scale_icon_1", SPRITE_NAME_SHADOW = "mind_scale_icon_2";
    const string CHANGE_ANIM_NAME_LIGHT = "BalanceOfMind_Light", CHANGE_ANIM_NAME_SHADOW = "BalanceOfMind_Dark";
    const string WAIT_ANIM_NAME_LIGHT = "BalanceOfMind_Light_Wait", WAIT_ANIM_NAME_SHADOW = "BalanceOfMind_Dark_Wait";

    [SceneField] SpriteWidget mMindScaleIcon = null!;
    [SceneField] Animator mAnimator = null!;

    MIND_SCALE_TYPE mMindScaleType;
    Action? m_onEnd;

    bool IsLight => mMindScaleType == MIND_SCALE_TYPE.LIGHT;

    public void Setup(uint charaId)
    {
        mMindScaleType = MngCharaData.FindAtCharaId(charaId)!.MindScaleType;
        if (mMindScaleType == MIND_SCALE_TYPE.NONE) return;

        ChangeIcon();
        mAnimator.Play(IsLight ? WAIT_ANIM_NAME_LIGHT : WAIT_ANIM_NAME_SHADOW);
    }

    public void CheckChange(uint charaId, Action ended)
    {
        var before = mMindScaleType;
        mMindScaleType = MngCharaData.FindAtCharaId(charaId)!.MindScaleType;
        if (mMindScaleType == before || mMindScaleType == MIND_SCALE_TYPE.NONE)
        {
            ended();
            return;
        }
        m_onEnd = ended;
        mAnimator.Play(IsLight ? CHANGE_ANIM_NAME_LIGHT : CHANGE_ANIM_NAME_SHADOW);
    }

    /// <summary>Called by the clips, as the scales tip.</summary>
    public void CallOnChange()
    {
        ChangeIcon();
        SoundDataKey.SE0505.Play();
    }

    /// <summary>Called by the clips.</summary>
    public void CallOnEnd()
    {
        var due = m_onEnd;
        m_onEnd = null;
        due.Call();
    }

    void ChangeIcon() => mMindScaleIcon.SpriteName = IsLight ? SPRITE_NAME_LIGHT : SPRITE_NAME_SHADOW;
}
