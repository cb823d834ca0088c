namespace DvkLibrary;

/// <summary>Tolerant comparison and tests of floating-point numbers.</summary>
public static class FloatExtensions
{
    public static bool SafeEquals(this float self, float obj, float threshold = 0.001f) => Math.Abs(self - obj) <= threshold;

    public static bool Inrange(this float self, float min, float max) => min <= self && self <= max;

    /// <summary>Neither infinite nor not a number.</summary>
    public static bool IsValidated(this float self) => float.IsFinite(self);

    public static float GetValueOrDefault(this float self, float defaultValue = 0) => self.IsValidated() ? self : defaultValue;
}
