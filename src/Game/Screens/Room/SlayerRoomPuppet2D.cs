/*
 * Owns the one model of the slayer in the room, from loading to destruction. Load makes it
 * transparent and inactive, Show places it and fades it in, and Hide fades it out and either keeps
 * it for reuse or destroys it. Each of these calls its callback even when there is nothing to do,
 * because the room's transitions wait for it. Motions and lip sync go to the model's controller
 * and do nothing while no model exists.
 */
namespace Velda;

/// <summary>The slayer in the room: a living model that fades in at one of two places.</summary>
public class SlayerRoomPuppet2D : SceneComponent
{
    public enum POS
    {
        Left = 0,
        Center = 1,
    }

    const int SortingOrder = 3;

    [SceneField] float mDuration = 0.3f;
    [SceneField] Vector3 mLeftPos;
    [SceneField] Vector3 mCenterPos;
    [SceneField] AdjustSlayerPosSetting mAdjustPosSetting = null!;
    [SceneField] float mRenderCameraOrthoSize = 1.87f;

    Puppet2DModel? mPuppet2DModel;
    uint mCharaId;

    /// <summary>As it was read last: a slayer doesn't change looks in the middle of a visit.</summary>
    public bool IsUnwell { get; private set; }

    public IPuppet2DController? Controller => mPuppet2DModel != null ? mPuppet2DModel.Controller : null;

    /// <summary>How far this slayer stands from where the others do, in the world.</summary>
    public Vector3 WorldOffset => Transform.ToWorldVector(Offset);

    Vector3 Offset => mAdjustPosSetting.CharaAdjustOffset(mCharaId, AdjustSlayerPosSetting.TYPE.Puppet2D);

    /// <summary>The model comes unseen.</summary>
    public void Load(uint charaId, bool isUpdateCondition, Action onComp)
    {
        // The same slayer's model is kept as it is, with the condition it was made with.
        if (mPuppet2DModel != null && mCharaId == charaId)
        {
            onComp();
            return;
        }
        Release();
        // Must come before mCharaId is overwritten, as it compares the old slayer with the new. A
        // slayer that isn't found gives null, which is not above 0, and so counts as well.
        if (isUpdateCondition || mCharaId != charaId) IsUnwell = MngCharaData.FindAtCharaId(charaId)?.GetConditionRecoveryTime() > 0;
        mCharaId = charaId;
        Puppet2DCreater.SetCharacterModel(charaId, Node, model =>
        {
            mPuppet2DModel = model;
            model.Renderer.SortingOrder = SortingOrder;
            model.GetComponent<Puppet2DRenderTextureSetter>()!.RenderCamera.Size = mRenderCameraOrthoSize;
            model.SetAlpha(0f);
            // Show takes a running model for one that is already standing there, so a fresh one
            // has to be inactive.
            model.SetActive(false);
            onComp();
        }, condition: IsUnwell, attachCameraScale: false);
    }

    public void Show(POS pos, Action onComp)
    {
        // A model in view keeps its place: to move it from the centre to the left, it has to be
        // hidden first.
        if (mPuppet2DModel == null || mPuppet2DModel.IsRunning)
        {
            onComp();
            return;
        }
        mPuppet2DModel.Transform.LocalPosition = (pos == POS.Left ? mLeftPos : mCenterPos) + Offset;
        mPuppet2DModel.SetActive(true);
        Fade(1f, onComp);
    }

    public void Hide(bool isDestroy, Action? onComp)
    {
        // A model that is already hidden skips the fade but can still be destroyed.
        if (mPuppet2DModel == null || !mPuppet2DModel.IsRunning)
        {
            OnCompHide();
            return;
        }
        mPuppet2DModel.Controller.SetExpression(Puppet2DConst.Expression_Base);
        Fade(0f, OnCompHide);

        // Both ways out end here, so the callback comes after the model is gone or inactive.
        void OnCompHide()
        {
            if (isDestroy) Release();
            else if (mPuppet2DModel != null) mPuppet2DModel.SetActive(false);
            onComp.Call();
        }
    }

    /// <summary>What is empty stays as it is.</summary>
    public void PlayMotion(string motionName, string expressionName)
    {
        if (motionName != "") Controller?.StartMotion(motionName, 0, Puppet2DUtils.INTERRUPT_MOTION_PRIORITY);
        if (expressionName != "") Controller?.SetExpression(expressionName);
    }

    public void LipSync(string voiceName)
    {
        StopLipSync();
        Controller?.StartLipSyncVoice(voiceName);
    }

    public void StopLipSync() => Controller?.CancelLipSync();

    /// <summary>
    /// The caller has to make sure that a model exists.
    /// </summary>
    void Fade(float alpha, Action onComp)
    {
        var tween = AlphaTween.Begin(mPuppet2DModel!.Node, mDuration, alpha);
        tween.Finished.Set(onComp);
    }

    /// <summary>
    /// Leaves mCharaId and IsUnwell alone, so a later Load of the same slayer can build the model
    /// again in the same condition.
    /// </summary>
    void Release()
    {
        if (mPuppet2DModel == null) return;

        Destroy(mPuppet2DModel.Node);
        mPuppet2DModel = null;
        Global.ResourcesUnload(immediately: false, null);
    }
}
