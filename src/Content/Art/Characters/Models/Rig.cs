/*
 * Reads the rig's XML into a list of parameters and a lookup from a parameter's id to its warps. A
 * Warp parses its attributes once and then answers two questions: whether it moves a given cutout,
 * and by how much it shifts a point. Shift returns a displacement and not a position, so a caller
 * can add up several warps for one point.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Velda.Content.Art.Drawing;
using Velda.Engine;

namespace Velda.Content.Art.Characters;

/// <summary>The parameters of all models, and how each of them warps the layers. content/models/rig.xml tells how it is written.</summary>
sealed class Rig
{
    public Rig(string text)
    {
        XElement[] parameters = [.. XDocument.Parse(text).Root!.Elements("parameter")];
        // A missing range means 0 to 1, and a missing default means 0.
        Parameters = [.. parameters.Select(p => new PuppetParameter((string)p.Attribute("id")!,
            Pair(p, "range")?.X ?? 0, Pair(p, "range")?.Y ?? 1, (float?)p.Attribute("default") ?? 0))];
        // A lookup gives an empty sequence for an id without warps, so callers needn't check
        // first.
        Warps = parameters.SelectMany(p => p.Elements("warp"), (p, warp) => ((string)p.Attribute("id")!, Warp: new Warp(warp)))
            .ToLookup(entry => entry.Item1, entry => entry.Warp);
    }

    public PuppetParameter[] Parameters { get; }
    public ILookup<string, Warp> Warps { get; }

    public int IndexOf(string parameter) => Array.FindIndex(Parameters, p => p.Id == parameter) is var index and >= 0
        ? index
        : throw new FormatException($"the rig has no parameter {parameter}");

    /// <summary>
    /// Null when the attribute is missing. Fewer than two numbers make the Vector2 constructor
    /// throw.
    /// </summary>
    static Vector2? Pair(XElement element, string name) =>
        element.Attribute(name)?.Value.Split(' ').Select(number =>
            float.Parse(number, CultureInfo.InvariantCulture)).ToArray() is { } numbers
            ? new Vector2(numbers)
            : null;

    /// <summary>A movement about a landmark, and where it is felt.</summary>
    public sealed class Warp(XElement xml)
    {
        const float JointLength = 36;

        readonly string[] _on = xml.Attribute("on")!.Value.Split(' ');
        readonly string _about = (string?)xml.Attribute("about") ?? "neck";
        readonly Vector2 _move = Pair(xml, "move") ?? default, _grow = Pair(xml, "grow") ?? default;
        readonly float _turn = float.DegreesToRadians((float?)xml.Attribute("turn") ?? 0);
        readonly Vector2? _dome = Pair(xml, "dome"), _down = Pair(xml, "down"), _away = Pair(xml, "away");
        readonly string[]? _between = xml.Attribute("between")?.Value.Split(' ');

        /// <summary>
        /// One shared tag is enough.
        /// </summary>
        public bool Moves(Cutout cutout) => _on.Intersect(cutout.Tags.Split(' ')).Any();

        /// <param name="amount">1 at the parameter's upper end, -1 at its lower one.</param>
        public Vector2 Shift(Vector2 point, float amount, Dictionary<string, Vector2> landmarks)
        {
            Vector2 p = point - landmarks[_about];
            // The dome is an ellipse about the landmark: full strength at its centre, .75 halfway
            // out, and 0 from the edge on.
            if (_dome is { } dome) amount *= Math.Max(0, 1 - (p / dome).LengthSquared());
            if (_down is { } down) amount *= Profile.Ease((p.Y - down.X) / (down.Y - down.X));
            if (_away is { } away) amount *= Profile.Ease((p.Length() - away.X) / (away.Y - away.X));
            // The share is .5 at the landmark and reaches 1 after 18 units towards the moved side,
            // 0 after 18 towards the still one, so a joint bends over 36 units instead of
            // breaking.
            if (_between is [var still, var moved])
                amount *= Profile.Ease(.5f + Vector2.Dot(p, Vector2.Normalize(Towards(moved) - Towards(still))) / JointLength);
            // The amount scales the angle itself, so weakly felt points turn less about the
            // landmark, and a negative amount turns them the other way.
            return Vector2.Transform(p, Matrix3x2.CreateRotation(_turn * amount)) - p + (_move + p * _grow) * amount;

            Vector2 Towards(string landmark) => Vector2.Normalize(landmarks[landmark] - landmarks[_about]);
        }
    }
}
