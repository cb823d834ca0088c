namespace Velda;

/// <summary>Has a model drawn for the camera on its node, which sees nothing else.</summary>
public class Puppet2DRenderTextureCamera : SceneComponent
{
    static readonly DrawList s_nothing = new();

    [SceneField] Puppet2DModel mModel = null!;
    Camera m_Camera = null!;

    protected override void OnWake()
    {
        m_Camera = GetComponent<Camera>()!;
        m_Camera.BeforeRender += Pose;
        m_Camera.AfterRender += Show;
    }

    /// <summary>The node's scale counts once, for the finished picture: before its camera the model always has its own size.</summary>
    void Pose()
    {
        var view = m_Camera.View;
        mModel.ToStage = Matrix3x2.CreateTranslation(-Transform.LocalPosition.AsVector2())
            * Matrix3x2.CreateRotation(view.Turn) * Matrix3x2.CreateTranslation(view.Position);
        var picture = mModel.Renderer.Alpha > 0f ? (mModel.Controller as Puppet2DController)?.Picture : null;
        m_Camera.Subject = picture ?? s_nothing;
        if (picture is not null) mModel.PostRender();
    }

    /// <summary>Most of the texture is empty, and blending it costs as much as blending the figure.</summary>
    void Show()
    {
        var items = m_Camera.Subject.Items;
        Rect? drawn = null;
        for (var i = 0; i < items.Count; i++)
            if (items[i] is { IsVisible: true, VertexCount: > 0 } item) drawn = drawn?.Union(item.Bounds) ?? item.Bounds;
        mModel.Renderer.Filled = drawn is { } area ? InTexture(area) : default;
        mModel.Renderer.Refresh();
    }

    Rect InTexture(Rect world)
    {
        var (seen, viewport) = (world.Transform(m_Camera.View.FromWorld), m_Camera.Viewport);
        var (min, size) = (viewport.Min + (seen.Min + Vector2.One) / 2f * viewport.Size, seen.Size / 2f * viewport.Size);
        return new Rect(min.X, 1f - min.Y - size.Y, size.X, size.Y).Intersect(new(0f, 0f, 1f, 1f));
    }
}
