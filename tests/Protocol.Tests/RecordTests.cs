/*
 * Checks how protocol records turn into JSON and back, how they are copied, and how they match
 * their serializable mirrors. The broad tests find types and methods by reflection and let Filled
 * put distinct values into them, so a new record is covered without a new test. The others pin
 * single rules of RecordWriter and RecordReader with literal JSON.
 */
using System.Reflection;
using System.Text;
using DvkLibrary;
using Fibra;
using Xunit;

public class RecordTests
{
    static string Json(IProtocolRecord record) => Encoding.UTF8.GetString(RecordWriter.ToJson(record));
    static T Read<T>(string json) where T : IProtocolRecord, new() => RecordReader.FromJson<T>(Encoding.UTF8.GetBytes(json));

    [Fact]
    public void EveryRecordSurvivesItsJson()
    {
        var read = typeof(RecordReader).GetMethod(nameof(RecordReader.FromJson))!;
        var types = typeof(CardData).Assembly.GetTypes().Where(t => t.IsClass && typeof(IProtocolRecord).IsAssignableFrom(t)).ToArray();
        Assert.NotEmpty(types);
        foreach (var type in types)
        {
            var seed = 1;
            var record = (IProtocolRecord)Filled(type, ref seed);
            var json = Json(record);
            // A span cannot be boxed for MethodInfo.Invoke, so the generic method is called
            // through the ReadAny delegate.
            var back = (IProtocolRecord)read.MakeGenericMethod(type).CreateDelegate<ReadAny>()(Encoding.UTF8.GetBytes(json));
            Assert.Equal(json, Json(back));
            // Activator finds the copy constructor here; each record type needs one, and a
            // parameterless one as well.
            Assert.Equal(json, Json((IProtocolRecord)Activator.CreateInstance(type, record)!));
            // Guards against a writer that ignores the fields: the filled record must differ from
            // an empty one. Records without fields are left out, since both would give the same
            // text.
            if (type.GetFields().Length > 0) Assert.NotEqual(json, Json((IProtocolRecord)Activator.CreateInstance(type)!));
        }
    }

    [Fact]
    public void EveryMirrorIsTheRecordsJson()
    {
        // Pairs each pop_ method with the push_ method of the same ending; the three excluded
        // helpers do not return a record.
        foreach (var pop in typeof(Deserializer).GetMethods()
            .Where(method => method.Name is not ("pop_uint64" or "pop_int64" or "pop_array") && method.Name.StartsWith("pop_")))
        {
            var seed = 1;
            var record = (IProtocolRecord)Filled(pop.ReturnType, ref seed);
            var mirror = typeof(Serializer).GetMethod(pop.Name.Replace("pop_", "push_"))!.Invoke(null, [record]);
            Assert.Equal(Json(record), JsonManager.ToJson(mirror));
            Assert.Equal(Json(record), Json((IProtocolRecord)pop.Invoke(null, [mirror])!));
        }
    }

    [Fact]
    public void ATwinsNumbersKeepTheirBits()
    {
        // The signed twins are reinterpreted, not range-checked: -1 becomes the largest unsigned
        // value, and 257 keeps only its low byte, 1.
        var card = new SerializableCardData { CardUniqid = -1, CardId = -1, CardLock = 257, ActiveSkill = [-1] }.ToCardData();
        Assert.Equal((ulong.MaxValue, uint.MaxValue, 1, uint.MaxValue),
            (card.card_uniqid, card.card_id, card.card_lock, card.active_skill[0]));
        // The read-only view hands out the record's own array, not a copy.
        Assert.Same(card.active_skill, new ReadOnlyCardData(card).ActiveSkill);
    }

    delegate object ReadAny(ReadOnlySpan<byte> json);

