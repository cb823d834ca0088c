namespace Velda;

/// <summary>The light of the attribute that a set of equipment gives its icon.</summary>
public class AttributeIconEffect : SceneComponent
{
    const string DefaultEquipSetEffectBlueprintPath = "UI/Scenens/Common/Attribute_Effect/ef_attribute_01/ef_attribute_01.blueprint";
    const string TypeParameter = "ATTRIBUTE_TYPE";
    const string ChangeTrigger = "CHANGE_TYPE";

    [SceneField] SceneNode? m_EquipSetEffect;
    Animator? m_EquipSetEffectAnimator;
    int m_AttributeType;
    bool m_LoadedBlueprint;
    IDisposable? m_LoadDiaposer;

    protected override void OnEnabled() => SetEquipSetEffect();

    protected override void OnDestroyed()
    {
        m_LoadDiaposer?.Dispose();
        if (m_LoadedBlueprint) Destroy(m_EquipSetEffect);
    }

    public void SetAttributeType(int attributeType)
    {
        m_AttributeType = attributeType;
        SetEquipSetEffect();
    }

    /// <summary>Brings the light to the type that was set last, as soon as it shows.</summary>
    public void SetEquipSetEffect()
    {
        // The animator may be about to start with its node: it remembers what it is told now.
        if (m_EquipSetEffectAnimator is not { Enabled: true, Node.ActiveInHierarchy: true } animator) return;
        if (animator.GetInteger(TypeParameter) == m_AttributeType) return;
        animator.SetInteger(TypeParameter, m_AttributeType);
        animator.SetTrigger(ChangeTrigger);
    }

    /// <summary>Fetches the light, and puts it into the order of the panel on which the icon stands.</summary>
    /// <param name="onComplete">Told whether the light has been loaded just now.</param>
    public void LoadEquipSetEffect(Action<bool>? onComplete)
    {
        if (m_EquipSetEffect != null)
        {
            FindAnimator();
            onComplete.Call(false);
            return;
        }
        m_LoadDiaposer?.Dispose();
        m_LoadDiaposer = Loader.Load<SceneNode>(DefaultEquipSetEffectBlueprintPath, template =>
        {
            if (m_EquipSetEffect != null || template == null)
            {
                onComplete.Call(false);
                return;
            }
            m_LoadedBlueprint = true;
            m_EquipSetEffect = SceneNodeUtils.InstantiateWithoutCloneFitParent(template, Transform);
            FindAnimator();
            JoinPanel(m_EquipSetEffect);
            onComplete.Call(true);
        });
    }

    void JoinPanel(SceneNode effect)
    {
        var layers = Node.GetComponentInParent<EffectPanelLayerSetter>() ?? Node.AddComponent<EffectPanelLayerSetter>();
        layers.AddEffectObject(effect, includesInactive: true);
    }

    void FindAnimator()
    {
        if (m_EquipSetEffectAnimator == null)
            m_EquipSetEffectAnimator = m_EquipSetEffect!.GetComponentInChildren<Animator>(includeInactive: true);
    }
}
