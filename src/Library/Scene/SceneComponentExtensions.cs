using System.Collections;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Calls back later, as long as the component lives.</summary>
public static class SceneComponentExtensions
{
    /// <summary>Calls back in the next frame.</summary>
    public static void CallWaitForEndOfFrame(this SceneComponent self, Action? act) => self.StartRoutine(CallAfter(null, act));

    public static void CallWaitForSeconds(this SceneComponent self, float seconds, Action? act) =>
        self.StartRoutine(CallAfter(Wait.Seconds(seconds), act));

    /// <summary>Calls back at once when the condition already holds.</summary>
    public static void CallWaitForCondition(this SceneComponent self, Func<bool> condition, Action? act) =>
        self.StartRoutine(DoCallWaitForCondition(condition, act));

    public static IEnumerator DoCallWaitForCondition(Func<bool> condition, Action? act)
    {
        while (!condition()) yield return null;
        act.Call();
    }

    static IEnumerator CallAfter(Wait? wait, Action? act)
    {
        yield return wait;
        act.Call();
    }
}
