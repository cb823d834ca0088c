/*
 * Checks the number helpers with values that can be worked out by hand: nearest numbers, easing
 * curves, interpolation, Bezier curves, colours, rectangles and enumerations. The functions get
 * their whole input as arguments, so the tests share nothing but one constant array. Results are
 * compared exactly where the arithmetic allows it and with a small tolerance where curves or roots
 * round.
 */
using System.Numerics;
using DvkLibrary;
using Velda.Engine;
using Xunit;

namespace Velda.Library.Tests;

public sealed class NumberTests
{
    /// <summary>
    /// Unsorted, so a search that relies on the order would fail.
    /// </summary>
    static readonly int[] Numbers = [3, 7, 5, 4];

    [Fact]
    public void The_nearest_number_is_searched_on_the_wanted_side()
    {
        // Both numbers are 2 away from 5, and the one that comes first in the array wins.
        Assert.Equal([3, 7], [new[] { 3, 7 }.Nearest(5), new[] { 7, 3 }.Nearest(5)]);
        // The names with "Or" accept the number itself, so 5 finds 5; the others look strictly
        // beyond it.
        Assert.Equal([5, 7], [Numbers.NearestOrMore(5), Numbers.NearestMoreThan(5)]);
        Assert.Equal([5, 4], [Numbers.NearestOrLess(5), Numbers.NearestMoreLess(5)]);
        Assert.Throws<InvalidOperationException>(() => Numbers.NearestMoreThan(7));
        Assert.Equal(0, Numbers.NearestMoreThanOrDefault(7));
        // The distance from 1 to int.MinValue is 2147483649, which does not fit into an int. The
        // distance to int.MaxValue is 2147483646 and thus the smaller one.
        Assert.Equal(int.MaxValue, new[] { int.MinValue, int.MaxValue }.Nearest(1));

        string[] names = ["aa", "bb", "c"];
        // The Find form returns the element, the other its key. "aa" and "bb" have the same
        // length, so the first is taken.
        Assert.Equal(("aa", 2), (names.FindNearestOrLess(3, name => name.Length), names.NearestOrLess(3, name => name.Length)));
        Assert.Null(names.FindNearestMoreThanOrDefault(3, name => name.Length));
    }

    [Fact]
    public void Every_curve_begins_and_ends_where_it_should_and_turns_in_the_middle()
    {
        // The loop goes through the enumeration itself, so a curve added later is checked without
        // a change here.
        foreach (var type in EnumUtils.GetValues<Easing.TYPE>())
        {
            // The exponential curves miss their ends by a thousandth.
            Assert.Equal(10, Easing.Func(10, 20, 0, type), 0.01f);
            Assert.Equal(20, Easing.Func(10, 20, 1, type), 0.01f);
            if (type.ToString().EndsWith("_IN_OUT")) Assert.Equal(15, Easing.Func(10, 20, 0.5f, type), 1e-5f);
        }
    }

    /// <summary>
    /// The values follow from a quarter of the way: 1 - 0.75² = 0.4375 for QUADRATIC_OUT, 0.25³ =
    /// 0.015625 for CUBIC_IN, 8 · 0.25⁴ = 0.03125 for QUARTIC_IN_OUT. The two cast numbers give the
    /// start value instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(Easing.TYPE.LINER, 0.25f)]
    [InlineData(Easing.TYPE.QUADRATIC_OUT, 0.4375f)]
    [InlineData(Easing.TYPE.CUBIC_IN, 0.015625f)]
    [InlineData(Easing.TYPE.QUARTIC_IN_OUT, 0.03125f)]
    [InlineData(Easing.TYPE.SINUSOIDAL_OUT, 0.38268343f)]
    [InlineData(Easing.TYPE.EXPONENTIAL_OUT, 0.8232233f)]
    [InlineData(Easing.TYPE.CIRCULAR_IN, 0.031754163f)]
    [InlineData((Easing.TYPE)22, 0f)]
    [InlineData((Easing.TYPE)(-1), 0f)]
    public void Curves_have_their_shape(Easing.TYPE type, float quarter)
    {
        Assert.Equal(quarter, Easing.Func(0, 1, 0.25f, type), 1e-6f);
        // Alpha runs from 1 to 0 here, so it must be 1 minus the value of the same curve from 0 to
        // 1.
        Assert.Equal(1 - quarter, Easing.Func(new Color(1, 0, 0), new Color(0, 0, 1, 0), 0.25f, type).A, 1e-6f);
    }

