/*
 * Gives the drawings named in mHitAreaInfos a collider each and passes their taps and swipes on
 * through this controller's events. The infos must be added before Initialize, which calls
 * CreateHitAreas once the canvas matrix is set. Update refits the boxes on its first pass, and
 * afterwards only while mIsUpdateHitArea is set. Zoom and offset of the render camera go on the
 * shared parent, m_ColliderRoot, so the boxes themselves needn't know of them.
 */
namespace Velda;

// Boxes that follow drawings of the model, to where its camera shows them.
public sealed partial class Puppet2DController
{
    readonly List<Puppet2DUtils.HitAreaInfo> mHitAreaInfos = [];
    readonly Dictionary<int, Puppet2DCollider> mColliders = [];
    Transform? m_ColliderRoot;
    bool mIsUpdateHitArea;
    float m_CamRatio = 1f;
    Vector3 m_CamPosition;

    public event Action<string, string, Vector3>? mOnCollide;
    public event Action<string, string, Vector3, Puppet2DInputManager.InputSwipeStatus>? mOnSwipeCollide;

    public void AddHitAreaInfo(Puppet2DUtils.HitAreaInfo info) => mHitAreaInfos.Add(info);

    /// <summary>By the numbers of their drawings.</summary>
    public IReadOnlyDictionary<int, Puppet2DCollider> GetColliderList() => mColliders;

    public void SetIsUpdateHitArea(bool isUpdate) => mIsUpdateHitArea = isUpdate;

    public void SetHitAreaActive(bool isActive)
    {
        foreach (var collider in mColliders.Values) collider.Enabled = isActive;
    }

    /// <param name="ratio">How much larger the camera shows the model: 2 by its size.</param>
    public void ApplyRenderCameraInfo(float ratio, Vector3 camera_position)
    {
        // Before Initialize there is no root, and the call is dropped without being remembered.
        if (ratio == 0f || m_ColliderRoot == null) return;
        (m_CamRatio, m_CamPosition) = (ratio, camera_position);
        m_ColliderRoot.LocalScale = new(ratio, ratio, 1f);
        // With a camera at x 0.5, ratio 2 and owner scale 2 the root moves to x -0.5. Z is left
        // undivided.
        m_ColliderRoot.LocalPosition = -camera_position * ratio / (m_Owner.Transform.LocalScale with { Z = 1f });
    }

    void CreateHitAreas(PuppetModel model)
    {
        m_ColliderRoot = new SceneNode("ColliderRoot", m_Owner.Transform) { Layer = m_Owner.Node.Layer }.Transform;
        foreach (var area in mHitAreaInfos)
        {
            var drawing = model.FindDrawing(area.mId);
            if (drawing < 0) continue;
            var node = SceneObject.Instantiate(m_Owner.HitAreaBlueprint!, m_ColliderRoot);
            node.Name = area.mName;
            node.SetLayerRecursively(m_Owner.Node.Layer);
            var collider = node.GetComponent<Puppet2DCollider>()!;
            collider.Initialize(area.mId, area.mName, BoxOf(drawing));
            // The lambda reads the controller's event when a touch comes, so listeners added after
            // this point are heard too.
            collider.mOnCollide += (id, name, position) => mOnCollide?.Invoke(id, name, position);
            collider.mOnSwipeCollide += (id, name, position, status) => mOnSwipeCollide?.Invoke(id, name, position, status);
            // Two areas on one drawing make Add throw.
            mColliders.Add(drawing, collider);
        }
    }

    void FitHitAreas()
    {
        foreach (var (drawing, collider) in mColliders) collider.SetColliderData(BoxOf(drawing));
    }

    Puppet2DCollider.AABB BoxOf(int drawing)
    {
        var box = mModel!.BoundsOf(drawing).Transform(mCanvasMatrix);
        return new(box.Min.X, box.Max.X, box.Max.Y, box.Min.Y);
    }
}
