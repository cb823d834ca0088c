/*
 * Draws a figure as textured quads, slot by slot from back to front. Bind, on first need, takes
 * the skeleton and makes one SlotLook for each slot, and FindPictures fills in the skin's
 * pictures. Draw collects vertices in the shared list, and Flush hands them to a render item
 * whenever the texture changes and at the end, which also empties the list for the next figure.
 * Draw and OnDisabled report through Tell whether the figure is seen.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Velda.Engine;

/// <summary>Draws the skeleton of the <see cref="SkeletonAnimation"/> on its node with the pictures of a sheet.</summary>
public sealed class SkeletonRenderer : EffectRenderer
{
    const string FlashShader = "Flash", FlashProperty = "_FlashColor";
    const int ClothColumns = 8;

    /// <summary>Shared by all figures: one is drawn at a time.</summary>
    static readonly List<Vertex> s_vertices = [];

    Skeleton? m_skeleton;
    SlotLook[] m_slots = [];
    Material? m_flash;
    Color m_flashColor = Color.White with { A = 0f };
    string m_skin = "default";
    /// <summary>
    /// How many items the last Draw filled; those beyond hold no quads.
    /// </summary>
    int m_usedItems;

    /// <summary>It has come into the view of a camera, or left the last.</summary>
    public event Action<bool>? SeenChanged;

    [SceneField] public SkeletonSheet? Sheet { get; set; }
    [SceneField] public Color Color { get; set; } = Color.White;

    [SceneField]
    public string Skin
    {
        get => m_skin;
        set
        {
            m_skin = value;
            if (m_skeleton != null) FindPictures();
        }
    }

    /// <summary>Covers the figure, by its alpha.</summary>
    public Color FlashColor
    {
        get => m_flashColor;
        set
        {
            m_flashColor = value;
            // Alpha 0 leaves the material as it is, since Flush then passes it over.
            if (value.A > 0f) (m_flash ??= new Material(FlashShader)).SetColor(FlashProperty, value);
        }
    }

    /// <summary>Materials to draw with in place of others, such as a costume in place of the sheet's.</summary>
    public Dictionary<Material, Material> MaterialOverrides { get; } = [];

    /// <summary>What the sheet's pictures are drawn with.</summary>
    public Material SheetMaterial => MaterialOverrides.GetValueOrDefault(Sheet!.Material, Sheet.Material);

    /// <summary>
    /// Draw brings this up to date just while SeenChanged has a listener.
    /// </summary>
    public bool IsSeen { get; private set; }

    Skeleton Skeleton => m_skeleton ?? Bind();

    /// <summary>Shows a sprite, its middle on the bone, in place of a slot's pictures; null brings these back.</summary>
    public void SetSlotSprite(string slot, Sprite? sprite)
    {
        if (Skeleton.Data.FindSlot(slot) is >= 0 and var index) m_slots[index].Sprite = sprite;
    }

    public Sprite? GetSlotSprite(string slot) => Skeleton.Data.FindSlot(slot) is >= 0 and var index ? m_slots[index].Sprite : null;

    public void SetSlotColor(string slot, Color color)
    {
        if (Skeleton.Data.FindSlot(slot) is >= 0 and var index) m_slots[index].Color = color;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Tell(isSeen: false);
    }

    protected override void Draw()
    {
        var skeleton = Skeleton;
        var toWorld = Matrix3x2.CreateScale(skeleton.Data.Scale) * Transform.FlatWorld;
        var (tint, sheetTexture) = (Color * Shade, SheetMaterial.MainTexture);
        var texture = sheetTexture;
        m_usedItems = 0;
        for (var i = 0; i < m_slots.Length; i++)
        {
            ref readonly var look = ref m_slots[i];
            var slot = skeleton.Data.SlotList[i];
            // Null where the sheet lacks the picture; the slot is then skipped, unless a sprite
            // takes its place.
            var part = look.Pictures[skeleton.Pose.Pictures[i]];
            if (part is null && look.Sprite is null) continue;
            var needed = look.Sprite?.Texture ?? sheetTexture;
            // Flushing at each change keeps the order: body, sword and arm, with a sword of
            // another texture, make three items.
            if (!ReferenceEquals(needed, texture)) Flush(texture);
            texture = needed;

            var (bone, color) = (skeleton[slot.Bone] * toWorld, (tint * look.Color).ToBytes());
            if (look.Sprite is { Area.Size: var size }) AddRigid(Rect.FromCorners(-size / 2f, size / 2f), look.Sprite.Uv, bone, color);
            else if (slot.Cloth is { } cloth) AddCloth(part!, cloth, skeleton.SwayOf(i), bone, color);
            else AddRigid(part!.Box, part.Uv, bone, color);
        }
        Flush(texture);
        // Items left from a Draw that needed more would show old quads.
        for (var i = m_usedItems; i < ItemCount; i++) ItemAt(i).SetQuads(0);
        if (SeenChanged != null) Tell(IsInView());
    }

    Skeleton Bind()
    {
        m_skeleton = GetComponent<SkeletonAnimation>()!.Skeleton;
        m_slots = [.. m_skeleton.Data.Slots.Select(static _ => new SlotLook { Color = Color.White })];
        FindPictures();
        return m_skeleton;
    }

    /// <summary>The boxes are measured from the joints from here on.</summary>
    void FindPictures()
    {
        var data = m_skeleton!.Data;
        foreach (var (index, slot) in data.Slots.Index())
            m_slots[index].Pictures = [.. slot.Pictures.Select(name => Sheet!.Find(name, m_skin) is { } part ? OnBone(part, slot) : null)];

        SkeletonSheet.Part OnBone(SkeletonSheet.Part part, Slot slot)
        {
            // The drawing's y runs down, so the bottom is Max.Y. With the origin at (100, 200) and
            // the joint at (0, 60), a box from (90, 120) to (110, 150) becomes (-10, -10) to (10,
            // 20).
            var bottomLeft = data.FromDrawing(new(part.Box.X, part.Box.Max.Y)) - data.Bones[slot.Bone].Joint;
            // A copy, as the sheet's own part may serve other figures.
            return part with { Box = Rect.FromCorners(bottomLeft, bottomLeft + part.Box.Size) };
        }
    }

    static void AddRigid(in Rect box, in Rect uv, in Matrix3x2 bone, uint color)
    {
        // The matrix's rows are the bone's axes in the world; half the box along each leads from
        // the centre to its sides.
        var (right, up) = (new Vector2(bone.M11, bone.M12) * box.Width / 2f, new Vector2(bone.M21, bone.M22) * box.Height / 2f);
        Quad.Write(Grow(4), Vector2.Transform(box.Center, bone), right, up, uv, color);
    }

    static void AddCloth(SkeletonSheet.Part part, in Cloth cloth, in ClothSway sway, in Matrix3x2 bone, uint color)
    {
        var (box, uv) = (part.Box, part.Uv);
        var corners = Grow(ClothColumns * 4);
        for (var edge = 0; edge <= ClothColumns; edge++)
        {
            var share = (float)edge / ClothColumns;
            var (x, u) = (box.X + box.Width * share, uv.X + uv.Width * share);
            // The turn is about the joint, the zero point of the box, so each edge swings from
            // there by its own angle.
            var (sin, cos) = MathF.SinCos(sway.TurnAt(cloth, x));
            var turned = new Matrix3x2(cos, sin, -sin, cos, 0f, 0f) * bone;
            var bottom = new Vertex(Vector2.Transform(new(x, box.Y), turned), new(u, uv.Max.Y), color);
            var top = new Vertex(Vector2.Transform(new(x, box.Max.Y), turned), new(u, uv.Y), color);
            // An inner edge is written twice: edge 1 closes the first quad at 2 and 3 and opens
            // the second at 4 and 5. Edge 0 has nothing to close, edge 8 nothing to open.
            if (edge > 0) (corners[edge * 4 - 2], corners[edge * 4 - 1]) = (top, bottom);
            if (edge < ClothColumns) (corners[edge * 4], corners[edge * 4 + 1]) = (bottom, top);
        }
    }

    static Span<Vertex> Grow(int count)
    {
        // SetCount doesn't clear the new places, so the caller writes them all, and before the
        // next Grow, which may move the list to another array.
        CollectionsMarshal.SetCount(s_vertices, s_vertices.Count + count);
        return CollectionsMarshal.AsSpan(s_vertices)[^count..];
    }

    void Flush(Texture? texture)
    {
        // Empty when the first thing drawn is a sprite whose texture differs from the sheet's.
        if (s_vertices.Count == 0) return;
        var item = ItemAt(m_usedItems++);
        // The plain shader needs no material of the figure's own, so figures and their weapons are drawn together.
        var own = SheetMaterial.Shader == Material.Normal.Shader ? Material.Sheets : SheetMaterial;
        (item.Texture, item.Material) = (texture, m_flashColor.A > 0f ? m_flash : Material ?? own);
        s_vertices.CopyTo(item.SetQuads(s_vertices.Count / 4));
        s_vertices.Clear();
    }

    bool IsInView()
    {
        for (var i = 0; i < Camera.All.Count; i++)
        {
            // The shift binds first: layer 3 asks for bit value 8 of the mask.
            if ((Camera.All[i].Mask & 1u << Node.Layer) == 0) continue;
            var view = Camera.All[i].View.Bounds;
            for (var item = 0; item < m_usedItems; item++)
                if (ItemAt(item).Bounds.Overlaps(view)) return true;
        }
        return false;
    }

    void Tell(bool isSeen)
    {
        if (IsSeen == isSeen) return;
        // Set before the event, so that listeners read the new state.
        IsSeen = isSeen;
        SeenChanged?.Invoke(isSeen);
    }

    struct SlotLook
    {
        public SkeletonSheet.Part?[] Pictures;
        public Sprite? Sprite;
        public Color Color;
    }
}
