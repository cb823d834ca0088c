/*
 * Shows models singly or side by side and wires the developers' buttons to them. A tap in the
 * model list goes through CreateChara, which loads the model or finds it in m_ModelList, to
 * Select, which makes it the current one and sets up its sliders, cameras and lists. CreateNext
 * walks through m_Rows instead, keeps earlier models visible and ends with none selected.
 */
namespace Velda;

/// <summary>A screen for developers: every model, with its motions, expressions, parts, breaths and parameters.</summary>
public partial class Puppet2DMotionCheck2 : CheckScene
{
    [SceneField] SceneNode m_Position = null!;
    [SceneField] Camera m_Camera = null!;
    [SceneField] Puppet2DCheckList m_ModelScroll = null!;
    [SceneField] SceneNode m_UiRootObject = null!, m_SlidersObject = null!;

    /// <summary>Those that stay when the others are hidden, and the others.</summary>
    [SceneField] CheckButtons m_Switches = null!, m_Buttons = null!;
    [SceneField] float m_RenderCameraPositionY = 0.15f, m_RenderCameraOrthoSize = 1.7f;
    [SceneField] float m_RenderCameraPositionY_Zoom = 0.15f, m_RenderCameraOrthoSize_Zoom = 1.7f;

    /// <summary>
    /// Finished models by Puppet2dId. While m_Model is set, it is the entry under
    /// m_CurrentPuppet2dId.
    /// </summary>
    readonly Dictionary<uint, Puppet2DModel> m_ModelList = [];
    readonly HashSet<uint> m_Loading = [];
    List<Puppet2dCharacterMst> m_Rows = [];
    Puppet2DMotionCheckAngleSlider[] m_Sliders = [];
    Puppet2DModel? m_Model;
    uint m_CurrentPuppet2dId;
    int m_CreateCount;
    bool m_IsExpressionUp;

    Puppet2DController? ModelController => m_Model == null ? null : (Puppet2DController)m_Model.Controller;

    protected override void Show(Action onCompleted)
    {
        m_Rows = [.. Puppet2dCharacterMstTable.Instance];
        m_Sliders = m_SlidersObject.GetComponentsInChildren<Puppet2DMotionCheckAngleSlider>(includeInactive: true);
        m_ModelScroll.Fill(m_Rows, static row => row.CharaName, row =>
            CreateChara(row, showOthers: false, model => Select(row.Puppet2dId, model)));
        m_Switches.Add("パネル", () => Flip(m_UiRootObject));
        m_Switches.Add("キャラ", () => Flip(m_ModelScroll.Node));
        m_Buttons.Add("モーション", () => OpenAlone(m_MotionScroll));
        m_Buttons.Add("表情", () => OpenAlone(m_ExpressionScroll));
        m_Buttons.Add("パーツ", () => OpenAlone(m_PartsScroll));
        m_Buttons.Add("呼吸", () => Flip(m_BreathScroll.Node));
        m_Buttons.Add("角度", () => Flip(m_SlidersObject));
        m_Buttons.Add("アップ", () => UpdateCameraSetting(!m_IsExpressionUp));
        m_Buttons.Add("口パク", () => ModelController?.StartLipSync(RandomUtils.Range(10, 30)));
        m_Buttons.Add("順に生成", CreateNext);
        // The keys are copied first, because DeleteModel takes entries out of the dictionary
        // during the walk.
        m_Buttons.Add("全て破棄", () => m_ModelList.Keys.ToList().ForEach(DeleteModel));
        UpdateCameraSetting(isCloseUp: false);
        onCompleted();
    }

    static void Flip(SceneNode node) => node.SetActive(!node.ActiveSelf);

