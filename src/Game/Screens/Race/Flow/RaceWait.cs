using System.Collections;

namespace Velda.Race;

/// <summary>Lets a routine wait for something that calls back. The sequence then ends with the race, whatever still calls.</summary>
public static class RaceWait
{
    /// <summary>Starts the step at once.</summary>
    public static IEnumerator For(Action<Action> step)
    {
        var isEnded = false;
        step(() => isEnded = true);
        while (!isEnded) yield return null;
    }

    /// <summary>Seconds on the race clock.</summary>
    public static IEnumerator Seconds(float seconds)
    {
        for (; seconds > 0f; seconds -= RaceTimeManager.Delta) yield return null;
    }
}
