namespace Velda;

/// <summary>A skill with its attribute and what it does, in the colour of its kind.</summary>
public class UISkillDetailFrame : CachableSceneComponent
{
    [SceneField] Label m_SkillName = null!;
    [SceneField] Label m_SkillInfo = null!;
    [SceneField] SpriteWidget m_Attribute = null!;
    [SceneField] SpriteWidget m_Frame = null!;
    [SceneField] Color m_AttackColor = Color.White;
    [SceneField] Color m_SupportColor = Color.White;
    [SceneField] Color m_RecoveryColor = Color.White;

    /// <summary>The frames for which there is no skill are hidden.</summary>
    public static void Fill(UISkillDetailFrame[] frames, uint[] activeSkillIds)
    {
        for (var i = 0; i < frames.Length; i++) frames[i].SetUI(activeSkillIds.ElementAtOrDefault(i));
    }

    public void SetUI(uint activeSkillId) => SetUI(ActiveSkillMstTable.FindRow(activeSkillId), effectDetail: true);

    /// <param name="mst">None hides the frame.</param>
    /// <param name="effectDetail">Tells the effect in short instead of describing it.</param>
    public void SetUI(ActiveSkillMst? mst, bool effectDetail)
    {
        this.SetActive(mst != null);
        if (mst == null) return;
        m_SkillName.SetText(mst.ActiveSkillName.ReplaceLineEndings(""));
        m_SkillInfo.SetText(effectDetail ? mst.ActiveSkillEffectDetail : mst.ActiveSkillDetail);
        m_Attribute.SetSpriteName(mst.AttributeType.ToSpriteName());
        m_Frame.Color = mst.EffectType switch
        {
            EFFECT_TYPE.ATTACK => m_AttackColor,
            EFFECT_TYPE.HEAL => m_RecoveryColor,
            EFFECT_TYPE.BUFF or EFFECT_TYPE.DEBUFF or EFFECT_TYPE.BLOCK or EFFECT_TYPE.SHIELD => m_SupportColor,
            _ => Color.White,
        };
    }
}
