using Velda.Race;

namespace Velda.DebugCheck;

/// <summary>A camera that zooms and shakes. The white square grows with the zoom; the other two keep their size on the screen.</summary>
public class ZoomCheck : DeskScene
{
    const float Near = 2.5f, Far = 5f;

    [SceneField] Camera m_camera = null!;
    [SceneField] Shaker m_shaker = null!;

    protected override void SetUp()
    {
        Buttons.Add("Zoom", () => m_camera.Size = m_camera.Size == Far ? Near : Far);
        foreach (var type in Enum.GetValues<Shaker.Type>())
            Buttons.Add($"{type}", () => m_shaker.Init(type, time: 1f, power: 0.5f, cycle: 5f, () => Log.Info($"{type} 終了")));
    }

    /// <summary>The shaker adds to a place that somebody else sets in every frame.</summary>
    protected override void DoUpdate() => m_shaker.Transform.LocalPosition = Vector3.Zero;
}
