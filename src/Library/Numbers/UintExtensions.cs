/*
 * Runs an action, or yields results, as many times as the number says, counting up from 0; zero
 * does nothing.
 */
namespace DvkLibrary;

/// <summary>Counted loops and sequences of unsigned numbers.</summary>
public static class UintExtensions
{
    public static void Times(this uint self, Action act)
    {
        for (var i = 0u; i < self; i++) act();
    }

    public static void Times(this uint self, Action<uint> act)
    {
        for (var i = 0u; i < self; i++) act(i);
    }

    public static IEnumerable<T> ToSequence<T>(this uint self, Func<T> func)
    {
        // Lazy: func runs during enumeration, and again when the sequence is enumerated again.
        for (var i = 0u; i < self; i++) yield return func();
    }

    public static IEnumerable<T> ToSequence<T>(this uint self, Func<uint, T> func)
    {
        for (var i = 0u; i < self; i++) yield return func(i);
    }
}
