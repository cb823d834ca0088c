/*
 * Treats the server badly and checks that it still answers and that players keep what they have.
 * Random and damaged requests, a failing database write, a cut-off player state, and the same
 * request sent a thousand times are tried in turn. FormOf pairs a request with its record type by
 * name, and Fill and Any give that record random values by reflection. All randomness in the
 * requests comes from one seeded generator, so adding or moving a draw changes everything that
 * follows it.
 */
using System.Reflection;
using System.Text;
using Velda.Engine;
using Xunit;

namespace Velda.Server.Tests;

/// <summary>What clients, networks and machines do to a server.</summary>
public sealed class RobustnessTests : IDisposable
{
    /// <summary>
    /// Not entered here, as each test decides for itself when a player is created.
    /// </summary>
    readonly TestClient m_client = new();
    readonly Random m_random = new(1);

    public void Dispose() => m_client.Dispose();

    static readonly FUNCTIONS[] s_requests = [.. Enum.GetValues<FUNCTIONS>().Where(function => FormOf(function) != null)];

    /// <summary>
    /// A function counts as a request if the next number is defined and carries the same name with
    /// _R at its end. The record's name is built from the words of the function: GET_START_RACE
    /// gives RecvGetStartRace. Null means that it isn't a request, or that no such record type
    /// exists.
    /// </summary>
    static Type? FormOf(FUNCTIONS function) =>
        Enum.IsDefined(function + 1) && $"{function + 1}" == $"{function}_R"
            ? typeof(RecvLogin).Assembly.GetType(
                $"Fibra.Recv{string.Concat($"{function}".Split('_').Select(word => word[..1] + word[1..].ToLowerInvariant()))}")
            : null;

    [Fact]
    public void Random_requests_harm_nobody()
    {
        // Guards the matching by name: if it found few types or none, the loop below would test
        // next to nothing.
        Assert.True(s_requests.Length > 130);
        var other = m_client.Enter().User;
        m_client.Enter();
        // Load leaves the client logged in as the other player. The loop enters a new one at i =
        // 0, so the random requests aren't sent in the other's name.
        var before = Load(other);
        Log.IsEnabled = false;
        for (var i = 0; i < 10_000; i++)
        {
            if (i % 100 == 0) m_client.Enter();
            var request = s_requests[m_random.Next(s_requests.Length)];
            var form = (IProtocolRecord)Fill(Activator.CreateInstance(FormOf(request)!)!);
            // About one request in ten is a damaged copy of the last form. AskAgain doesn't touch
            // LastForm, so damage doesn't build up from one copy to the next.
            var answer = m_random.Next(10) == 0 ? m_client.AskAgain(Damage(m_client.LastForm)) : m_client.Ask(request, form);
            Assert.NotEmpty(answer.Functions);
            // One time in twenty the last whole form is sent again, as a client does that has lost
            // the answer.
            if (m_random.Next(20) == 0) m_client.AskAgain(m_client.LastForm);
        }
        Log.IsEnabled = true;
        // The whole answer to LOAD is compared, so any change to the other player that it shows
        // would fail.
        Assert.Equal(before, Load(other));
        m_client.Enter().Ask(FUNCTIONS.LOAD).Check();
    }

    string Load(UserData user)
    {
        m_client.User = user;
        return Encoding.ASCII.GetString(m_client.LogIn().Ask(FUNCTIONS.LOAD).Check().Text);
    }

    /// <summary>
    /// Joins a random beginning to a random end. For ten bytes, cuts at 3 and 7 drop bytes 3 to 6,
    /// while cuts at 7 and 3 repeat them. Up to three bytes are then overwritten.
    /// </summary>
    byte[] Damage(byte[] form)
    {
        byte[] damaged = [.. form[..m_random.Next(form.Length)], .. form[m_random.Next(form.Length)..]];
        for (var left = m_random.Next(4); left > 0
            && damaged.Length > 0; left--) damaged[m_random.Next(damaged.Length)] = (byte)m_random.Next(256);
        return damaged;
    }

    /// <summary>Numbers that exist as well as those that don't, and the greatest of all.</summary>
    object Fill(object record)
    {
        // Nested records are filled by recursion, so a record type must not have a field of its
        // own type, or this would not end.
        foreach (var field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            field.SetValue(record, Any(field.FieldType));
        return record;
    }

