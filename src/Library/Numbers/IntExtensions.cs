using Velda.Engine;

namespace DvkLibrary;

/// <summary>Counted loops and sequences, texts and tests of whole numbers.</summary>
public static class IntExtensions
{
    public static void Times(this int self, Action act)
    {
        for (var i = 0; i < self; i++) act();
    }

    public static void Times(this int self, Action<int> act)
    {
        for (var i = 0; i < self; i++) act(i);
    }

    public static void TimesReverse(this int self, Action<int> act)
    {
        for (var i = self - 1; i >= 0; i--) act(i);
    }

    public static IEnumerable<T> ToSequence<T>(this int self, Func<T> func) => ((uint)Math.Max(self, 0)).ToSequence(func);

    public static IEnumerable<T> ToSequence<T>(this int self, Func<uint, T> func) => ((uint)Math.Max(self, 0)).ToSequence(func);

    /// <summary>At least so many digits: 7 with 3 digits is 007.</summary>
    public static string ZeroFill(this int self, int numberOfDigits) => self.ToString("D" + numberOfDigits, FixedCulture.Value);

    /// <summary>So many decimals, all zero: 5 with 2 is 5.00.</summary>
    public static string FixedPoint(this int self, int numberOfDigits) => self.ToString("F" + numberOfDigits, FixedCulture.Value);

    /// <summary>A step of at most max in either direction that wraps around in 0 to max - 1.</summary>
    public static int Repeat(this int self, int value, int max) => max == 0 ? self : (self + value + max) % max;

    public static bool IsEven(this int self) => (self & 1) == 0;

    public static bool IsOdd(this int self) => (self & 1) == 1;

    public static bool Inrange(this int self, int min, int max) => min <= self && self <= max;
}
