namespace Velda;

/// <summary>Draws a widget from a colour texture and a mask. Both appear together, and only the pair that was asked for last.</summary>
sealed class MaskedPicture(PictureWidget widget)
{
    const string ShaderName = "Unlit/Transparent Masked", Mask = "_Mask";

    /// <summary>This picture's own, so that its textures show nowhere else.</summary>
    readonly Material m_material = widget.Material is { } given ? new Material(given) : new Material(ShaderName);
    readonly SerialDisposable m_loads = new();

    public delegate IDisposable Source(bool isAlpha, Action<Texture?> onLoaded);

    public bool IsImage => widget.Texture != null;

    /// <param name="onShown">Not called when another pair is asked for, or none, before this one is there.</param>
    public void Load(Source source, Action onShown)
    {
        Texture? colour = null, mask = null;
        var loads = new CompositeDisposable();
        m_loads.Disposable = loads;
        var arrived = RoutineUtils.CallOfCountsFromDelegate(2, () =>
        {
            Show(colour, mask);
            onShown();
        });
        loads.Add(source(isAlpha: false, texture =>
        {
            colour = texture;
            arrived();
        }));
        loads.Add(source(isAlpha: true, texture =>
        {
            mask = texture;
            arrived();
        }));
    }

    public void Copy(MaskedPicture other)
    {
        m_loads.Disposable = null;
        Show(other.Colour, other.m_material.GetTexture(Mask));
    }

    public void Release()
    {
        m_loads.Disposable = null;
        Show(null, null);
    }

    Texture? Colour => widget.Texture;

    void Show(Texture? colour, Texture? mask)
    {
        m_material.SetTexture(Mask, mask);
        widget.Material = m_material;
        widget.SetTexture(colour);
    }
}
