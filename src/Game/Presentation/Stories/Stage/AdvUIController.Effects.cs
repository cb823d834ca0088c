namespace Velda;

// Each effect is made once, and starts anew whenever it is shown.
public partial class AdvUIController
{
    readonly Dictionary<string, SceneNode> mEffectObjList = [];
    readonly CompositeDisposable m_effectLoads = [];

    /// <summary>Effects move with the characters, or lie over the still. Both are laid out in units of the interface.</summary>
    [SceneField] Transform m_characterEffects = null!;
    [SceneField] Transform m_screenEffects = null!;

    /// <param name="position">One of the places where characters stand.</param>
    public void PlayEffect(AdvEffectInfoMst row, Vector3 position, Action onEnded)
    {
        if (mEffectObjList.TryGetValue(row.EffectName, out var effect))
        {
            effect.SetActive(false);
            effect.Transform.LocalPosition = position * ScreenSize.DEFAULT_HEIGHT_HALF;
            effect.SetActive(true);
            onEnded();
            return;
        }
        m_effectLoads.Add(Loader.Load<SceneNode>(string.Format(ScriptPaths.EFFECT_PATH, row.FileName), template =>
        {
            if (template == null)
            {
                onEnded();
                return;
            }
            var layer = row.CharacterLayerFlag == 1 ? m_characterEffects : m_screenEffects;
            if (!mEffectObjList.ContainsKey(row.EffectName))
                mEffectObjList.Add(row.EffectName, SceneNodeUtils.InstantiateWithoutCloneFitParent(template, layer));
            PlayEffect(row, position, onEnded);
        }));
    }

    public void StopEffect(string name) => mEffectObjList.GetValueOrDefault(name)?.SetActive(false);

    public void StopEffectAll()
    {
        m_effectLoads.Clear();
        foreach (var effect in mEffectObjList.Values) effect.SetActive(false);
    }

    /// <summary>Plays a state of an effect that shows; null when it has no such state.</summary>
    public Animator? AnimationEffect(string name, string animName)
    {
        var animator = mEffectObjList.GetValueOrDefault(name)?.GetComponentInChildren<Animator>();
        if (animator == null || !animator.HasState(animName)) return null;
        animator.Play(animName);
        return animator;
    }
}
