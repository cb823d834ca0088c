/*
 * Checks the basic helpers: calls on absent delegates, assertions, JSON and Base64 texts, the AES
 * cipher and the state manager. The JSON tests write and read Record, whose fields cover the
 * different kinds of value. The state test runs a Machine whose State objects write to one shared
 * log, so the text of the log proves the order of the calls.
 */
using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using DvkLibrary;
using Velda.Engine;
using Xunit;

namespace Velda.Library.Tests;

public sealed class CoreTests
{
    /// <summary>
    /// The key has 32 ASCII characters and the vector 16, which as UTF-8 are the 32 bytes of an
    /// AES-256 key and one block of 16. AES refuses other vector lengths in CBC mode.
    /// </summary>
    const string Key = "0123456789abcdef0123456789abcdef";
    const string Vector = "fedcba9876543210";

    class Base
    {
        public int z;
    }

    /// <summary>
    /// The initial values matter: a test reads JSON without a and b and expects 1 and "x" to
    /// survive. The callback and the property are there to be left out of the text.
    /// </summary>
    class Record : Base
    {
        public int a = 1;
        public string? b = "x";
        public byte[] bytes = [1, 200];
        public DayOfWeek day = DayOfWeek.Friday;
        public Vector3 place;
        public List<Base> parts = [];
        public Action? callback;
        public int Property => 5;
    }

    [Fact]
    public void Absent_callbacks_do_nothing_and_absent_functions_give_the_fallback()
    {
        ((Action<int>?)null).Call(1);
        Assert.Equal(5, ((Func<int, int>?)null).Call(1, 5));
        // A function that exists and returns 0 must win over the fallback, so the test has to be
        // for a null delegate and not for a default result.
        Assert.Equal(0, new Func<int>(() => 0).Call(5));

        var calls = "";
        Action<string, int>? callback = (text, number) => calls += text + number;
        // Both subscribers share one delegate and run in the order they were added: "a1" from the
        // first, then "a".
        callback += (text, _) => calls += text;
        callback.Call("a", 1);
        Assert.Equal("a1a", calls);
    }

    [Fact]
    public void An_assertion_that_holds_needs_no_text_and_a_text_alone_may_hold_braces()
    {
        // Formatting "{1}" with one argument would throw, so the text may be formatted only once
        // the assertion has failed. With no arguments it must not be formatted at all, since "{a}"
        // is no valid format.
        DebugUtils.Assert(true, "{1}", 0);
        Assert.Equal("{a}", Assert.Throws<Exception>(() => DebugUtils.Assert(false, "{a}", [])).Message);
    }

    /// <summary>
    /// Fields of the base class come first, an enumeration is written as its number, and bytes as a
    /// plain array. The Japanese letter stays as it is, while the quotation mark is escaped.
    /// </summary>
    [Fact]
    public void Json_holds_the_public_fields_in_declaration_order() => Assert.Equal(
        """{"z":0,"a":1,"b":"あ\"","bytes":[1,200],"day":5,"place":{"X":0,"Y":0.1,"Z":0},"parts":[{"z":3}]}""",
        JsonManager.ToJson(new Record { b = "あ\"", place = new Vector3(0, 0.1f, 0), parts = [new Base { z = 3 }], callback = () => { } }));

    [Fact]
    public void Json_keeps_what_the_text_lacks_and_can_overwrite_an_object()
    {
        // Fields that the text lacks keep their initial values, and an unknown name is passed
        // over. ReadInto works on the object it is given, so z and parts from the first reading
        // remain.
        var record = JsonManager.FromJson<Record>("""{"z":4,"unknown":[1],"parts":[{"z":9}]}""")!;
        Assert.Equal((4, 1, "x", 9), (record.z, record.a, record.b, record.parts[0].z));
        Json.ReadInto("""{"b":"new","bytes":[7]}""", record);
        Assert.Equal((4, "new", 7, 9), (record.z, record.b, record.bytes[0], record.parts[0].z));
    }

    [Fact]
    public void Broken_json_gives_an_empty_result()
    {
        Assert.Null(JsonManager.FromJson<Record>("{\"a\":"));
        Assert.Null(JsonManager.FromJson<Record>(null));
        // One field of the wrong type discards the whole object, not just that field. No exception
        // reaches the caller, who gets null, or 0 for an int.
        Assert.Null(JsonManager.FromJson("{\"a\":\"text\"}", typeof(Record)));
        Assert.Equal(0, JsonManager.FromJson<int>("x"));
        Assert.Null(JsonManager.ToJson<Record?>(null));
    }

