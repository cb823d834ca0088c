/*
 * Checks that the drawn figures and their skeletons offer everything that tables and the list of
 * needs ask of them. Run reads each skeleton once into m_rigs, compares its slots with the
 * pictures of the figures, and only then checks the needs, skills and enemies. A skeleton that
 * can't be read is reported and stays out of m_rigs, and the later steps pass over it. The local
 * RigOf leads from an armat id through its figure to such a readable skeleton.
 */
using Velda.Content.Art;
using Velda.Content.Build;
using Velda.Content.Skeletons;
using Velda.Engine;

namespace Velda.Content.Checks;

/// <summary>
/// A fight waits for ever on a motion or an event that a figure lacks: each has what content/figures/needs says, and what tables name.
/// </summary>
sealed class FigureMotions : ContentCheck
{
    /// <summary>
    /// Holds only skeletons that were read without a fault, by name.
    /// </summary>
    readonly Dictionary<string, SkeletonData> m_rigs = [];
    Dictionary<string, FigureDrawing> m_figures = [];

    protected override void Run()
    {
        var files = new FigureFiles(Sources);
        m_figures = ArtTables.All<FigureDrawing>().ToDictionary(figure => figure.Name);
        // Several figures may share a skeleton, so it is read once; all must be read before the
        // pictures are compared.
        foreach (var rig in m_figures.Values.Select(figure => figure.Rig).Distinct()) Read(files, rig);
        foreach (var figure in m_figures.Values) CheckPictures(figure);

        var armats = Tables.RowsOf("Armat").ToDictionary(row => row["armat_id"], row => row["file_name"]);
        foreach (var (place, row) in Tables.PlacedRowsOf("Armat").Where(armat => !m_figures.ContainsKey(armat.Row["file_name"])))
            Faults.Add(place, $"nobody draws the figure \"{row["file_name"]}\"");
        // Made into lists because the loop below goes through them again for each need.
        var (runners, enemies) = (RigsOf("Chara").ToList(), RigsOf("Enemy").ToList());
        // The first word says whom a need concerns; anything but "runner" or "enemy" means both.
        foreach (var need in files.LinesOf("needs"))
            foreach (var rig in need.Words[0] switch { "runner" => runners, "enemy" => enemies, _ => runners.Union(enemies) })
                Check(rig, need);

        // It is enough that one skeleton has the motion; the one that belongs to the skill's user
        // isn't singled out.
        foreach (var (place, skill) in Tables.PlacedRowsOf("ActiveSkill"))
            foreach (var motion in ListOf(skill, "motion_names")
                .Where(motion => !m_rigs.Values.Any(rig => rig.Motions.ContainsKey(motion))))
                Faults.Add(place, $"no figure has the motion \"{motion}\"");
        // An enemy without a readable skeleton is left out here, as that has been reported
        // already.
        foreach (var (place, enemy) in Tables.PlacedRowsOf("Enemy"))
            foreach (var bone in ListOf(enemy, "accompany_effect_slot_name")
                .Where(bone => RigOf(enemy["armat_id"]) is { } rig && m_rigs[rig].FindBone(bone) < 0))
                Faults.Add(place, $"its figure has no bone \"{bone}\"");

        // Gives null if the armat, its figure or its skeleton is missing, so callers may index
        // m_rigs with any other result.
        string? RigOf(string armat) =>
            m_figures.GetValueOrDefault(armats.GetValueOrDefault(armat, ""))?.Rig is { } rig && m_rigs.ContainsKey(rig) ? rig : null;

        IEnumerable<string> RigsOf(string table) =>
            Tables.RowsOf(table).SelectMany(row => ListOf(row, "armat_id")).Select(RigOf).OfType<string>().Distinct();
    }

    /// <summary>
    /// A missing column and an empty one both give an empty list.
    /// </summary>
    static string[] ListOf(IReadOnlyDictionary<string, string> row, string column) =>
        row.GetValueOrDefault(column, "").Split('/', StringSplitOptions.RemoveEmptyEntries);

    void Read(FigureFiles files, string rig)
    {
        // Faults of the file's content and of reading it are collected, so one bad skeleton
        // doesn't hide those of the others.
        try
        {
            m_rigs[rig] = SkeletonReader.Read(files.LinesOf(rig));
        }
        catch (Exception fault) when (fault is SceneFileException or IOException)
        {
            Faults.Add(fault.Message);
        }
    }

    void CheckPictures(FigureDrawing figure)
    {
        if (!m_rigs.TryGetValue(figure.Rig, out var rig)) return;
        var drawn = figure.Parts.Select(part => part.Name).ToList();
        // A slot that isn't optional needs each of its pictures drawn, except the one that stands
        // for an empty slot.
        foreach (var slot in rig.Slots.Where(slot => !slot.IsOptional))
            foreach (var picture in slot.Pictures.Except([.. drawn, Slot.Empty]))
                Faults.Add($"{slot.Place}: {figure.Name} has no picture \"{picture}\"");
        // The other direction: a drawn picture that no slot shows, optional slots included, is a
        // fault as well.
        foreach (var picture in drawn.Except(rig.Slots.SelectMany(slot => slot.Pictures)))
            Faults.Add(figure.Rig, $"no slot shows the picture \"{picture}\" of {figure.Name}");
    }

    void Check(string file, SkeletonLine need)
    {
        var rig = m_rigs[file];
        // The words "runner events attack hit" ask for the event "hit" in the motion "attack". If
        // the skeleton has no such motion, that case doesn't match and the last one reports
        // "attack" itself, the third word. An unknown keyword also ends there and reports the word
        // after it.
        var missing = need.Words[1..] switch
        {
            ["bones", .. var bones] => bones.Where(bone => rig.FindBone(bone) < 0),
            ["slots", .. var slots] => slots.Where(slot => rig.FindSlot(slot) < 0),
            ["motions", .. var motions] => motions.Except(rig.Motions.Keys),
            ["events", var name, .. var events] when rig.Motions.TryGetValue(name, out var motion) =>
                events.Except(motion.Events.Select(e => e.Name)),
            _ => need.Words[2..].Take(1),
        };
        foreach (var name in missing) Faults.Add($"{need.Place}: {file} lacks \"{name}\"");
    }
}
