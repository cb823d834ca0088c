/*
 * Turns the XML of an animator into an AnimatorGraph. Read collects parameters and clips first,
 * because the states and conditions of the layers are checked against them, then reads the root as
 * the first layer and the layer elements after it. Names that lead nowhere and malformed keys end
 * the reading with a SceneFileException that carries the place in the file. The small helpers at
 * the end decide what a missing attribute means.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Velda.Engine;

/// <summary>Reads animators as people write them.</summary>
/// <remarks>
/// <code>
/// &lt;animator&gt;
///   &lt;trigger name="Skip"/&gt;  &lt;int name="Count" start="1"/&gt;
///   &lt;clip name="Show" length="0.5"&gt;
///     &lt;track node="Window" field="alpha" keys="0 0, 0.3 1"/&gt;
///     &lt;steps node="Icon" field="SpriteWidget.spriteName" keys="0 star_1, 0.2 star_2"/&gt;
///     &lt;event time="0.3" call="OnShown" value="1"/&gt;
///   &lt;/clip&gt;
///   &lt;state name="Show" clip="Show" tags="CanSkip"&gt;
///     &lt;to state="Wait" after="1"/&gt;
///     &lt;to state="End" when="Skip"/&gt;  &lt;to state="End" when="Count &gt; 2, !IsOpen"/&gt;
///     &lt;StateMachineObservable/&gt;
///   &lt;/state&gt;
///   &lt;state name="Wait"/&gt; &lt;state name="End"/&gt;
///   &lt;any&gt;&lt;to state="Show" when="Again"/&gt;&lt;/any&gt;
/// &lt;/animator&gt;
/// </code>
/// The first state is where it starts. More layers stand in &lt;layer name="…"&gt; elements. Lines
/// between keys are smooth; with line="true" straight.
/// </remarks>
public static class AnimatorXml
{
    /// <summary>
    /// Shared by the states that name no clip; it has no length and changes nothing.
    /// </summary>
    static readonly AnimationClip s_still = new("", 0f, false, [], []);

    public static AnimatorGraph Read(string text, string name, string file)
    {
        var root = SceneXml.Parse(text, file);
        var parameters = root.Elements().Where(e => ParameterKind(e) != null).Select(ReadParameter).ToList();
        // Clip names must differ, as ToDictionary throws on a second one.
        var clips = root.Elements("clip").Select(clip => ReadClip(clip, file)).ToDictionary(clip => clip.Name);
        // States directly below the root form layer 0, which Animator.Play uses by default. States
        // within layer elements are not direct children and so stay out of it.
        var layers = new List<AnimatorLayer> { ReadLayer(root, "Base") };
        layers.AddRange(root.Elements("layer").Select(layer => ReadLayer(layer, Text(layer, "name"))));
        return new AnimatorGraph(name, parameters, layers);

        AnimatorLayer ReadLayer(XElement element, string layerName)
        {
            // Kept in the order written, since the first becomes AnimatorLayer.Start; that is why
            // an empty list is refused.
            var states = element.Elements("state").Select(ReadState).ToList();
            if (states.Count == 0) throw Fault(element, "there are no states");
            var layer = new AnimatorLayer(layerName, states, element.Elements("any").Elements("to").Select(ReadTransition).ToList());
            // Checked once the states are all known, because a transition may lead to one written
            // further down. This covers the transitions in states and in "any", and a target must
            // be in the same layer.
            foreach (var to in element.Elements().Elements("to"))
                if (layer.Find(Text(to, "state")) == null) throw Fault(to, $"there is no state \"{Text(to, "state")}\"");
            return layer;
        }

        AnimatorState ReadState(XElement element)
        {
            var clip = Text(element, "clip");
            // A missing clip attribute is allowed, a wrong name is not. Children whose names begin
            // with an upper-case letter are behaviours, which keeps them apart from "to".
            return new AnimatorState(
                Text(element, "name"),
                clip.Length == 0 ? s_still : clips.GetValueOrDefault(clip) ?? throw Fault(element, $"there is no clip \"{clip}\""),
                Number(element, "speed", 1f),
                Text(element, "tags").Split(' ', StringSplitOptions.RemoveEmptyEntries),
                element.Elements("to").Select(ReadTransition).ToList(),
                element.Elements().Where(child => char.IsUpper(child.Name.LocalName[0]))
                    .Select(child => SceneXml.ReadRecord(child, file)).ToList());
        }

        // Without "after" the time is null and only the conditions count. The conditions between
        // commas must all hold; without "when" there are none, and the transition depends on
        // "after" alone.
        AnimatorTransition ReadTransition(XElement element) => new(
            Text(element, "state"),
            element.Attribute("after") == null ? null : Number(element, "after", 1f),
            Text(element, "when").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
                .Select(condition => ReadCondition(element, condition)).ToArray());

        AnimatorCondition ReadCondition(XElement element, string condition)
        {
            var words = condition.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var isNot = words[0].StartsWith('!');
            // The place in the list is stored instead of the name, because Animator.Lets uses it
            // as an index into its values. The order of the parameters must therefore stay as it
            // is in the graph.
            var parameter = parameters.FindIndex(p => p.Name == words[0].TrimStart('!'));
            if (parameter < 0) throw Fault(element, $"there is no parameter \"{words[0]}\"");
            // Parameters are floats, with 0 for false. "Skip" becomes "not equal to 0" and
            // "!IsOpen" becomes "equal to 0".
            if (words.Length == 1)
                return new AnimatorCondition(parameter, isNot ? AnimatorComparison.Equal : AnimatorComparison.NotEqual, 0f);
            // The three words need spaces between them: "Count > 2" gives Greater and 2, while
            // "Count>2" is a single word and already fails as an unknown parameter.
            if (words.Length != 3) throw Fault(element, $"\"{condition}\" is no condition such as \"Count > 2\"");
            AnimatorComparison comparison = words[1] switch
            {
                "=" or "==" => AnimatorComparison.Equal,
                "!=" => AnimatorComparison.NotEqual,
                ">" => AnimatorComparison.Greater,
                "<" => AnimatorComparison.Less,
                _ => throw Fault(element, $"\"{words[1]}\" compares nothing"),
            };
            return new AnimatorCondition(parameter, comparison, float.Parse(words[2], CultureInfo.InvariantCulture));
        }

        SceneFileException Fault(XElement element, string message) => new(SceneXml.PlaceOf(element, file), message);
    }

    /// <summary>
    /// Null marks elements that are no parameters; Read filters by it, so ReadParameter can rely on
    /// a kind.
    /// </summary>
    static AnimatorParameterKind? ParameterKind(XElement element) => element.Name.LocalName switch
    {
        "int" => AnimatorParameterKind.Int,
        "float" => AnimatorParameterKind.Float,
        "bool" => AnimatorParameterKind.Bool,
        "trigger" => AnimatorParameterKind.Trigger,
        _ => null,
    };

    /// <summary>
    /// "true" is stored as 1; other values are read as numbers, and a missing start is 0.
    /// </summary>
    static AnimatorParameter ReadParameter(XElement element) =>
        new(Text(element, "name"), ParameterKind(element)!.Value, Text(element, "start") == "true" ? 1f : Number(element, "start", 0f));

    static AnimationClip ReadClip(XElement element, string file)
    {
        var tracks = element.Elements("track").Select(track => ReadTrack(track, file))
            .Concat(element.Elements("steps").Select(steps => ReadSteps(steps, file))).ToList();
        // Sorted by time; events at the same time keep the order in which they are written.
        var events = element.Elements("event").Select(e =>
            new AnimationEvent(Number(e, "time", 0f), Text(e, "call"), Text(e, "value"), SceneXml.PlaceOf(e, file)))
                .OrderBy(e => e.Time).ToList();
        // Without a length, the clip lasts until its latest track end or event: steps that end at
        // 0.2 and an event at 0.3 give 0.3. With neither, it is 0.
        var length = Number(element, "length", tracks.Select(LengthOf).Concat(events.Select(e => e.Time)).DefaultIfEmpty().Max());
        return new AnimationClip(Text(element, "name"), length, Text(element, "loop") == "true", tracks, events);
    }

    /// <summary>
    /// A track has either a curve or steps. ReadSteps lets no empty list through, so there is a
    /// last step; its time counts even if an earlier one is greater, so steps belong in order of
    /// time.
    /// </summary>
    static float LengthOf(AnimationTrack track) => track.Curve?.Length ?? track.Steps![^1].Time;

    static AnimationTrack ReadTrack(XElement element, string file)
    {
        var place = SceneXml.PlaceOf(element, file);
        if (!Curve.TryParse(Text(element, "keys"), null, out var curve))
            throw new SceneFileException(place, "keys are written \"time value, time value\"");
        // Rebuilt from times and values alone, with straight lines between them.
        if (Text(element, "line") == "true") curve = Curve.Linear(curve.Keys.Select(key => (key.Time, key.Value)).ToArray());
        return new AnimationTrack(Text(element, "node"), Text(element, "field"), curve, null, place);
    }

    static AnimationTrack ReadSteps(XElement element, string file)
    {
        var place = SceneXml.PlaceOf(element, file);
        var steps = new List<(float, string, Sprite?)>();
        // Empty entries are not removed, so missing keys or a trailing comma reach the check below
        // and are reported.
        foreach (var key in Text(element, "keys").Split(',', StringSplitOptions.TrimEntries))
        {
            // Only the first space divides: "0.2 star_2" gives 0.2 and "star_2", and a value may
            // hold further spaces but no comma.
            var cut = key.IndexOf(' ');
            if (cut < 0 || !float.TryParse(key[..cut], CultureInfo.InvariantCulture, out var time))
                throw new SceneFileException(place, "keys are written \"time value, time value\"");
            var value = key[(cut + 1)..];
            // Found at once: the bundle may be closed before the step first plays.
            steps.Add((time, value, Assets.Find<Sprite>(value)));
        }
        return new AnimationTrack(Text(element, "node"), Text(element, "field"), null, steps, place);
    }

    /// <summary>
    /// Missing and empty attributes look the same to the callers.
    /// </summary>
    static string Text(XElement element, string attribute) => element.Attribute(attribute)?.Value ?? "";

    /// <summary>
    /// The default is for a missing attribute only; one that is there must hold a number, with a
    /// point for decimals whatever the system's language.
    /// </summary>
    static float Number(XElement element, string attribute, float missing) =>
        element.Attribute(attribute) is { } value ? float.Parse(value.Value, CultureInfo.InvariantCulture) : missing;
}