    /// <summary>
    /// Builds a value by type, recursing into arrays and records. The seed is passed by reference,
    /// so neighbouring fields get different values and a swapped pair shows up in the JSON.
    /// </summary>
    static object Filled(Type type, ref int seed)
    {
        if (type == typeof(string)) return $"text \"{seed++}\" あ";
        // Values near the top of the range would be damaged by a detour through long or double.
        if (type == typeof(ulong)) return ulong.MaxValue - (ulong)seed++;
        // The result lies between 1 and 200, which fits a byte and is not the default 0: seed 1
        // gives 2, seed 200 gives 1.
        if (type.IsPrimitive) return Convert.ChangeType(seed++ % 200 + 1, type);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 2);
            for (var i = 0; i < 2; i++) array.SetValue(Filled(type.GetElementType()!, ref seed), i);
            return array;
        }
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            field.SetValue(record, Filled(field.FieldType, ref seed));
        return record;
    }

    [Fact]
    public void WritesCompactJsonInFieldOrder()
    {
        var stage = new StageData(7, [2, 0, 5]);
        Assert.Equal("""{"stage_id":7,"quest_status":[2,0,5]}""", Json(stage));
        // A ulong is written as a quoted string, the smaller amount as a plain number. Replace
        // turns the expected key into item_uniqid.
        Assert.Equal("""{"card_uniqid":"18446744073709551615","sell_amount":0}""".Replace("card", "item"),
            Json(new SellItemData(ulong.MaxValue, 0)));
        Assert.Equal("{}", Json(new RecvPing()));
    }

    [Fact]
    public void ReadsKeysInAnyOrderAndKeepsWhatIsMissing()
    {
        // Unknown keys are skipped with their content, null leaves an empty string, and the quoted
        // id may carry spaces and a plus sign.
        var player =
            Read<PlayerData>("""{"billing_data":{"paid_billing_point":3},"new":[{"a":1}],"money":5,"user_name":null,"user_id":" +42 "}""");
        Assert.Equal((3u, 5u, "", 42ul), (player.billing_data.paid_billing_point, player.money, player.user_name, player.user_id));
        Assert.Empty(Read<RecvCharaListNotify>("{}").chara_data);
    }

    [Fact]
    public void AWholeRecordMayComeInAnyOrderAndWithoutItsPlainFields()
    {
        var player = new PlayerData();
        // With mustBeWhole, an empty billing_data is enough, and plain fields such as money may be
        // absent.
        RecordReader.Fill(player, """{"billing_data":{},"new":[1],"user_id":"42"}"""u8, mustBeWhole: true);
        Assert.Equal(42ul, player.user_id);
    }

    /// <summary>
    /// Covers broken or trailing JSON, wrong kinds of value, and numbers just out of range: 256 for
    /// a byte, and one more than the largest ulong.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("{\"money\":5")]
    [InlineData("{\"money\":5}}")]
    [InlineData("{\"money\":-1}")]
    [InlineData("{\"money\":\"5\"}")]
    [InlineData("{\"tutorial_id\":256}")]
    [InlineData("{\"user_id\":\"\"}")]
    [InlineData("{\"user_id\":\"1,000\"}")]
    [InlineData("{\"user_id\":\"18446744073709551616\"}")]
    [InlineData("{\"billing_data\":[]}")]
    public void RefusesWhatIsNoRecord(string json) => Assert.Throws<InvalidDataException>(() => Read<PlayerData>(json));

    [Fact]
    public void ACopySharesSingleRecordsAndOwnsItsArrays()
    {
        var source = new RaceResultData { reward_data = [new RewardData(1, 2, 3)] };
        var copy = new RaceResultData(source);
        copy.player_update_data.money = 9;
        copy.reward_data[0].amount = 9;
        // The single record is shared, so the 9 shows in the source. The array's elements were
        // copied, so the source keeps its 3.
        Assert.Equal((9u, 3u), (source.player_update_data.money, source.reward_data[0].amount));
    }

    [Fact]
    public void TextForPeopleHidesSecrets()
    {
        var text = new RecvLogin
        {
            auth_q3id = new AuthQ3id { udkey = "abc", signature = "def" },
            device_info = new("os", "model")
        }.ToString();
        Assert.Contains("model", text);
        Assert.DoesNotContain("abc", text);
        Assert.DoesNotContain("def", text);
    }
}
