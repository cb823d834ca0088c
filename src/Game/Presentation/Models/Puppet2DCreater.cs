/*
 * Turns a character id into a model on stage, in steps that partly wait on loading. ChooseRow
 * picks the table row, Load places a copy of its template, and the render texture is made at once.
 * The rest waits for the model's mOnCompleted: idle motion, hit areas and touch handling are set
 * up, then Dress loads the effects, sets the parts and calls onSuccess. Nothing is returned, so
 * callers must go on from onSuccess.
 */
using RenderTextureInfo = Velda.Puppet2DRenderTextureSetter.RenderTextureInfo;

namespace Velda;

/// <summary>Puts a character on stage as a living model.</summary>
public static class Puppet2DCreater
{
    public const string PathFormat = "Puppet2D/{0}/{0}";

    /// <summary>Stands in for whoever has no model.</summary>
    const uint SubstituteCharaId = 10000001;
    const uint UnwellVariation = 1;

    /// <summary>Shows even the models of characters whom stories draw as pictures.</summary>
    const string CheckScene = "Puppet2DMotionCheck2";

    public static void SetCharacterModel(uint charaId, SceneNode root, Action<Puppet2DModel>? onSuccess,
        Action<string, string, Vector3>? onTap = null, bool hitAreaUpdate = false, bool forceIdle = true, bool condition = false,
        Action<Dictionary<string, SceneNode>>? onCreatedEffects = null, RenderTextureInfo? textureInfo = null,
            bool attachCameraScale = true) =>
        SetCharacterModel(charaId, root, isIdle: true, onSuccess, onTap, hitAreaUpdate, forceIdle, condition, onCreatedEffects, textureInfo,
            attachCameraScale);

    /// <param name="condition">A character who isn't well looks it.</param>
    public static void SetCharacterModel(uint charaId, SceneNode root, bool isIdle, Action<Puppet2DModel>? onSuccess,
        Action<string, string, Vector3>? onTap = null, bool hitAreaUpdate = false, bool forceIdle = true, bool condition = false,
        Action<Dictionary<string, SceneNode>>? onCreatedEffects = null, RenderTextureInfo? textureInfo = null,
            bool attachCameraScale = true)
    {
        // When not even the substitute has a row, nothing is loaded and onSuccess isn't called.
        if (ChooseRow(charaId, condition) is { } mst)
            SetCharacterModel(mst, root, isIdle, onSuccess, onTap, hitAreaUpdate, forceIdle, onCreatedEffects, textureInfo,
                attachCameraScale);
    }

    /// <param name="root">The model's parent. When it is destroyed before the model has come, nobody is called.</param>
    /// <param name="isIdle">The model knows its idle motion.</param>
    /// <param name="hitAreaUpdate">The hit areas follow every movement.</param>
    /// <param name="forceIdle">The idle motion starts whenever no other one plays.</param>
    public static void SetCharacterModel(Puppet2dCharacterMst mst, SceneNode root, bool isIdle, Action<Puppet2DModel>? onSuccess,
        Action<string, string, Vector3>? onTap = null, bool hitAreaUpdate = false, bool forceIdle = true,
        Action<Dictionary<string, SceneNode>>? onCreatedEffects = null, RenderTextureInfo? textureInfo = null,
            bool attachCameraScale = true) =>
        Load(mst.FileName, root, model =>
        {
            var setter = model.GetComponent<Puppet2DRenderTextureSetter>()!;
            setter.CreateRenderTexture(textureInfo);
            if (attachCameraScale) CameraScale.AttachCameraScale(setter.RenderCamera);
            model.mOnCompleted += () =>
            {
                // Initialize hands the controller to the model, so it is read here and not when
                // the model is placed.
                var controller = (Puppet2DController)model.Controller;
                if (isIdle) controller.SetIdlingMotion(Puppet2DConst.Motion_Idle, 0, Puppet2DConst.Expression_Base);
                controller.SetIsMotionEndIdling(forceIdle);
                controller.SetIsUpdateHitArea(hitAreaUpdate);
                controller.mOnCollide += onTap;
                ListenToTouches(model);
                Dress(model, mst, onSuccess, onCreatedEffects);
            };
        });