    object Any(Type type)
    {
        // One draw in six each gives 0, the greatest value and two large ids; the other two in six
        // give a number below 12.
        if (type == typeof(uint))
            return m_random.Next(6) switch { 0 => 0u, 1 => uint.MaxValue, 2 => 10000001u, 3 => 4201001u, _ => (uint)m_random.Next(12) };
        if (type == typeof(int)) return m_random.Next(6) == 0 ? int.MinValue : m_random.Next(12);
        if (type == typeof(ulong)) return m_random.Next(6) == 0 ? ulong.MaxValue : (ulong)m_random.Next(30);
        if (type == typeof(byte)) return (byte)m_random.Next(256);
        if (type == typeof(string))
            return m_random.Next(6) switch
            {
                0 => "",
                1 => new string('x', 5000),
                2 => "'; DROP TABLE player; --",
                3 => "\0\ud800",
                _ => "ミラ"
            };
        if (!type.IsArray) return Fill(Activator.CreateInstance(type)!);
        // Arrays get from none to three elements, so empty ones occur as well.
        var values = Array.CreateInstance(type.GetElementType()!, m_random.Next(4));
        for (var i = 0; i < values.Length; i++) values.SetValue(Any(type.GetElementType()!), i);
        return values;
    }

    [Fact]
    public void Without_room_on_the_disk_the_player_hears_of_it_and_loses_nothing()
    {
        var before = m_client.Enter().Ask(FUNCTIONS.LOAD).Text;
        // The trigger aborts each insert into the session table, which stands for a write that
        // fails on a full disk.
        m_client.ChangeDatabase("CREATE TRIGGER full BEFORE INSERT ON session BEGIN SELECT RAISE(ABORT, 'disk is full'); END");
        var answer = m_client.Ask(FUNCTIONS.LOAD);
        // The client still gets a regular response to its request, in last place, with an error
        // code in it.
        Assert.Equal((FUNCTIONS.LOAD_R, RESULT_CODE.ERROR_GENERIC), (answer.Functions[^1], answer.Result));
        m_client.ChangeDatabase("DROP TRIGGER full");
        // Once writing works again, the same request gives the same text as before the failure.
        Assert.Equal(before, m_client.Ask(FUNCTIONS.LOAD).Text);
    }

    [Fact]
    public void A_damaged_player_can_be_deleted_and_hinders_no_other()
    {
        m_client.Enter();
        // The code has to be read before the damage, since LOAD needs a player that can be read.
        var code = m_client.Ask(FUNCTIONS.LOAD).Get<RecvUserCodeNotify>(FUNCTIONS.USER_CODE_NOTIFY).user_code;
        // Keeps just the first 100 characters of the state, so that it breaks off in the middle.
        m_client.ChangeDatabase("UPDATE player SET state = substr(state, 1, 100)");
        Assert.Equal(RESULT_CODE.ERROR_PLAYER_NOT_FOUND, m_client.Ask(FUNCTIONS.LOGIN, new RecvLogin { auth_q3id = m_client.Keys }).Result);
        var (device, game) = (m_client.User.udkey, m_client.User.gdkey);
        // Checking the code, checking a name and deleting must all succeed, though the state can't
        // be read.
        m_client.Ask(FUNCTIONS.CHECK_USER_CODE, new RecvCheckUserCode { udkey = device, gdkey = game, user_code = code }).Check();
        m_client.Ask(FUNCTIONS.CHECK_USER_NAME, new RecvCheckUserName { user_name = "ニコ" }).Check();
        m_client.Ask(FUNCTIONS.DELETE_SAVE_DATA, new RecvDeleteSaveData { udkey = device, gdkey = game, user_code = code }).Check();
    }

    [Fact]
    public void A_lost_answer_comes_again_even_from_another_server_and_nothing_happens_twice()
    {
        m_client.LogInDevice("");
        var first = m_client.Create("ニコ", "ニコ").Check();
        for (var i = 0; i < 1000; i++)
        {
            // Also restarts before the first repetition. The new dispatcher knows nothing of the
            // request, so the answer has to come from the database.
            if (i % 50 == 0) m_client.Restart();
            Assert.Equal(first.Text, m_client.AskAgain(m_client.LastForm).Text);
        }
        // A thousand and one equal requests must leave one account on the device.
        Assert.Equal(1, m_client.AccountsOf(m_client.Id.GetUdkey(-1)));
    }
}
