namespace Workshop;

/// <summary>However many materials there are, they stand evenly in a ring, and swing from there onto the anvil. A clip says when.</summary>
public class MaterialRing : SceneComponent
{
    /// <summary>A material, and two afterimages that follow it.</summary>
    public class MaterialIcon
    {
        [SceneField] public RewardIcon[] Icons { get; private set; } = [];
    }

    /// <summary>By which share of a motion one material follows the other, and an afterimage its material.</summary>
    const float Stagger = 0.1f, Trail = 0.06f;

    const float LandedScale = 0.35f, Swing = 1.5f;

    [SceneField] MaterialIcon[] m_MaterialIconList = [];
    [SceneField] float m_Radius;
    [SceneField] Vector3 m_Target;

    /// <summary>From 0, when none shows, to 1, when all do.</summary>
    [SceneField] public float Appearance { get; set; }

    /// <summary>From 0, when all stand in the ring, to 1, when all have landed.</summary>
    [SceneField] public float Flight { get; set; }

    public int Count { get; private set; }

    public void Setup(IEnumerable<(REWARD_TYPE Type, uint Id)> materials, Action onLoaded)
    {
        var filled = m_MaterialIconList.Zip(materials).ToList();
        Count = filled.Count;
        foreach (var (i, slot) in m_MaterialIconList.Index())
            foreach (var icon in slot.Icons) icon.SetActive(i < Count);
        MultiTask.Play(filled.SelectMany(static pair => pair.First.Icons.SelectTask(
            icon => ended => icon.SetIcon(pair.Second.Type, pair.Second.Id, 0, null, null, ended))), onLoaded);
    }

    protected override void OnLateUpdate()
    {
        for (var slot = 0; slot < Count; slot++)
        {
            var icons = m_MaterialIconList[slot].Icons;
            for (var image = 0; image < icons.Length; image++) Place(icons[image].Transform, slot, image);
        }
    }

    void Place(Transform icon, int slot, int image)
    {
        var angle = MathF.Tau * (slot + (Count % 2 == 0 ? 0.5f : 0f)) / Count;
        var flown = ShareOf(Flight, slot * Stagger + image * Trail);
        icon.LocalPosition = Util.BezierCurve(OnRing(angle), OnRing(angle + 0.7f) * Swing, m_Target, flown * flown);
        var grown = ShareOf(Appearance, slot * Stagger);
        var pop = grown + 0.5f * MathF.Sin(grown * MathF.PI);
        var isHidden = flown >= 1f || image > 0 && flown <= 0f;
        icon.LocalScale = new Vector3(isHidden ? 0f : pop * float.Lerp(1.1f, LandedScale, flown * flown));
    }

    Vector3 OnRing(float angle) => new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0f) * m_Radius;

    float ShareOf(float whole, float delay) => Math.Clamp(whole * (1f + (Count - 1) * Stagger + 2 * Trail) - delay, 0f, 1f);
}
