using System.Text.Json.Nodes;

namespace Velda.Engine;

/// <summary>Groups of parts of which at most one shows: the first whose parameter, named like the part, is on.</summary>
public sealed class PuppetPose
{
    const float FadeSeconds = 0.2f;

    readonly string[][] m_groups;
    (int Part, int Parameter)[][]? m_bound;

    PuppetPose(string[][] groups) => m_groups = groups;

    public static PuppetPose Parse(string json) =>
        new([.. JsonNode.Parse(json)!.AsArray().Select(static group => group!.AsArray().GetValues<string>().ToArray())]);

    public void Update(PuppetModel model, float seconds)
    {
        // At the first time there is nothing to fade from.
        var step = m_bound is null ? 1 : seconds / FadeSeconds;
        foreach (var group in m_bound ??= Bind(model))
        {
            var isTaken = false;
            foreach (var (part, parameter) in group)
            {
                var shows = !isTaken && parameter >= 0 && model.Values[parameter] >= 0.5f;
                isTaken |= shows;
                if (part >= 0) model.Opacities[part] = Math.Clamp(model.Opacities[part] + (shows ? step : -step), 0, 1);
            }
        }
    }

    (int, int)[][] Bind(PuppetModel model) =>
        [.. m_groups.Select(group => group.Select(id => (model.FindPart(id), model.FindParameter(id))).ToArray())];
}
