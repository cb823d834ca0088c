/*
 * Samples the frame rate and memory in each update, sums up the frame rates about once a second,
 * and writes one of two pages in the late update. OnUpdate fills the fields from which WritePage
 * builds its text, and a tap on mButton moves mPageIndex on. The mShow flags only choose what is
 * written; sampling goes on without them.
 */
using System.Text;

namespace Velda.DebugMenu;

/// <summary>A text over the screen with two pages, frame rates and memory; a tap turns them.</summary>
public class StatusDrawer : SceneComponent
{
    const float SIZE_MB = 1048576f;
    const float INTERVAL = 1f;

    [SceneField] public bool mShow = true;
    public bool mShowFps = true, mShowAllocInfo = true, mShowGCInfo = true, mShowSystemInfo = true;

    readonly float[] mFrameCountList = new float[256];
    readonly StringBuilder text = new();
    [SceneField] Label mDrawer = null!;
    [SceneField] UIButtonEvent mButton = null!;
    double mOldTime;
    int mListPointer;
    float mAverageFrameRate, mMinFrameRate;
    long mUsedVmxMemNow, mUsedVmxMemMax, mUsedKilnMemNow, mUsedKilnMemMax;
    ViewType mPageIndex;

    enum ViewType
    {
        VIEW_FPS = 0,
        VIEW_MEMORY = 1,
        /// <summary>
        /// The number of pages, not a page, so new ones go before it. ChangeViewType takes the
        /// remainder by it, and page 1 leads back to 0.
        /// </summary>
        SIZE_OF_ENUM = 2,
    }

    static float FrameRate => Clock.Delta > 0f ? 1f / Clock.Delta : 0f;

    protected override void OnStart()
    {
        mOldTime = Clock.RealNow;
        mButton.OnClick(ChangeViewType);
    }

    void ChangeViewType() => mPageIndex = (ViewType)(((int)mPageIndex + 1) % (int)ViewType.SIZE_OF_ENUM);

    protected override void OnUpdate()
    {
        // Once the 256 places are full, further frames are left out until the interval ends and
        // the pointer returns to 0.
        if (mListPointer < mFrameCountList.Length) mFrameCountList[mListPointer++] = FrameRate;
        mUsedVmxMemMax = Math.Max(mUsedVmxMemMax, mUsedVmxMemNow = GC.GetTotalMemory(forceFullCollection: false));
        mUsedKilnMemMax = Math.Max(mUsedKilnMemMax, mUsedKilnMemNow = Texture.TotalBytes);
        if (Clock.RealNow - mOldTime < INTERVAL) return;
        // Frames without a delta were stored as 0 and would become the minimum, so they are
        // dropped. DefaultIfEmpty then puts in a 0, since Average and Min throw on an empty
        // sequence.
        var rates = mFrameCountList.Take(mListPointer).Where(static rate => rate > 0.001f).DefaultIfEmpty().ToList();
        (mAverageFrameRate, mMinFrameRate) = (Math.Min(rates.Average(), 999f), Math.Min(rates.Min(), 999f));
        (mListPointer, mOldTime) = (0, Clock.RealNow);
    }

    protected override void OnLateUpdate() => mDrawer.Text = mShow ? WritePage() : "";

    string WritePage()
    {
        text.Clear();
        // With mShowFps off, the first page keeps only its closing line, 1/2:VIEW_FPS.
        if (mPageIndex == ViewType.VIEW_MEMORY) WriteMemory();
        else if (mShowFps)
            text.Append($"FPS(dlt) : {FrameRate:0.00}\nFPS(ave) : {mAverageFrameRate:0.00}\nFPS(min) : {mMinFrameRate:0.00}\n");
        return text.Append($"\n{(int)mPageIndex + 1}/{(int)ViewType.SIZE_OF_ENUM}:{mPageIndex}").ToString();
    }

    void WriteMemory()
    {
        if (mShowGCInfo) text.Append($"GC : {GC.CollectionCount(0)}\n");
        if (mShowAllocInfo)
        {
            text.Append($"VmxMemNow : {mUsedVmxMemNow / SIZE_MB:0.00}MB\nVmxMemMax : {mUsedVmxMemMax / SIZE_MB:0.00}MB\n");
            text.Append($"KilnMemNow : {mUsedKilnMemNow / SIZE_MB:0.00}MB\nKilnMemMax : {mUsedKilnMemMax / SIZE_MB:0.00}MB\n");
        }
        if (mShowSystemInfo) text.Append($"AB Count  : {AssetBundleManager.LoadedCount}\n");
    }
}
