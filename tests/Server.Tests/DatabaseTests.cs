/*
 * Checks what a database still holds after the program was killed or its log was damaged, on real
 * files in a temporary folder. Play stores a player and copies the files under a second name while
 * the database is open, so the copy stands for what a killed program leaves behind. The tests then
 * open that copy and look up the players.
 */
using Xunit;

namespace Velda.Server.Tests;

public sealed class DatabaseTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    [Fact]
    public void With_a_damaged_log_only_what_came_after_the_last_start_is_lost()
    {
        Play("new", player: 1, killed: "once");
        Play("once", player: 2, killed: "twice");
        var log = Path.Combine(m_folder, "twice-wal");
        // Player 1 was already in "once" when it was reopened, so he survives; player 2 was stored
        // after that start and goes with the log.
        File.WriteAllBytes(log, [.. Enumerable.Repeat((byte)0xA5, 5000)]);

        using var database = new Database(Path.Combine(m_folder, "twice"));
        Assert.NotNull(database.FindAccount(1));
        Assert.Null(database.FindAccount(2));
        Assert.True(File.Exists(log + ".damaged"));
    }

    [Fact]
    public void A_folder_copied_over_one_whose_game_was_killed_brings_its_players()
    {
        Play("first", player: 1, killed: "unused");
        Play("second", player: 2, killed: "next");
        Copy("first", "next");

        using var database = new Database(Path.Combine(m_folder, "next"));
        Assert.NotNull(database.FindAccount(1));
        Assert.Null(database.FindAccount(2));
    }

    /// <summary>Stores a player, and keeps the files as they are when the program is killed then.</summary>
    void Play(string name, ulong player, string killed)
    {
        using var database = new Database(Path.Combine(m_folder, name));
        database.Save(new Account(player, DeviceKey: "device", GameKey: $"game{player}", Code: $"code{player}", State: "{}"));
        Copy(name, killed);
    }

    void Copy(string name, string onto)
    {
        // A source without a log leaves an older log at the target in place.
        foreach (var end in (string[])["", "-wal"])
            if (Path.Combine(m_folder, name + end) is var file && File.Exists(file))
                File.Copy(file, Path.Combine(m_folder, onto + end), overwrite: true);
    }
}