    [Fact]
    public void Interpolations_keep_to_their_rules()
    {
        // Lerp does not limit its last argument: 2 gives 20. Hermite gives the start value there,
        // so the two are not interchangeable outside 0 to 1.
        Assert.Equal([20, 10, 0], [MathfUtils.Lerp(0, 10, 2), MathfUtils.Sinerp(0, 10, 1), MathfUtils.Hermite(0, 10, 2)]);
        Assert.Equal([0, 0.5f, 1], new[] { 5f, 15, 25 }.Select(x => MathfUtils.SmoothStep(10, 20, x)));
        // Angles take the shorter way round: from 350 to 10 is 20 degrees forwards, so half of it
        // ends at 360 and not at 180. The result is not brought back below 360.
        Assert.Equal([360, 0, 90], [MathfUtils.Clerp(350, 10, 0.5f), MathfUtils.Clerp(10, 350, 0.5f), MathfUtils.Clerp(0, 180, 0.5f)]);
        // The lower limit belongs to the range and the upper does not: with 5 to 10, the value 10
        // becomes 5, and 3 is moved up by the length 5 to 8.
        Assert.Equal([7, 3], new[] { -3, 13 }.Select(value => MathfUtils.Wrap(value, 0, 10)));
        Assert.Equal([8, 5, 5], new[] { 3, 5, 10 }.Select(value => MathfUtils.Wrap(value, 5, 10)));
        Assert.Equal([0, 10], [MathfUtils.Berp(0, 10, -1), MathfUtils.Berp(0, 10, 2)]);
        // The point lies above x = 9, beyond the end of the line at 4. The strict form stops at
        // that end, the other follows the line on to 9.
        Assert.Equal(new Vector3(4, 0, 0), MathfUtils.NearestPointStrict(default, new(4, 0, 0), new(9, 3, 0)));
        Assert.Equal(new Vector3(9, 0, 0), MathfUtils.NearestPoint(default, new(4, 0, 0), new(9, 3, 0)));
        // The logarithm of 0 is minus infinity, so the function has to catch that case and give 0.
        Assert.Equal([0, 0, 1], new[] { 0, 0.1f, 1 }.Select(t => CInterpolation.logarithm(t)), (a, b) => MathF.Abs(a - b) < 1e-6f);
    }

    [Fact]
    public void A_curve_of_any_number_of_points_is_a_Bezier_curve()
    {
        var curve = new BezierCurve(new(0, 0, 0), new(1, 3, 0), new(2, -3, 0), new(4, 0, 0));
        Assert.Equal(MathfUtils.BezierCurve(0, 3, -3, 0, 0.3f), curve.Get(0.3f).Y, 1e-5f);
        // With two points the position is limited to the end, so 1.5 still gives 4. With three it
        // is not: 2 goes on to 8.
        Assert.Equal(new Vector3(4, 0, 0), BezierCurve.Calculate([default, new(4, 0, 0)], 1.5f));
        Assert.Equal(new Vector3(8, 0, 0), BezierCurve.Calculate([default, new(2, 0, 0), new(4, 0, 0)], 2));
        // Clearing the list empties the curve itself, which must then give zero vectors instead of
        // failing.
        curve.List.Clear();
        Assert.Equal(Vector3.Zero, curve.Get(0.5f) + curve.VectorTo);
    }

    [Fact]
    public void Colours_are_packed_and_unpacked()
    {
        // The text has alpha at the end and the number has it at the front; both mean red with
        // alpha 80.
        Assert.Equal(ColorUtils.ToRGBA("FF000080"), ColorUtils.ToARGB(0x80FF0000));
        Assert.Equal(new Color(0, 1, 0), ColorUtils.ToRGB(0xFF00FF00));
        // 0.5 of 255 is 127.5, which is rounded up to 128, or 80 in hexadecimal.
        Assert.Equal("FF8000", new Color(1, 0.5f, 0).EncodeColor());
        Assert.Equal("345678", 0x12345678.DecimalToHex());
        // Names are found in any case, and an unknown one gives white.
        Assert.Equal((new Color(0.5f, 0.5f, 0.5f), Color.White), (ColorUtils.ToColor("Grey"), ColorUtils.ToColor("orange")));
    }

    [Fact]
    public void Rectangles_take_corners_in_any_order()
    {
        // The corners are sorted into x 0 to 10 and y 5 to 20. SetX changes the rectangle itself,
        // and Shift returns one moved by 2, hence x = 3 with the size unchanged.
        var area = RectUtils.Create(10, 20, 0, 5);
        area.SetX(1);
        Assert.Equal(new Rect(3, 5, 10, 15), area.Shift(2, 0));
        Assert.True(new Vector3(1, 1, 1.0000001f).IsUniform() && !new Vector3(1, 1, 1.01f).IsUniform());
    }

    /// <summary>
    /// The digits are counted without the sign, and a number that is already longer is not cut.
    /// </summary>
    [Theory]
    [InlineData(7, 3, "007")]
    [InlineData(-42, 5, "-00042")]
    [InlineData(12345, 3, "12345")]
    public void Numbers_are_filled_with_zeros(int number, int digits, string expected) => Assert.Equal(expected, number.ZeroFill(digits));

    [Fact]
    public void Steps_wrap_around()
    {
        // One step past 4 in a range of 5 leads to 0, and one before 0 leads to 4. A length of 0
        // returns the number unchanged, where a remainder would throw.
        Assert.Equal([0, 4, 4], [4.Repeat(1, 5), 0.Repeat(-1, 5), 4.Repeat(9, 0)]);
        // The remainder of -3 by 2 is -1 in C#, so a comparison with 1 would not see it as odd.
        // Both limits belong to the range, and NaN lies in none.
        Assert.True((-3).IsOdd() && (-4).IsEven() && 5.Inrange(5, 5) && !float.NaN.Inrange(0, 1));
        Assert.True(1f.SafeEquals(1.0005f) && !1f.SafeEquals(1.002f));
    }

    [Fact]
    public void Members_of_enumerations_are_found_by_name_in_any_case()
    {
        Assert.True(EnumUtils.TryParse("friday", out DayOfWeek day) && day == DayOfWeek.Friday);
        Assert.False(EnumUtils.TryParse("friday", ignoreCase: false, out day));
        Assert.False(EnumUtils.IsEnum<DayOfWeek>(null));
        // With equal chances, 300 draws miss one of the seven days with a negligible chance.
        Assert.Equal(7, 300.ToSequence(EnumUtils.Random<DayOfWeek>).Distinct().Count());
        Assert.True(DayOfWeek.Friday.ContainsAny(DayOfWeek.Monday, DayOfWeek.Friday));
    }
}
