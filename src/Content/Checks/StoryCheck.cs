/*
 * Checks story scripts line by line against the tables, assets and enums that their fields refer
 * to. Run first fills m_names with the names allowed for each kind of field, then asks FaultOf
 * about each line and, for scripts of the Story vocabulary, has StageRules follow what happens on
 * stage. FaultOf pairs the values of a line with the fields of its command and sends each value to
 * the test for its kind. A line gets one fault at most, reported with its file and number.
 */
using System.Globalization;
using System.Xml.Linq;
using Velda.Content.Art.Characters;
using Velda.Content.Build;
using Velda.Content.Stories;
using Velda.Engine;

namespace Velda.Content.Checks;

/// <summary>Every line of every script names what is there and fits the window.</summary>
sealed class StoryCheck : ContentCheck
{
    const string Settings = "bundles/scenes/advmain";

    /// <summary>
    /// Keys are kinds without the Optional flag. Run must fill it before the first call of FaultOf.
    /// </summary>
    Dictionary<Field, HashSet<string>> m_names = [];

    protected override void Run()
    {
        m_names = FindNames();
        var models = Tables.RowsOf("AdvCharacterInfo").Where(row => row["asset_type"] == "PUPPET2D")
            .Select(row => row["chara_name"]).ToHashSet();
        foreach (var script in StorySources.Read(Sources))
        {
            // Each script starts with a fresh stage, so nothing that one leaves standing carries
            // over into the next.
            var stage = script.Vocabulary == Vocabulary.Story ? new StageRules(models.Contains) : null;
            foreach (var line in script.Lines)
            {
                // Called before the fields are checked, so that the stage also follows lines whose
                // own fault is the one reported.
                var ofStage = stage?.Follow(line);
                // After one fault the stage is no longer the one that the writer has in mind.
                if (ofStage != null) stage = null;
                // A fault in the fields wins over one of the stage, which is then not reported,
                // though it still ends the watch over the stage.
                if ((FaultOf(line, script.Vocabulary) ?? ofStage) is { } fault) Faults.Add($"{script.File}:{line.Number}", fault);
            }
        }
    }

    /// <summary>
    /// The names of the classes double as the names of XML elements: renaming CharacterPositionInfo
    /// or ColorInfo changes what is searched for in the assets.
    /// </summary>
    Dictionary<Field, HashSet<string>> FindNames() => new()
    {
        [Field.Character] = Column("AdvCharacterInfo", "chara_name"),
        [Field.Speaker] = Column("AdvCharacterInfo", "chara_name"),
        [Field.Position] = Named($"{Settings}/Characters.asset", nameof(CharacterPositionInfo)),
        [Field.Gesture] = [.. FilesIn("models/motions")],
        [Field.Face] = [.. CharacterArt.ExpressionNames],
        [Field.Breath] = [.. Enum.GetNames<Puppet2DBreathCurve.BreathType>()],
        [Field.Parts] = Column("Puppet2dCharacterPartsSettings", "parts_id"),
        [Field.Layout] = [AdvCameraController.ONE_PERSON_ID, AdvCameraController.TWO_PERSONS_ID,
            AdvCameraController.ZOOM_IN_ID, AdvCameraController.ZOOM_OUT_ID],
        [Field.Background] = Column("AdvBgInfo", "bg_name"),
        [Field.Still] = Column("AdvOnePictureInfo", "one_picture_name"),
        [Field.Effect] = Column("AdvEffectInfo", "effect_name"),
        [Field.Colour] = Named($"{Settings}/Stage.asset", nameof(ColorInfo)),
        [Field.Country] = Column("AdvCountryName", "country_id"),
        [Field.Vibration] = Column("AdvVibrationInfo", "vibration_name"),
        [Field.Music] = [.. Enum.GetNames<SoundDataKey>().Concat(Enum.GetNames<LocalSoundDataKey>()).Where(key => key.StartsWith("BGM"))],
        [Field.CueName] = [.. Column("SoundData", "cue_name"), .. Column("LocalSoundData", "cue_name")],
        [Field.Film] = [.. FilesIn("movies").Select(film => film + ".usm")],
        [Field.Card] = Column("Card", "card_id"),
        [Field.Guide] = Column("NaviTexture", "navi_texture_key"),
    };

