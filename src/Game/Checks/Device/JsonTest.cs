/*
 * Makes two buttons for each of three shapes: a single record, a list and a dictionary. One writes
 * the sample as JSON into the text field, the other reads whatever the field holds by then and
 * logs it, so edits show in the log. AddPair joins each sample to the way it is logged.
 */
using System.Text.Json.Serialization;

namespace Velda.DebugCheck;

/// <summary>Turns records, lists and dictionaries of them into JSON that can be edited, and back.</summary>
public class JsonTest : DeskScene
{
    [SceneField] TextField m_JsonData = null!;

    /// <summary>
    /// The parameters fill only the private fields; the public ones keep their defaults until an
    /// initializer or the JSON sets them.
    /// </summary>
    public class TestData(int number, int[] numbers, string text)
    {
        public int int_public;
        [JsonInclude] int int_private = number;
        public int[] ints_public = [];
        [JsonInclude] int[] ints_private = numbers;
        public string string_public = "";
        [JsonInclude] string string_private = text;

        /// <summary>
        /// The attribute picks this constructor for reading, because the parameters of the other
        /// one carry no names of members.
        /// </summary>
        [JsonConstructor]
        TestData() : this(0, [], "") { }

        public void Log()
        {
            Log("public", int_public, ints_public, string_public);
            Log("private", int_private, ints_private, string_private);
        }

        /// <summary>
        /// Engine.Log is written out since Log alone means these methods. The values follow one to
        /// a line with their index.
        /// </summary>
        static void Log(string kind, int value, int[] values, string words) => Engine.Log.Info(string.Join('\n',
            [$"int_{kind}:{value}", $"ints_{kind}:{values}", .. values.Select(static (one, i) => $"{i}:{one}"), $"string_{kind}:{words}"]));
    }

    static IEnumerable<int> Numbers => Enumerable.Range(0, 10);

    protected override void SetUp()
    {
        var single = Sample(1);
        // Replaces the 11 that Sample(1) gives.
        single.int_public = 10;
        AddPair("", single, static data => data.Log());
        AddPair("List", new JsonManager.SerializeList<TestData>([.. Numbers.Select(Sample)]),
            static list => list.ToList().ForEach(static data => data?.Log()));
        AddPair("Dic", new JsonManager.SerializeDictionary<int, TestData>(Numbers.ToDictionary(static i => i, Sample)), static all =>
        {
            foreach (var (key, data) in all.ToDictionary())
            {
                Log.Info($"{key}");
                data?.Log();
            }
        });
        Buttons.Add("Copy Json", () => Clipboard.Text = m_JsonData.Value);
    }

    /// <summary>
    /// Private and public values differ, so a mix-up shows in the log: Sample(3) holds 3 in private
    /// and 13 in public.
    /// </summary>
    static TestData Sample(int i) => new(i, [2, 3, 4], "test") { int_public = i + 10, ints_public = [5, 6, 7], string_public = "aaaaa" };

    void AddPair<T>(string kind, T sample, Action<T> log)
    {
        Buttons.Add($"ToJson{kind}", () => m_JsonData.Value = JsonManager.ToJson(sample) ?? "");
        Buttons.Add($"FromJson{kind}", () =>
        {
            // A null result is reported and never reaches log.
            if (JsonManager.FromJson<T>(m_JsonData.Value) is { } read) log(read);
            else Log.Info("The text cannot be read");
        });
    }
}
