namespace Velda.DebugCheck;

/// <summary>Turns records, lists and dictionaries of them into JSON that can be edited, and back.</summary>
public class JsonTest : DeskScene
{
    [SceneField] TextField m_input = null!;

    public class TestData
    {
        public int int_public;
        public int[] ints_public = [5, 6, 7];
        public string string_public = "aaaaa";

        public void Log() =>
            Engine.Log.Info($"int_public:{int_public}\nints_public:{string.Join(',', ints_public)}\nstring_public:{string_public}");
    }

    static IEnumerable<int> Numbers => Enumerable.Range(0, 10);

    protected override void SetUp()
    {
        AddPair("", Sample(0), static data => data.Log());
        AddPair("List", new JsonManager.SerializeList<TestData>([.. Numbers.Select(Sample)]),
            static list => list.ToList().ForEach(static data => data.Log()));
        AddPair("Dic", new JsonManager.SerializeDictionary<int, TestData>(Numbers.ToDictionary(static i => i, Sample)), static all =>
        {
            foreach (var (key, data) in all.ToDictionary())
            {
                Log.Info($"{key}");
                data.Log();
            }
        });
        Buttons.Add("Copy Json", () => Clipboard.Text = m_input.Value);
    }

    static TestData Sample(int i) => new() { int_public = i + 10 };

    void AddPair<T>(string kind, T sample, Action<T> log)
    {
        Buttons.Add($"ToJson{kind}", () => m_input.Value = JsonManager.ToJson(sample) ?? "");
        Buttons.Add($"FromJson{kind}", () =>
        {
            try
            {
                if (Json.Read<T>(m_input.Value) is { } read) log(read);
            }
            catch (Exception error)
            {
                Log.Info($"The text cannot be read: {error.Message}");
            }
        });
    }
}
