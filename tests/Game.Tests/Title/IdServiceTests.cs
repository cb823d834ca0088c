/*
 * Checks the log-in against an id service that fails, is under maintenance or recovers. The
 * constructor installs a proxy as the service and a message dialog that closes itself, so the
 * log-in runs without a player. LogIn queues one status per attempt, runs the loop until the
 * callback comes and returns its two flags; the messages shown collect in m_told.
 */
using System.Reflection;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>What the player is told, and how it goes on, when the id service does not answer as it should.</summary>
public class IdServiceTests : StoreTest
{
    const int Unreachable = -1, Maintenance = 507;

    /// <summary>Ends every request at once, log-ins with the statuses given.</summary>
    public class Service : DispatchProxy
    {
        public Queue<int> Statuses = [];
        /// <summary>
        /// The status of the latest log-in; 0 alone counts as logged in.
        /// </summary>
        int m_status;

        /// <summary>
        /// Methods without a case of their own return the default of their type, since a null for a
        /// value type could not be handed back to the caller.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => method!.Name switch
        {
            nameof(IIdService.Login) => Begin(),
            nameof(IIdService.IsEndRequest) => true,
            nameof(IIdService.IsLoggedIn) => m_status == 0,
            nameof(IIdService.GetLastStatusCode) => m_status,
            nameof(IIdService.GetUdkey) => "device",
            _ => method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null,
        };

        bool Begin()
        {
            // An empty queue throws, so a test must give a status for each attempt it expects, and
            // an extra attempt does not go unnoticed.
            m_status = Statuses.Dequeue();
            return true;
        }
    }

    readonly Service m_service;
    readonly List<string> m_told = [];

    public IdServiceTests()
    {
        // The created object is both the interface and a Service, which lets the tests reach its
        // queue.
        var service = DispatchProxy.Create<IIdService, Service>();
        m_service = (Service)(object)service;
        OutsideServices.Id = service;
        Q3IDManager.funcMessageDialog = (message, _, onClosed) =>
        {
            m_told.Add(message);
            // Closing at once lets the log-in carry on to its next attempt.
            onClosed();
        };
    }

    public override void Dispose()
    {
        // The dialog is static and would otherwise keep writing to the list of a finished test.
        Q3IDManager.funcMessageDialog = null;
        base.Dispose();
    }

    (bool IsAborted, bool StartsWithout)? LogIn(string gameKey, params int[] statuses)
    {
        SaveDataManager.Instance.UserSaveData.m_Gdkey = gameKey;
        m_service.Statuses = new Queue<int>(statuses);
        (bool, bool)? outcome = null;
        Q3IDManager.Instance.Login((isAborted, startsWithout) => outcome = (isAborted, startsWithout), null);
        Loop.RunUntil(() => outcome != null, 300f, 0.1f);
        return outcome;
    }

    [Fact]
    public void TheFirstLogInKeepsTheDeviceKey()
    {
        // The first attempt fails and is reported once, the second succeeds. The key is then read
        // back from disk, not from memory.
        Assert.Equal((false, false), LogIn("", Unreachable, 0));
        Assert.Equal([LocalTextKey.Q3_CannotAccess.ToText()], m_told);
        Assert.Equal("device", UserSaveData.Load()!.m_Udkey);
    }

    /// <summary>
    /// Only one status is queued, so maintenance must end the log-in without another attempt; the
    /// game key alone decides between starting and aborting.
    /// </summary>
    [Theory]
    [InlineData("game", Maintenance, false, true)]
    [InlineData("", Maintenance, true, false)]
    public void DuringMaintenanceOnlyPlayersWithAnAccountGoOn(string gameKey, int status, bool isAborted, bool startsWithout) =>
        Assert.Equal((isAborted, startsWithout), LogIn(gameKey, status));

    [Fact]
    public void AfterThreeMoreAttemptsAnAccountIsEnoughToStart()
    {
        // One attempt and three repeats make four failures and four messages, of which the last
        // differs.
        Assert.Equal((false, true), LogIn("game", Unreachable, Unreachable, Unreachable, Unreachable));
        Assert.Equal(LocalTextKey.Q3_Retry_For_3_Times.ToText(), m_told[^1]);
        Assert.Equal(4, m_told.Count);
    }
}
