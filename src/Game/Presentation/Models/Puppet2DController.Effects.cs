/*
 * Loads effect templates, hangs a copy of each below the owner and keeps it on the middle of its
 * drawing. CreateEffect first removes the previous set, then starts one load per drawing and calls
 * back when all have ended. The controller's Update calls PlaceEffects after the model has been
 * updated, and ReleaseModel removes the whole set. The nodes are kept by drawing id; those with an
 * EffectObject are also in m_Effects, for alpha and sorting.
 */
namespace Velda;

// Particles that follow drawings of the model.
public sealed partial class Puppet2DController
{
    const string EffectMark = "D_EFFECT", EyesDrawing = "D_REF.EYES";
    const string EffectPath = "ADV/Effect/{0}/{0}.blueprint";

    readonly Dictionary<string, SceneNode> m_EffectObjList = [];
    readonly List<EffectObject> m_Effects = [];
    readonly CompositeDisposable m_EffectLoads = [];

    /// <summary>Takes the place of the last effects. One that has no drawing or no template is left out.</summary>
    /// <param name="onCompleted">Gets the effects by the ids of their drawings.</param>
    public void CreateEffect(IReadOnlyList<string> drawids, IReadOnlyList<string> filename, Action<Dictionary<string,
        SceneNode>>? onCompleted)
    {
        DestroyEffects();
        var loads = new MultiTask();
        // Zip stops at the shorter list, and only the first file for a drawing counts: ids a, a
        // with files x, y load x alone.
        foreach (var (drawId, file) in drawids.Zip(filename).DistinctBy(static effect => effect.First))
        {
            // A missing model gives null and an unknown drawing a negative number; the pattern
            // catches both.
            if (!drawId.Contains(EffectMark) || mModel?.FindDrawing(drawId) is not >= 0)
            {
                Log.Warning($"The model has no drawing {drawId} for the effect {file}");
                continue;
            }
            loads.Add(ended => m_EffectLoads.Add(Loader.Load<SceneNode>(string.Format(EffectPath, file), template =>
            {
                if (template == null) Log.Warning($"There is no effect {file}");
                else AddEffect(drawId, template);
                // Called for a missing template too, or the set as a whole would never be
                // reported.
                ended();
            })));
        }
        // The caller gets the live dictionary, which the next DestroyEffects empties.
        loads.Play(() => onCompleted.Call(m_EffectObjList));
    }

    public Vector3 GetEffectPosition(string drawId)
    {
        var (centre, scale, screen) = (CentreOf(drawId), m_Owner.Transform.LocalScale, CameraScale.GetScaleValue());
        // Dividing by the owner's scale cancels what the parent will multiply. A centre of (0.5,
        // 0.2) at scale 2, ratio 1 and screen 1 gives (-0.25, 0.1, 0); a screen scale of 0 or less
        // counts as 1.
        return new Vector3(-centre.X / scale.X, centre.Y / scale.Y, 0f) * m_CamRatio / (screen > 0f ? screen : 1f);
    }

    public Vector3 GetEyesPosition() => CentreOf(EyesDrawing);

    public void SetEffectActive(bool active, string key)
    {
        if (m_EffectObjList.TryGetValue(key, out var effect)) effect.SetActive(active);
    }

    public void SetEffectAlpha(float alpha)
    {
        foreach (var effect in m_Effects) effect.SetAlpha(alpha);
    }

    void AddEffect(string drawId, SceneNode template)
    {
        var effect = m_EffectObjList[drawId] = SceneObject.Instantiate(template, m_Owner.Transform);
        effect.Transform.LocalPosition = GetEffectPosition(drawId);
        effect.SetLayerRecursively(m_Owner.Node.Layer);
        if (effect.GetComponent<EffectObject>() is { } root) m_Effects.Add(root);
    }

    void PlaceEffects()
    {
        foreach (var (drawId, effect) in m_EffectObjList)
        {
            effect.Transform.LocalPosition = GetEffectPosition(drawId);
            if (effect.Transform.ChildCount == 0) continue;
            var inner = effect.Transform.GetChild(0);
            inner.LocalScale = new(m_CamRatio, m_CamRatio, inner.LocalScale.Z);
            inner.LocalPosition = -m_CamPosition * m_CamRatio;
        }
        // They lie below the model in the tree, and so just before it in the picture.
        foreach (var effect in m_Effects) effect.SetSortingLayer(m_Owner.Renderer.SortingOrder, m_Owner.Renderer.SortingLayer);
    }

    void DestroyEffects()
    {
        m_EffectLoads.Clear();
        foreach (var effect in m_EffectObjList.Values) SceneObject.Destroy(effect);
        m_EffectObjList.Clear();
        m_Effects.Clear();
    }

    Vector3 CentreOf(string drawId) =>
        mModel?.FindDrawing(drawId) is { } drawing and >= 0 ? Puppet2DCollider.CentreOf(BoxOf(drawing)) : Vector3.Zero;
}