    void CreateChara(Puppet2dCharacterMst row, bool showOthers, Action<Puppet2DModel> onCompleted)
    {
        var id = row.Puppet2dId;
        // A second request during the load is dropped along with its onCompleted; otherwise two
        // models would be made and one of them lost from m_ModelList.
        if (m_Loading.Contains(id)) return;
        // Without showOthers the rest are only hidden, and stay loaded; Select deletes just the
        // one that was current.
        foreach (var (other, model) in m_ModelList) model.SetActive(showOthers || other == id);
        if (m_ModelList.TryGetValue(id, out var known))
        {
            onCompleted(known);
            return;
        }
        m_Loading.Add(id);
        Puppet2DCreater.SetCharacterModel(row, m_Position, isIdle: true, model =>
        {
            m_Loading.Remove(id);
            m_ModelList[id] = model;
            Frame(model, m_RenderCameraPositionY, m_RenderCameraOrthoSize);
            onCompleted(model);
        }, static (hit, name, at) => Log.Info($"{hit} : {name} : ({at.X:F1}, {at.Y:F1}, {at.Z:F1})"), hitAreaUpdate: true);
    }

    void CreateNext()
    {
        if (m_Rows.Count == 0) return;
        CreateChara(m_Rows[m_CreateCount], showOthers: true, _ =>
        {
            // Takes away the selected model once the next is there. That clears m_Model, so the
            // rows of its lists no longer act on anything.
            if (m_Model != null) DeleteModel(m_CurrentPuppet2dId);
        });
        // Moves on even if CreateChara returned early. With 3 rows it runs 0, 1, 2, 0.
        m_CreateCount = (m_CreateCount + 1) % m_Rows.Count;
    }

    void DeleteModel(uint id)
    {
        if (!m_ModelList.Remove(id, out var model)) return;
        // Cleared before the node is destroyed, so that ModelController gives null and not the
        // controller of a dead model.
        if (model == m_Model) m_Model = null;
        Destroy(model.Node);
        Global.ResourcesUnload(immediately: false, null);
    }

    void Select(uint id, Puppet2DModel model)
    {
        // Has to come before the next line, while m_CurrentPuppet2dId still names the former
        // model. Choosing the current model again deletes nothing.
        if (m_Model != null && m_Model != model) DeleteModel(m_CurrentPuppet2dId);
        (m_CurrentPuppet2dId, m_Model) = (id, model);
        var controller = ModelController!;
        foreach (var slider in m_Sliders) slider.SetModel(model);
        // Assigned, not added, so choosing a model again doesn't pile up handlers.
        controller.mOnDoUpdate = () =>
        {
            if (m_SlidersObject.ActiveSelf) Array.ForEach(m_Sliders, static slider => slider.DoUpdate());
        };
        controller.SetUpdateAngleMode(true);
        Describe(controller);
        // Carries a close-up over to the new model, which CreateChara has framed at the normal
        // size.
        UpdateCameraSetting(m_IsExpressionUp);
        SetScroll(controller);
    }

    static void Describe(Puppet2DController controller)
    {
        foreach (var (name, motions) in controller.GetMotionList()) Log.Info($"{name} : {motions.Count}");
        foreach (var name in controller.GetExpressionList().Keys) Log.Info(name);
        foreach (var area in controller.GetColliderList().Values) Log.Info($"{area.AreaName} : {area.DrawingId}");
        controller.PartsDataListLog();
    }

    void UpdateCameraSetting(bool isCloseUp)
    {
        m_IsExpressionUp = isCloseUp;
        (m_Camera.Size, m_Camera.Transform.LocalPosition) =
            isCloseUp ? (1f, new Vector3(0f, -0.3f, 0f)) : (1.15f, new Vector3(0f, -0.15f, 0f));
        // Without a model only m_Camera changes; Select calls again with m_IsExpressionUp when
        // there is one.
        if (m_Model == null) return;
        if (isCloseUp) Frame(m_Model, m_RenderCameraPositionY_Zoom, m_RenderCameraOrthoSize_Zoom);
        else Frame(m_Model, m_RenderCameraPositionY, m_RenderCameraOrthoSize);
    }

    static void Frame(Puppet2DModel model, float height, float size)
    {
        var camera = model.GetComponent<Puppet2DRenderTextureSetter>()!.RenderCamera;
        (camera.Size, camera.Transform.LocalPosition) = (size, new Vector3(0f, height, 0f));
        // The smaller the camera's size, the larger the factor: 1.7 gives about 1.18, and 1 gives
        // 2. The size must not be 0.
        model.ApplyRenderCameraInfo(2f / size, camera.Transform.LocalPosition);
    }
}
