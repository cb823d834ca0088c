namespace Velda;

/// <summary>Somebody on the stage of a story: a living model or a picture. Hidden at first.</summary>
/// <param name="node">What is moved and shown.</param>
public sealed class AdvCharacter(SceneNode node, Puppet2DModel? model, AdvOnePictureObject? picture, Vector3 offset)
{
    /// <summary>Sorting orders. Scarves and hair blow to the right, and pass behind whoever stands there.</summary>
    const int Behind = 42, OnTheRight = 43, InFront = 44;
    const float RightBegins = 0.1f;

    public SceneNode Node { get; } = node;
    public Puppet2DModel? Model { get; } = model;
    public AdvOnePictureObject? Picture { get; } = picture;

    public bool IsSeen => Node.ActiveSelf && Alpha > 0f;

    public Vector3 Position
    {
        get => Node.Transform.LocalPosition - offset;
        set
        {
            Node.Transform.LocalPosition = value + offset;
            Sort();
        }
    }

    public bool IsInFront
    {
        get;
        set
        {
            field = value;
            Sort();
        }
    }

    public float Alpha
    {
        get;
        set
        {
            field = value;
            Picture?.SetAlpha(value);
            Model?.SetAlpha(value);
            Model?.Controller.SetEffectAlpha(value);
        }
    } = 1f;

    void Sort()
    {
        var order = IsInFront ? InFront : Position.X > RightBegins ? OnTheRight : Behind;
        if (Model is { } model) model.Renderer.SortingOrder = order;
        else Node.GetComponent<Panel>()!.SortingOrder = order;
    }
}