    [Fact]
    public void Dictionaries_travel_as_keys_and_values()
    {
        // Keys and values are two parallel arrays, matched by index. A repeated key makes the
        // whole result null instead of letting the later value win.
        var json = JsonManager.ToJson(new JsonManager.SerializeDictionary<int, string>(new() { [1] = "a", [2] = "b" }));
        Assert.Equal("""{"m_Keys":[1,2],"m_Values":["a","b"]}""", json);
        Assert.Equal("b", JsonManager.FromJson<JsonManager.SerializeDictionary<int, string>>(json)!.ToDictionary()[2]);
        Assert.Null(JsonManager.FromJson<JsonManager.SerializeDictionary<int, string>>("""{"m_Keys":[1,1],"m_Values":["a","b"]}"""));
        Assert.Equal([1, 2], JsonManager.FromJson<JsonManager.SerializeList<int>>("""{"m_Target":[1,2]}""")!.ToList());
    }

    [Fact]
    public void Base64_holds_utf8()
    {
        // The letter is the three bytes E3 81 82 in UTF-8, which fill four Base64 characters
        // without padding.
        Assert.Equal("44GC", Base64Encoder.Encode("あ"));
        Assert.Equal("あ", Base64Encoder.Decode("44GC"));
        Assert.Equal(4, SerializeUtils.Deserialize<Base>(SerializeUtils.Serialize(new Base { z = 4 }))!.z);
    }

    [Theory]
    [InlineData(0, 16)]
    [InlineData(15, 16)]
    [InlineData(16, 32)]
    [InlineData(10_000, 10_000)]
    public void The_cipher_is_plain_AES_with_padding(int length, int expected)
    {
        var data = RandomNumberGenerator.GetBytes(length);
        var encrypted = RijndaelCryptor.Encode(data, Key, Vector);
        // Padding adds 1 to 16 bytes, so a full last block gets another one: 16 bytes become 32.
        // The 10,000 bytes are exactly 625 blocks and become 10,016, which the extra term accounts
        // for.
        Assert.Equal(expected / 16 * 16 + (length == 10_000 ? 16 : 0), encrypted.Length);
        Assert.Equal(data, RijndaelCryptor.Decode(encrypted, Key, Vector));

        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(Key);
        // The platform's result with its default PKCS7 padding must match byte for byte, so the
        // cipher may not put a header or the vector in front of the data.
        Assert.Equal(aes.EncryptCbc(data, Encoding.UTF8.GetBytes(Vector)), encrypted);
    }

    /// <summary>
    /// 17 bytes are not a whole number of blocks.
    /// </summary>
    [Fact]
    public void A_damaged_cipher_text_fails() =>
        Assert.ThrowsAny<CryptographicException>(() => RijndaelCryptor.Decode(new byte[17], Key, Vector));

    [Fact]
    public void States_switch_at_once_and_may_switch_again_from_inside()
    {
        var owner = new Machine();
        owner.States.setState(0);
        owner.States.update();
        Assert.Throws<IndexOutOfRangeException>(() => owner.States.setState(3));
        // Slot 2 was left empty: state 1 still gets its end, nothing begins, and the next update
        // does nothing. The refused index 3 before it leaves no trace in the log.
        owner.States.setState(2);
        owner.States.update();
        Assert.Equal("begin0 update0 end0 begin1 after1 end1 ", owner.Log);
        Assert.Equal(2, owner.States.getState());
    }

    sealed class Machine
    {
        public readonly CStateManager<Machine> States;
        public string Log = "";

        public Machine()
        {
            // The states are added out of order, since the number given to add decides the slot,
            // not the order of the calls.
            States = new CStateManager<Machine>(this, 3);
            States.add(1, new State(1, next: 1));
            States.add(0, new State(0, next: 1));
        }
    }

    sealed class State(int index, int next) : IState<Machine>
    {
        public void begin(Machine that) => that.Log += $"begin{index} ";

        public void update(Machine that)
        {
            that.Log += $"update{index} ";
            // The switch happens inside this call: end of this state and begin of the next run
            // before it returns. The rest of this update still runs, and getState already gives
            // the new number.
            that.States.setState(next);
            that.Log += $"after{that.States.getState()} ";
        }

        public void end(Machine that) => that.Log += $"end{index} ";
    }
}
