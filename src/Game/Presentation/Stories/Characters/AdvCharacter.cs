namespace Velda;

/// <summary>Somebody on the stage of a story: a living model or a picture. Hidden at first.</summary>
/// <param name="node">What is moved and shown.</param>
public sealed class AdvCharacter(SceneNode node, Puppet2DModel? model, AdvOnePictureObject? picture, Vector3 offset)
{
    public SceneNode Node { get; } = node;
    public Puppet2DModel? Model { get; } = model;
    public AdvOnePictureObject? Picture { get; } = picture;

    public bool IsSeen => Node.ActiveSelf && Alpha > 0f;

    public Vector3 Position
    {
        get => Node.Transform.LocalPosition - offset;
        set => Node.Transform.LocalPosition = value + offset;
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

    public void SetSortingOrder(int order)
    {
        if (Model is { } model) model.Renderer.SortingOrder = order;
        else Node.GetComponent<Panel>()!.SortingOrder = order;
    }
}
