namespace Velda.DebugCheck;

/// <summary>Fills the memory step by step, keeps it all, and says what each step cost.</summary>
public class MemoryCheckRoot : DeskScene
{
    readonly List<object?> m_kept = [];
    [SceneField] Label m_info = null!;
    long m_VmxMemoryCounter, m_KilnMemoryCounter;
    bool m_Busy;

    static (long Vmx, long Kiln) Used => (GC.GetTotalMemory(forceFullCollection: false), Texture.TotalBytes);

    protected override void SetUp()
    {
        foreach (var size in (int[])[10, 100, 1000, 10000, 100000])
        {
            Buttons.Add($"Add Vmx Memory\n{size}KB", () => Keep(new byte[size * 1024], size, 0));
            Buttons.Add($"Add Material\n{size}", () => AddMaterials(size));
        }
        AddPictures("Card", "card/texture/card/");
        AddPictures("Chara", "adv/texture/character/");
        AddPictures("Still", "adv/texture/onepicture/");
        AddPictures("Bg", "adv/texture/bg/");
        Keep(null, 0, 0);
    }

    void AddMaterials(int count)
    {
        var before = Used;
        Keep(Enumerable.Range(0, count).Select(static _ => new Material(Material.Normal)).ToArray(), before);
    }

    void AddPictures(string kind, string folder)
    {
        var left = TextureViewer.BundlesIn(folder);
        Buttons.Add(() => $"Add Kiln Memory\n{kind} AB ({left.Count})", () =>
        {
            if (m_Busy || left.Count == 0) return;
            var (name, before) = (left[RandomUtils.Range(0, left.Count)], Used);
            left.Remove(name);
            m_Busy = true;
            Log.Info($"Load Begin: {name}");
            TextureViewer.Load(name, this, texture =>
            {
                Keep(texture, before);
                Log.Info($"Load End: {name}");
                m_Busy = false;
            });
        });
    }

    /// <summary>A collection in between may have freed more than the step took.</summary>
    void Keep(object? made, (long Vmx, long Kiln) before) =>
        Keep(made, Math.Max(0, Used.Vmx - before.Vmx) / 1024, Math.Max(0, Used.Kiln - before.Kiln) / 1024);

    void Keep(object? made, long vmx, long kiln)
    {
        m_kept.Add(made);
        m_info.Text = $"Pooled VmxMemory\nAdd  :{vmx:0,0}KB\nTotal:{m_VmxMemoryCounter += vmx:0,0}KB\n\n"
            + $"Pooled KilnMemory\nAdd  :{kiln:0,0}KB\nTotal:{m_KilnMemoryCounter += kiln:0,0}KB\n";
    }
}
