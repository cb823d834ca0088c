using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// How a part of a page looks. It is for the class of its name, else for the tag: "body", "h1", "th", "hr", "a".
/// What it leaves open comes from the part around.
/// </summary>
public sealed class PageLook
{
    [SceneField] public string Name { get; set; } = "";

    [SceneField] public float FontSize { get; set; }
    [SceneField] public Color TextColor { get; set; }
    [SceneField] public bool IsBold { get; set; }
    [SceneField] public LabelAlignment Alignment { get; set; }

    /// <summary>Stands behind the part.</summary>
    [SceneField] public Sprite? Ground { get; set; }
    [SceneField] public Color GroundColor { get; set; } = Color.White;

    /// <summary>From the edges of the ground to what stands on it.</summary>
    [SceneField] public Vector2 Padding { get; set; }

    /// <summary>0 takes all the room there is; a narrower part stands in the middle.</summary>
    [SceneField] public float Width { get; set; }

    /// <summary>The free room above; below 0 the usual one.</summary>
    [SceneField] public float Gap { get; set; } = -1f;
}
