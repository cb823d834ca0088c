/*
 * Checks small pieces that don't depend on each other: recolouring a PNG palette, replacing a
 * placeholder by a fitted copy, sorting and filtering cards, and judging the direction of a drag.
 * Each test makes its own input; Chunk and Png serve only the palette test.
 */
using System.Buffers.Binary;
using System.IO.Hashing;
using System.Numerics;
using Common;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class SharedPieceTests : StoreTest
{
    /// <summary>
    /// Only the lowest byte of the big-endian length is filled, so data may be at most 255 bytes
    /// long. The last four bytes are room for the checksum, which covers type and data but not the
    /// length.
    /// </summary>
    static byte[] Chunk(ReadOnlySpan<byte> type, params byte[] data)
    {
        byte[] chunk = [0, 0, 0, (byte)data.Length, .. type, .. data, 0, 0, 0, 0];
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(^4), Crc32.HashToUInt32(chunk.AsSpan(4..^4)));
        return chunk;
    }

    static byte[] Png(params byte[] palette) => [0x89, .. "PNG\r\n\u001A\n"u8, .. Chunk("PLTE"u8, palette), .. Chunk("IEND"u8)];

    [Fact]
    public void TheThirdColourOfAPaletteTurnsRedAndShortFilesAreRefused()
    {
        var png = Png(1, 2, 3, 4, 5, 6, 7, 8, 9);
        // The expected file carries a checksum of its own, so the converter must renew it along
        // with the colour.
        Assert.Equal(Png(1, 2, 3, 4, 5, 6, 255, 0, 0), ArmatPngConverter.Recolour(png));
        Assert.Equal(Png(1, 2, 3), ArmatPngConverter.Recolour(Png(1, 2, 3)));
        Assert.All(Enumerable.Range(0, png.Length), length => Assert.Null(ArmatPngConverter.Recolour(png.AsSpan(0, length))));
        // Index 8 follows the eight-byte signature and is the top byte of the palette's length,
        // which now reaches far beyond the file.
        png[8] = 0xFF;
        Assert.Null(ArmatPngConverter.Recolour(png));
    }

    /// <summary>
    /// The design is 200 by 200 and the place 100 by 50. Scaling uses the smaller ratio, 50 / 200 =
    /// 0.25, and leaves the part at 40 by 30; resizing takes each side by itself, 40 * 0.5 = 20 and
    /// 30 * 0.25 = 7.5, cut to 7. Depths add up: 10 + 5 = 15.
    /// </summary>
    [Theory]
    [InlineData("SCALE_SIZE", 0.25f, 40, 30)]
    [InlineData("WIDGET_SIZE", 1f, 20, 7)]
    public void ACopyTakesThePlaceholdersSizeAndDepthOnceThatShows(string style, float scale, int width, int height)
    {
        var holder = Build($"""
            <scene>
              <node name="Holder">
                <UIWidgetCloneChildBlueprint changeStyle="{style}" baseWidget="@place"
                    blueprintObject="@design" cloneParentObject="@place"/>
                <node name="Place" id="place" active="false"><Widget width="100" height="50" depth="10"/></node>
                <node name="Design" id="design">
                  <Widget width="200" height="200"/>
                  <UIWidgetCloneChildBlueprintRoot baseWidget="@design"/>
                  <node name="Part"><Widget width="40" height="30" depth="5"/></node>
                </node>
              </node>
            </scene>
            """);
        var placeholder = holder.GetComponent<UIWidgetCloneChildBlueprint>()!;
        Loop.Run(0.1f);
        Assert.Null(placeholder.CloneObject);
        holder.Transform.Find("Place")!.Node.SetActive(true);
        Loop.Run(0.1f);
        var copy = placeholder.CloneObject!.Transform;
        var part = copy.Find("Part")!.GetComponent<Widget>()!;
        Assert.Equal((scale, width, height, 15), (copy.Parent!.LocalScale.X, part.Width, part.Height, part.Depth));
    }

    [Fact]
    public void EqualCardsKeepOneOrderInBothDirectionsAndNoWeaponMeansAll()
    {
        // 19901011 drops out as material. The last three tie on rarity and stay in ascending order
        // of id, although the rule sorts downwards.
        List<CardDataWithMst> cards = [new(10201011), new(10102011), new(19901011), new(10101012), new(10101011)];
        var rule = new SortDialog.SortRule
        {
            SortCriterion = SORT_CRITERION.RARITY,
            IsAscending = false,
            WeaponTypes = new bool[7],
            DisplaysMaterial = false,
        };
        Assert.Equal([10102011u, 10101011, 10101012, 10201011], SortUtil.CreateSortedCardList(cards, rule).Select(card => card.CardId));
    }

    [Theory]
    [InlineData(69f, true)]
    [InlineData(71f, false)]
    [InlineData(180f, false)]
    public void OnlyADragInItsDirectionCarriesAMember(float degrees, bool carries)
    {
        // Sine comes first, so the angle is measured from the upward direction passed to Fits. The
        // limit lies between 69 and 71 degrees.
        var (across, along) = MathF.SinCos(float.DegreesToRadians(degrees));
        Assert.Equal(carries, MemberDrag.Fits(new Vector2(across, along) * 12f, Vector2.UnitY));
    }
}
