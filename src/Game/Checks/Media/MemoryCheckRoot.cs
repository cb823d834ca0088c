/*
 * Measures what byte arrays, materials and textures cost by making them on a button press and
 * holding on to them. Byte arrays are booked at their nominal size; for the other two, Used is
 * read before and after, and the difference is booked. All three end in Keep, which stores the
 * object, adds to the totals and redraws the text. Textures arrive through a callback, so m_Busy
 * blocks the buttons from the start of a load until then.
 */
namespace MemoryCheck;

/// <summary>Fills the memory step by step, keeps it all, and says what each step cost.</summary>
public class MemoryCheckRoot : DeskScene
{
    const int Kilobyte = 1024;

    /// <summary>
    /// Kilobytes for the byte arrays, but a number of pieces for the materials.
    /// </summary>
    static readonly uint[] s_amounts = [10, 100, 1000, 10000, 100000];

    /// <summary>
    /// Holding the references here keeps the collector from freeing what was made, which would
    /// spoil the totals.
    /// </summary>
    readonly List<object?> m_kept = [];
    readonly Dictionary<LOAD_TYPE, Pictures> m_pictures = [];
    [SceneField] Label m_StateInfo = null!, m_MemoryInfo = null!;
    /// <summary>
    /// In kilobytes: Adder is the last step alone, Counter the sum of the steps so far.
    /// </summary>
    long m_VmxMemoryAdder, m_VmxMemoryCounter, m_KilnMemoryAdder, m_KilnMemoryCounter;
    bool m_Busy;

    public enum LOAD_TYPE { AB_CARD, AB_CHARA, AB_STILL, AB_BG }

    /// <summary>A kind of pictures, with the names of those that aren't loaded yet.</summary>
    sealed record Pictures(string Caption, string PathFormat, List<string> Left, UIButtonEvent Button);

    /// <summary>
    /// In bytes. The managed figure is read without forcing a collection, so garbage not yet
    /// collected is counted too.
    /// </summary>
    static (long Vmx, long Kiln) Used => (GC.GetTotalMemory(forceFullCollection: false), Texture.TotalBytes);

    /// <summary>
    /// For 10 this makes 10,240 bytes and books 10 KB without measuring.
    /// </summary>
    public void AddVmxMemory(uint kilobytes) => Keep(new byte[kilobytes * Kilobyte], kilobytes, 0, state: "");

    public void AddKilnMemory_Material(uint count)
    {
        // Made before the first reading, so that the array itself isn't counted with the
        // materials.
        var copies = new Material[count];
        var before = Used;
        for (var i = 0; i < count; i++) copies[i] = new(Material.Normal);
        Keep(copies, before, state: "");
    }

    public void AddKilnMemory(LOAD_TYPE type)
    {
        var kind = m_pictures[type];
        // A second load in between would add its cost to the difference measured for the first.
        if (m_Busy || kind.Left.Count == 0) return;
        SetBusy(true);
        var (name, before) = (kind.Left[RandomUtils.Range(0, kind.Left.Count)], Used);
        // Taken out when the load begins, so a name is picked only once.
        kind.Left.Remove(name);
        UpdateButtonLabel(type);
        m_StateInfo.Text = $"Load Begin: {name}";
        TextureLoader.LoadTexture(kind.PathFormat, name, texture =>
        {
            Keep(texture, before, $"Load End: {name}");
            SetBusy(false);
        }).AddTo(this);
    }

    protected override void SetUp()
    {
        foreach (var size in s_amounts) Buttons.Add($"Add Vmx Memory\n{size}KB", () => AddVmxMemory(size));
        foreach (var count in s_amounts) Buttons.Add($"Add Material\n{count}", () => AddKilnMemory_Material(count));
        Offer(LOAD_TYPE.AB_CARD, "Card", TextureLoader.PATH_CARD, CardMstTable.Instance.Select(static row => row.ImageId));
        Offer(LOAD_TYPE.AB_CHARA, "Chara", TextureLoader.PATH_ADV_CHARACTER,
            Puppet2dCharacterMstTable.Instance.Select(static row => row.FileName).Where(static name => !name.Contains("test")));
        Offer(LOAD_TYPE.AB_STILL, "Still", TextureLoader.PATH_ADV_ONEPICTURE,
            AdvOnePictureInfoMstTable.Instance.Select(static row => row.TextureName));
        Offer(LOAD_TYPE.AB_BG, "Bg", TextureLoader.PATH_ADV_BACKGROUND, AdvBgInfoMstTable.Instance.Select(static row => row.TextureName));
        UpdateInfo();
    }

    void Offer(LOAD_TYPE type, string caption, string pathFormat, IEnumerable<string> names)
    {
        // Distinct matters because rows may share a picture, and AddKilnMemory removes just one
        // entry for a name.
        var present = names.Distinct().Where(name => IsDelivered(string.Format(pathFormat, name)));
        // The button must exist before the entry that holds it, and UpdateButtonLabel needs the
        // entry, so the caption is set last.
        m_pictures[type] = new(caption, pathFormat, [.. present], Buttons.Add("", () => AddKilnMemory(type)));
        UpdateButtonLabel(type);
    }

    void UpdateButtonLabel(LOAD_TYPE type)
    {
        var (caption, _, left, button) = m_pictures[type];
        CheckButtons.SetCaption(button, $"Add Kiln Memory\n{caption} AB ({left.Count})");
        button.SetGrayoutInChildren(left.Count == 0);
    }

    void SetBusy(bool isBusy)
    {
        m_Busy = isBusy;
        foreach (var button in Buttons.Node.GetComponentsInChildren<UIButtonEvent>()) button.SetEnableCollider(!isBusy);
    }

    /// <summary>A collection in between may have freed more than the step took.</summary>
    void Keep(object? made, (long Vmx, long Kiln) before, string state) =>
        Keep(made, Math.Max(0, Used.Vmx - before.Vmx) / Kilobyte, Math.Max(0, Used.Kiln - before.Kiln) / Kilobyte, state);

    /// <summary>
    /// Measured costs come in rounded down to whole kilobytes, so 1,500 bytes count as 1, and a
    /// drop counts as 0; the totals therefore never fall.
    /// </summary>
    void Keep(object? made, long vmx, long kiln, string state)
    {
        m_kept.Add(made);
        (m_VmxMemoryAdder, m_KilnMemoryAdder, m_StateInfo.Text) = (vmx, kiln, state);
        m_VmxMemoryCounter += vmx;
        m_KilnMemoryCounter += kiln;
        UpdateInfo();
    }

    /// <summary>
    /// The format 0,0 groups thousands and writes at least two digits: 1234 gives 1,234 and 5 gives
    /// 05.
    /// </summary>
    void UpdateInfo() => m_MemoryInfo.Text = $"Pooled VmxMemory\nAdd  :{m_VmxMemoryAdder:0,0}KB\nTotal:{m_VmxMemoryCounter:0,0}KB\n\n"
        + $"Pooled KilnMemory\nAdd  :{m_KilnMemoryAdder:0,0}KB\nTotal:{m_KilnMemoryCounter:0,0}KB\n";
}
