/*
 * Chooses the walks to run, starts each in a child process, and turns the outcome into an exit
 * code. Run takes the wishes and spreads the walks over parallel lanes; in each lane Passes calls
 * Play, and Play starts one child per visit on the same device folder. RunHere is the child's
 * side: it runs one visit and ends it with a status, which Play reads to decide between another
 * visit, success and failure. Nothing but that status, the output lines and the device folder goes
 * from a child back to the runner.
 */
using System.Diagnostics;
using System.Text;

namespace Velda.Walks;

/// <summary>Runs walks side by side, each in a process of its own: the game is one per process.</summary>
static class WalkRunner
{
    /// <summary>
    /// First argument of a child process, followed by walk name, device folder, visit and the
    /// arguments of the sights.
    /// </summary>
    public const string Inside = "--inside";

    /// <summary>How a process says that the player wants to start the game again.</summary>
    const int WantsRestart = 75;

    /// <summary>
    /// Exit code of a process ended by signal 9, which is how Walk.Kill ends one on Unix.
    /// </summary>
    const int WasKilled = 128 + 9;

    public static readonly Type[] All =
        [.. typeof(Walk).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Walk)) && !type.IsAbstract).OrderBy(type => type.Name)];

    /// <param name="wishes">Names of walks or their beginnings, or a name with a stop; none for all that aren't long.</param>
    public static int Run(string[] wishes, bool looks)
    {
        // Gathers the wishes by walk, so one walk may be named several times with different stops.
        // A plain name has no second part and adds an empty array.
        var stops = wishes.Select(wish => wish.Split(Sights.Separator, 2)).ToLookup(parts => parts[0], parts => parts[1..]);
        var names = stops.Select(walk => walk.Key).ToArray();
        // One unknown name is enough to run nothing: status 2 sets a mistyped wish apart from a
        // failed walk.
        if (Array.FindAll(names, name => !Named(name).Any()) is { Length: > 0 } unknown)
        {
            Console.WriteLine($"There is no walk {string.Join(", ", unknown)}.");
            Console.WriteLine($"There are: {string.Join(", ", All.Select(walk => walk.Name))}");
            return 2;
        }
        // Two beginnings can match the same walk, hence Distinct.
        var walks = names.Length == 0 ? Array.FindAll(All, walk => !Create(walk).IsLong) : [.. names.SelectMany(Named).Distinct()];
        var failed = 0;
        // Three quarters of the processors for a full run, half for named walks: 6 or 4 lanes of
        // 8. With one processor the division gives 0, which Max lifts to 1.
        var lanes = new ParallelOptions
        {
            MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount * (names.Length == 0 ? 3 : 2) / 4)
        };
        // With load balancing the walks are handed out as lanes become free, not in fixed ranges,
        // so a slow walk doesn't hold up others behind it.
        Parallel.ForEach(System.Collections.Concurrent.Partitioner.Create(walks, loadBalance: true), lanes, walk =>
        {
            // The lookup is by full name and gives an empty sequence for a missing key, so a walk
            // found by its beginning gets no stops.
            var sights = looks ? new Sights([.. stops[walk.Name].SelectMany(stop => stop).Distinct()]) : null;
            if (!Passes(walk, sights, isAlone: walks.Length == 1)) Interlocked.Increment(ref failed);
        });
        Console.WriteLine($"Walks: {walks.Length - failed} passed, {failed} failed");
        return failed == 0 ? 0 : 1;
    }

    /// <summary>
    /// An exact name, in exact case, wins alone and may be long. Otherwise the name counts as a
    /// beginning in any case, and long walks are left out.
    /// </summary>
    static IEnumerable<Type> Named(string name) => Array.Find(All, walk => walk.Name == name) is { } exact
        ? [exact]
        : All.Where(walk => walk.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase) && !Create(walk).IsLong);

    static Walk Create(Type walk) => (Walk)Activator.CreateInstance(walk)!;

    /// <summary>
    /// Walks that run side by side collect their lines and print them in one piece under the lock,
    /// so reports don't mix. A walk that runs alone prints as it goes.
    /// </summary>
    static bool Passes(Type walk, Sights? sights, bool isAlone)
    {
        var (time, output) = (Stopwatch.StartNew(), new StringBuilder());
        var hasPassed = Play(walk, sights, Say);
        lock (All)
        {
            if (!hasPassed || sights is { AreAll: true }) Console.Write(output);
            Console.WriteLine($"{walk.Name}: {(hasPassed ? "passed" : "FAILED")} in {time.Elapsed.TotalSeconds:0} s");
        }
        return hasPassed;

        void Say(string line)
        {
            if (isAlone) Console.WriteLine(line);
            else output.AppendLine(line);
        }
    }

    /// <param name="say">Takes each line that the walk writes.</param>
    public static bool Play(Type walk, Sights? sights, Action<string> say)
    {
        // One device serves all visits, so the notes and the database outlive a restart.
        using var device = Device.Take(Create(walk).HasEmptyDevice);
        if (sights != null) Album.Empty(walk.Name);
        // Starts as a wish to restart so that the loop is entered. Exit codes 75, 75, 0 make
        // visits 0, 1 and 2.
        var status = WantsRestart;
        for (var visit = 0; status == WantsRestart || (status == WasKilled && Create(walk).IsKilled); visit++)
            status = RunProcess([Inside, walk.Name, device.Folder, $"{visit}", .. sights?.ToArguments() ?? []], say);
        if (sights != null) Album.Bind(walk.Name, say);
        return status == 0;
    }

    static int RunProcess(string[] arguments, Action<string> say)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Walk).Assembly.Location, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        // Both streams are read while the child runs, since a full pipe would block it.
        // WaitForExit without a time limit also waits for the end of both, so no line is lost.
        using var process = Process.Start(start)!;
        process.OutputDataReceived += Pass;
        process.ErrorDataReceived += Pass;
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        process.WaitForExit();
        return process.ExitCode;

        void Pass(object sender, DataReceivedEventArgs line)
        {
            // Null marks the end of a stream.
            if (line.Data == null || line.Data.StartsWith("Info: ")) return;
            // The two streams report on different threads, and the StringBuilder behind say can't
            // take two at once.
            lock (process) say(line.Data);
        }
    }

    /// <summary>
    /// SeenEnough counts as passed although it skips the checks at the end of Walk.Run. Any other
    /// exception prints its message and those stack lines that point into the walk itself, then
    /// gives 1.
    /// </summary>
    public static int RunHere(string name, string device, int visit, Sights? sights)
    {
        try
        {
            Create(All.Single(walk => walk.Name == name)).Run(device, visit, sights);
            return 0;
        }
        catch (SeenEnough)
        {
            return 0;
        }
        catch (RestartWish)
        {
            return WantsRestart;
        }
        catch (Exception fault)
        {
            Console.WriteLine(fault.Message);
            foreach (var line in fault.StackTrace!.Split('\n')
                .Where(line => line.Contains(":line") && !line.Contains("Driver") && !line.Contains("Xunit")))
                Console.WriteLine(line);
            return 1;
        }
    }
}

/// <summary>Ends a visit; the walk goes on in a new process.</summary>
sealed class RestartWish : Exception;

/// <summary>Ends a walk that has no more to show: all wanted stops are photographed, or a hasty player has left its way.</summary>
sealed class SeenEnough : Exception;