    /// <summary>A bare copy of a model's template below a node, on that node's layer.</summary>
    public static void Load(string fileName, SceneNode root, Action<Puppet2DModel> onPlaced) =>
        Loader.Load<SceneNode>(string.Format(PathFormat, fileName), template =>
        {
            // Loading takes time, so the root may be destroyed by now; a missing template also
            // ends here, without a word to the caller.
            if (root == null || template == null) return;
            var node = SceneObject.Instantiate(template, root.Transform);
            node.Transform.LocalPosition = Vector3.Zero;
            node.SetLayerRecursively(root.Layer);
            onPlaced(node.GetComponent<Puppet2DModel>()!);
        });

    static Puppet2dCharacterMst? ChooseRow(uint charaId, bool condition)
    {
        var rows = Puppet2dCharacterMstTable.Instance.DefaultIfNull();
        var row = rows.FirstOrDefault(row => row.CharaId == charaId);
        if (row is null) Log.Warning($"The character {charaId} has no model");
        // The substitute steps in for a character without a row, and for one whom stories show as
        // a texture unless the check scene is open.
        if (row is null || IsPictureInStories(row) && Scene.Current?.Name != CheckScene) charaId = SubstituteCharaId;
        // Searched again, because charaId may now be the substitute's; the condition below is then
        // looked up for that id as well.
        var own = rows.Where(row => row.CharaId == charaId).ToList();
        var isUnwell = condition && MngCharaData.FindAtCharaId(charaId) is { ConditionId: not 0 };
        // With rows for variations 0 and 1, in that order, an unwell character gets 1 and a well
        // one 0. Without a row for variation 1 the unwell one gets the first row too.
        return own.Find(row => isUnwell && row.VariationId == UnwellVariation) ?? own.FirstOrDefault();
    }

    /// <summary>
    /// A character without a row in the story table doesn't count as a picture.
    /// </summary>
    static bool IsPictureInStories(Puppet2dCharacterMst row) =>
        AdvCharacterInfoMstTable.Instance.DefaultIfNull().FirstOrDefault(info => info.Puppet2dId == row.Puppet2dId)
            is { AssetType: ADV_CHARA_ASSET_TYPE.TEXTURE };

    static void ListenToTouches(Puppet2DModel model)
    {
        var angles = model.Node.AddComponent<Puppet2DTouchAngleManager>();
        angles.SetModel(model);
        // Has to precede SetEnableAngleMode, which does nothing without a manager.
        model.Controller.SetAngleManager(angles);
        model.Controller.SetEnableAngleMode(true);
        model.Node.AddComponent<Puppet2DInputManager>();
    }

    /// <summary>A model with effects stays hidden until they are there.</summary>
    static void Dress(Puppet2DModel model, Puppet2dCharacterMst mst, Action<Puppet2DModel>? onSuccess,
        Action<Dictionary<string, SceneNode>>? onCreatedEffects)
    {
        var controller = (Puppet2DController)model.Controller;
        var effects = Puppet2DUtils.EffectsOf(mst.Puppet2dId);
        if (effects.Count == 0)
        {
            Finish();
            return;
        }
        model.SetActive(false);
        // Both lists come from the same rows in the same order, since CreateEffect pairs them by
        // position.
        controller.CreateEffect([.. effects.Select(static row => row.EffectDrawId)], [.. effects.Select(static row => row.FileName)],
            created =>
        {
            // CreateEffect counts a missing template as ended too, so one that isn't found doesn't
            // keep the model hidden.
            model.SetActive(true);
            Finish();
            onCreatedEffects.Call(created);
        });

        void Finish()
        {
            // Parts go on before onSuccess, so the caller gets the model dressed; a PartsId of 0
            // leaves them as they are.
            if (mst.PartsId != 0) Puppet2DUtils.SetPuppet2DParts(controller, mst.Puppet2dId, mst.PartsId);
            onSuccess.Call(model);
        }
    }
}
