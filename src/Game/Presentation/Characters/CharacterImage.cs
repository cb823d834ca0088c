/*
 * Shows a character through a body widget and an optional face widget, each driven by its own
 * MaskedPicture. The setters release what the new view does not use, register the caller through
 * Begin, and start loads that count down to EndWaiting. Copying and releasing end the waiting at
 * once. Those waiting share one delegate, so a caller whose load was replaced is called when the
 * later picture is there.
 */
namespace Velda;

/// <summary>
/// A character at full height: a body with one of two faces, or a single picture. Only what was asked for last appears; whoever
/// waits for an earlier picture hears of that one.
/// </summary>
public class CharacterImage : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/Common/SlayerImage/SlayerImage.blueprint";

    static readonly Color s_gray = Color.Parse("808080");

    [SceneField] PictureWidget mBody = null!;

    /// <summary>None where only single pictures are shown.</summary>
    [SceneField] PictureWidget? mFace;

    Action? m_onShown;

    public enum VIEW_PATTERN
    {
        JUDGMENT = 0,
        SMILE = 1,
    }

    /// <summary>The picture has its face in it.</summary>
    public bool IsSingleView { get; private set; }

    MaskedPicture Body => field ??= new(mBody);
    /// <summary>
    /// Made on first use and kept, so that a new load replaces the pending one of the same widget.
    /// </summary>
    MaskedPicture? Face => mFace == null ? null : field ??= new(mFace);

    public void SetCharaImage(uint charaId, VIEW_PATTERN pattern, Action? onCompleted)
    {
        // Two pictures must arrive, body and face, before anyone is called. LoadFace needs the
        // face widget.
        var arrived = Begin(isSingleView: false, pictures: 2, onCompleted);
        Body.Load((isAlpha, loaded) => TextureLoader.LoadCommonCharaBodyTexture(charaId, isAlpha, loaded), arrived);
        LoadFace(charaId, pattern, arrived);
    }

    public void SetFaceOnlyCharaImage(uint charaId, VIEW_PATTERN pattern, Action? onCompleted)
    {
        Body.Release();
        LoadFace(charaId, pattern, Begin(isSingleView: false, pictures: 1, onCompleted));
    }

    public void SetSelectCharaImage(uint charaId, bool isBadCondition, Action? onCompleted)
    {
        Face?.Release();
        var arrived = Begin(isSingleView: true, pictures: 1, onCompleted);
        Body.Load((isAlpha, loaded) => TextureLoader.LoadCharaTexture(charaId, isAlpha, isBadCondition, loaded), arrived);
    }

    /// <summary>Shows what another picture shows.</summary>
    public void CopyCharaImage(CharacterImage image)
    {
        IsSingleView = image.IsSingleView;
        Body.Copy(image.Body);
        if (image.Face is { } face) Face?.Copy(face);
        else Face?.Release();
        EndWaiting();
    }

    public void SetAlpha(float alpha)
    {
        mBody.Alpha = alpha;
        if (mFace != null) mFace.Alpha = alpha;
    }

    public void AllEnableGrayout(bool flg)
    {
        mBody.Color = flg ? s_gray : Color.White;
        if (mFace != null) mFace.Color = mBody.Color;
    }

    public void SetDepth(int baseDepth)
    {
        mBody.Depth = baseDepth;
        if (mFace != null) mFace.Depth = baseDepth + 1;
    }

    public void ReleaseImage()
    {
        Body.Release();
        Face?.Release();
        EndWaiting();
    }

    public void Release() => ReleaseImage();

    protected override void OnDestroyed()
    {
        // Dropped before the release, which would otherwise call those still waiting on a
        // destroyed component.
        m_onShown = null;
        ReleaseImage();
    }

    Action Begin(bool isSingleView, int pictures, Action? onCompleted)
    {
        IsSingleView = isSingleView;
        // Added, not assigned: a replaced load never finishes its own count, so its caller has to
        // be carried over to this one.
        m_onShown += onCompleted;
        return RoutineUtils.CallOfCountsFromDelegate(pictures, EndWaiting);
    }

    void LoadFace(uint charaId, VIEW_PATTERN pattern, Action onShown) =>
        Face!.Load((isAlpha, loaded) => TextureLoader.LoadCommonCharaFaceTexture(charaId, (int)pattern, isAlpha, loaded), onShown);

    void EndWaiting()
    {
        var waiting = m_onShown;
        // Cleared before the call, so that a callback that asks for another picture registers a
        // fresh wait and is not wiped out.
        m_onShown = null;
        waiting.Call();
    }
}