    string? FaultOf(ScriptLine line, Vocabulary vocabulary)
    {
        if (vocabulary.FieldsOf(line.Command) is not { } fields)
            return $"\"{line.Command}\" is no command, and no shorthand with so many words";
        // Fields[0] is the command itself, so a command of 3 fields allows a length of 4.
        if (line.Fields.Length > fields.Length + 1) return $"{line.Command} takes {fields.Length} fields";
        // Zip ends with the shorter side, so fields left off at the end of a line aren't looked
        // at. The query is lazy and stops at the first fault.
        return fields.Zip(line.Fields[1..], (field, value) => FaultOf(field, value, line)).FirstOrDefault(fault => fault != null);
    }

    string? FaultOf(Field field, string value, ScriptLine line)
    {
        // Optional is a flag on top of the kind. If taking it off changes nothing, the field is
        // required, and the null word is refused below.
        var kind = field & ~Field.Optional;
        if (value == CommandUtils.Null) return kind == field ? $"{line.Command} lacks its {kind}" : null;
        if (value == "" || value.Contains(CommandUtils.Separator))
            return $"a field may neither be empty nor hold \"{CommandUtils.Separator}\"";
        // Rows have faults of their own to tell, so they leave before the plain yes or no of the
        // switch.
        if (kind == Field.Rows) return FaultOfRows(value);
        // A pair is two numbers, as in "[0.5,1]", or a sprite, where "[sheet,icon]" is looked up
        // as "sheet:icon". A state depends on the effect in the first field of the same line.
        // Kinds without a case here need an entry in FindNames, or the lookup throws.
        var isRight = kind switch
        {
            Field.Words => true,
            Field.Numeric => float.TryParse(value, CultureInfo.InvariantCulture, out _),
            Field.Pair => value is ['[', .. var inner, ']'] && inner.Split(',') is [var first, var second]
                && (float.TryParse(first, out _)
                    ? float.TryParse(second, out _)
                    : Assets.Find(typeof(Sprite), $"{first}:{second}") != null),
            Field.State => StatesOf(line.Fields[1]).Contains(value),
            _ => m_names[kind].Contains(value),
        };
        return isRight ? null : $"\"{value}\" is no {kind}";
    }

    static string? FaultOfRows(string text)
    {
        // The player's name counts with the full length that the nickname rule gives: if that were
        // 8, a row with the name and 5 more letters would count as 13.
        var rows = text.Replace(VeldaUtils.PlayerName, new string('あ', PlayerTextRule.Nickname.Length)).Split(CommandUtils.EndOfRow);
        if (rows.Length > AdvUIBottomController.Rows) return $"the window holds {AdvUIBottomController.Rows} rows";
        return Array.Find(rows, row => row.Length > AdvUIBottomController.LettersInRow) is { } wide
            ? $"a row holds {AdvUIBottomController.LettersInRow} letters, not {wide.Length}: {wide}"
            : null;
    }

    /// <summary>An effect's animator lies beside its template, under the same name.</summary>
    HashSet<string> StatesOf(string effect)
    {
        // For an unknown effect this is null, which leaves the file name in the path blank.
        var file = Tables.RowsOf("AdvEffectInfo").FirstOrDefault(row => row["effect_name"] == effect)?["file_name"];
        return Named($"bundles/ADV/Effect/{file}/{file}.animator", "state");
    }

    /// <summary>
    /// Takes only files directly in the folder and drops the extension. Unlike in Named, a missing
    /// folder throws.
    /// </summary>
    IEnumerable<string> FilesIn(string folder) =>
        Directory.EnumerateFiles(Path.Combine(Sources, folder)).Select(file => Path.GetFileNameWithoutExtension(file));

    /// <summary>
    /// Rows without the column add an empty name, which lets nothing through, because FaultOf
    /// refuses empty values before it looks here.
    /// </summary>
    HashSet<string> Column(string table, string column) => [.. Tables.RowsOf(table).Select(row => row.GetValueOrDefault(column, ""))];

    /// <summary>
    /// Finds the elements at any depth, and each must have a name attribute. A missing file gives
    /// an empty set, so the names are refused one by one and the check goes on.
    /// </summary>
    HashSet<string> Named(string file, string element) => File.Exists(Path.Combine(Sources, file))
        ? [.. XDocument.Load(Path.Combine(Sources, file)).Descendants(element).Select(found => found.Attribute("name")!.Value)]
        : [];
}
