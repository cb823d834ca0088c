/*
 * Saves a record with many kinds of members to a test file, and loads it back to log it. Save and
 * Load must name the same file and the same encoding flags. The record holds one dictionary in
 * three wrappers, to try generic and plain subclasses of the game's own type. A third button logs
 * values from the player's saves without writing them.
 */
using System.Text.Json.Serialization;

namespace Velda.DebugCheck;

/// <summary>Writes a save file of its own, and only reads from the player's.</summary>
public class SavedataTest : DeskScene
{
    const string FileName = "Test.data";

    public class TestData
    {
        public int a;
        public string b = "";
        public float c;
        public int[] d = [];
        public List<int> e = [];
        /// <summary>
        /// Save stores 0 and 1 in these two through G and H, so a load that logs 9 and 7 has not
        /// restored them.
        /// </summary>
        [JsonInclude] int g = 9;
        [JsonInclude] int h = 7;
        public JsonManager.SerializeDictionary<int, string>? ii;
        public TestData2<int, string>? tt;
        public TestData3? ttt;

        public int G { get => g; set => g = value; }
        public int H { get => h; set => h = value; }

        /// <summary>
        /// Leaves out the three dictionaries; they can be seen in the JSON that Save logs.
        /// </summary>
        public void Log() => Engine.Log.Info(string.Join('\n',
        [
            $"a:{a}", $"b:{b}", $"c:{c}", .. d.Select(static (value, i) => $"d:{value}:{i}"),
            .. e.Select(static (value, i) => $"e:{value}:{i}"),
            $"g:{g}", $"h:{h}",
        ]));
    }

    /// <summary>Shows that a dictionary travels as a generic type of one's own.</summary>
    public class TestData2<TKey, TValue>(Dictionary<TKey, TValue> target) : JsonManager.SerializeDictionary<TKey, TValue>(target)
        where TKey : notnull
    {
        /// <summary>
        /// Lets the reader create the object without a dictionary at hand; it starts with an empty
        /// one.
        /// </summary>
        [JsonConstructor]
        TestData2() : this([]) { }
    }

    /// <summary>And as a plain one.</summary>
    public class TestData3(Dictionary<int, string> target) : TestData2<int, string>(target)
    {
        /// <summary>
        /// Constructors are not inherited, so this type needs its own for reading.
        /// </summary>
        [JsonConstructor]
        TestData3() : this([]) { }
    }

    protected override void SetUp()
    {
        Buttons.Add("Save", Save);
        // When nothing could be loaded, the null result is skipped and nothing is logged.
        Buttons.Add("Load", static () => SaveData.Load<TestData>(FileName, isEncode: true, isEncrypt: true)?.Log());
        Buttons.Add("Player's saves", static () =>
        {
            var saves = SaveDataManager.Instance;
            Log.Info(saves.UserSaveData.m_Uuid);
            Log.Info($"{saves.OptionSaveData.m_VolumeBGM}:{saves.OptionSaveData.m_VolumeSE}");
        });
    }

    static void Save()
    {
        // All three wrappers get the same entry, so their forms in the JSON can be compared.
        Dictionary<int, string> words = new() { [20] = "dddddd" };
        var data = new TestData
        {
            a = 1,
            b = "aaaaaa",
            c = 0.5f,
            d = [5],
            e = [10],
            G = 0,
            H = 1,
            ii = new(words),
            tt = new(words),
            ttt = new(words),
        };
        SaveData.Save(data, FileName, isEncode: true, isEncrypt: true);
        Log.Info($"{JsonManager.ToJson(data)}");
    }
}
