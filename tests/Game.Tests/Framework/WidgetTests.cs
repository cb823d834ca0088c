/*
 * Tests the game's widgets one at a time, without a full screen. Build writes a scene of one node
 * as XML, reads it the way scene files are read and hangs a copy below Root; a test then changes
 * the component, runs the loop where time matters and compares sizes, positions or colours. Most
 * expected numbers can be worked out from the sizes in the markup.
 */
using Common;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class WidgetTests : ScreenTest
{
    /// <summary>
    /// Counts finished gauge movements. xUnit makes a new instance for each test, so it starts at
    /// zero.
    /// </summary>
    int m_ends;

    SpriteWidget AddSprite(string name = "sprite", int width = 100, int height = 100)
    {
        var sprite = new SceneNode(name, Root.Transform).AddComponent<SpriteWidget>();
        sprite.SetSize(width, height);
        return sprite;
    }

    /// <summary>A component as a scene file sets it up.</summary>
    T Build<T>(string fields, string others = "") where T : SceneComponent
    {
        var text = $"""<scene><node name="it" id="it">{others}<{typeof(T).FullName} {fields}/></node></scene>""";
        var node = SceneBuilder.Build(new SceneXml(_ => null).ReadScene(text, "test"))[0];
        return SceneObject.Instantiate(node, Root.Transform).GetComponent<T>()!;
    }

    const string Bars = """
        <node name="fore" id="fore"><SpriteWidget style="Filled"/></node><node name="less" id="less"><SpriteWidget style="Filled"/></node>
        """;

    [Fact]
    public void WhatAGaugeLosesShowsForAMomentBehindIt()
    {
        var gauge = Build<UIGauge>("""foreGauge="@fore" backGaugeDecrease="@less" """, Bars);
        gauge.NotifyProductionComplete = () => m_ends++;
        gauge.Change(0.25f);
        Loop.Run(0.4f);
        // The front bar drops at once, while the bar behind it still shows the old value after 0.4
        // seconds.
        Assert.Equal((0.25f, 1f), (gauge.ForeGauge!.FillAmount, gauge.BackGaugeDecrease!.FillAmount));
        Loop.Run(0.4f);
        Assert.InRange(gauge.BackGaugeDecrease.FillAmount, 0.3f, 0.8f);
        gauge.Change(0.1f);
        // A change during the movement makes the back bar jump to 0.25, the value the first change
        // was heading for, and start again from there.
        Assert.Equal((0.1f, 0.25f), (gauge.ForeGauge.FillAmount, gauge.BackGaugeDecrease.FillAmount));
        Loop.Run(1.2f);
        // Two changes give one completion, because the second cut the first short.
        Assert.Equal((0.1f, 1), (gauge.BackGaugeDecrease.FillAmount, m_ends));
    }

    [Fact]
    public void AGaugeOfFixedSpeedTakesItsTimeAndEveryCurveArrives()
    {
        var gauge = Build<UIGauge>("""foreGauge="@fore" delay="0" """, Bars);
        // The way from 1 to 0.5 at a speed of 0.25 per second takes 2 seconds, so the gauge still
        // moves after 1.8 and rests after 2.2.
        gauge.SetFixSpeed(0.25f);
        // This curve ends at 0.9 of the way. The gauge must still finish on exactly 0.5.
        gauge.SetProductionCurve(ProductionCurve.Custom, static share => share * 0.9f);
        gauge.Change(0.5f);
        Loop.Run(1.8f);
        Assert.True(gauge.IsProducing);
        Loop.Run(0.4f);
        Assert.Equal((false, 0.5f), (gauge.IsProducing, gauge.ProductionValue));
    }

    /// <summary>
    /// Float division does not throw: 0 / 0 is NaN and has to show as empty, 5 / 0 is infinity and
    /// shows as full, and -0.1 is held at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(5, 0, 1)]
    [InlineData(-1, 10, 0)]
    public void AGaugeStandsAnyValueAndAnyMaximum(float value, float most, float shown)
    {
        var gauge = Build<UIGauge>("""foreGauge="@fore" """, Bars);
        gauge.Change(value / most);
        Loop.Run(1.2f);
        Assert.Equal(shown, gauge.ForeGauge!.FillAmount);
    }

    [Fact]
    public void ALabelTakesItsStyleWhileItIsGrayedOut()
    {
        var label = Build<UILabelColor>("", """<Label/><UIGrayOut/>""").GetComponent<Label>()!;
        label.SetGrayOut(true);
        label.SetColorType(UILabelColorType.COMMON_BUTTON_RED);
        // Graying out halves the colours, also those of a style that is set while it lasts.
        // Lifting it must bring back the full values of the new style, not of the old one.
        Assert.Equal((Color.White.R / 2f, 148 / 255f / 2f), (label.Color.R, label.EffectColor.R));
        label.SetGrayOut(false);
        Assert.Equal((Color.White, 148 / 255f), (label.Color, label.EffectColor.R));
    }

    /// <summary>
    /// Places run from the units digit to the left. Digits 20 wide with a spacing of 2 stand 18
    /// apart, so spacing is an overlap. 507 reaches from 0 to -36, and Left and Center shift that
    /// row by 36 and 18.
    /// </summary>
    [Theory]
    [InlineData(507, UISpriteNumber.Anchor.Right, "0 -18 -36")]
    [InlineData(507, UISpriteNumber.Anchor.Left, "36 18 0")]
    [InlineData(507, UISpriteNumber.Anchor.Center, "18 0 -18")]
    [InlineData(0, UISpriteNumber.Anchor.Center, "0")]
    [InlineData(uint.MaxValue, UISpriteNumber.Anchor.Right, "0 -18 -36 -54 -72 -90 -108 -126 -144 -162")]
    public void DigitsStandSideBySide(uint value, UISpriteNumber.Anchor anchor, string places)
    {
        var number = Build<UISpriteNumber>($"""baseSprite="@digit" anchor="{anchor}" spacing="2" """,
            """<node name="digit" id="digit"><SpriteWidget width="20"/></node>""");
        number.Node.GetComponentInChildren<SpriteWidget>(includeInactive: true)!.SpriteName = "num_0";
        // Four digits are shown first, so a shorter number has to get rid of sprites that are
        // already there.
        number.SetNumber(1234, isGrayout: false);
        number.SetNumber(value, isGrayout: false);
        var digits = number.Node.GetComponentsInChildren<SpriteWidget>();
        Assert.Equal(places, string.Join(' ', digits.Select(digit => digit.Transform.LocalPosition.X)));
        // The last character of a sprite's name is its digit. The sprites come units first, hence
        // the Reverse.
        Assert.Equal($"{value}", string.Concat(digits.Select(digit => digit.SpriteName[^1]).Reverse()));
    }

    /// <summary>
    /// The heights 40 and 60 add up to 100; the hidden widget of 200 takes no room. Centred, the
    /// stack begins at 50, so the middles lie at 50 - 20 = 30 and 10 - 30 = -20.
    /// </summary>
    [Theory]
    [InlineData(UIWidgetStack.Direction.Top_Down, -20, -70, 100, -50)]
    [InlineData(UIWidgetStack.Direction.Bottom_Up, 20, 70, 100, 50)]
    [InlineData(UIWidgetStack.Direction.Center_Vertical, 30, -20, 100, 0)]
    public void WidgetsAreStackedAndFramed(UIWidgetStack.Direction direction, float first, float second, float height, float middle)
    {
        var stack = Build<UIWidgetStack>($"""direction="{direction}" """);
        var widgets = new[] { AddSprite(height: 40), AddSprite(height: 200), AddSprite(height: 60) };
        widgets[1].Node.SetActive(false);
        // A pivot in the corner separates a widget's position from its middle, so stacking by
        // position alone would fail here.
        widgets[2].Pivot = Pivot.TopLeft;
        foreach (var widget in widgets) stack.Push(widget);
        stack.Reposition();
        Assert.Equal((first, second), (MiddleOf(widgets[0]), MiddleOf(widgets[2])));
        Assert.Equal((height, middle), (stack.Widget!.Height, MiddleOf(stack.Widget)));

        float MiddleOf(Widget widget) => MathF.Round(stack.Transform.ToLocal(widget.WorldCenter).Y, 2);
    }

    /// <summary>
    /// Five cells of 100 by 80 with three per line make 300 by 160. With 0 per line they all stand
    /// in one row of 500, and an empty grid leaves a frame of 2 by 2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, 2)]
    [InlineData(5, 3, 300, 160)]
    [InlineData(5, 0, 500, 80)]
    public void AFrameFollowsItsGrid(int count, int perLine, int width, int height)
    {
        var frame = Build<UIGridWidget>("""grid="@grid" """,
            $"""<node name="grid" id="grid"><Grid cellWidth="100" cellHeight="80" maxPerLine="{perLine}"/></node>""");
        var grid = frame.Node.GetComponentInChildren<Grid>()!;
        for (var i = 0; i < count; i++) _ = new SceneNode("cell", grid.Transform);
        grid.Reposition();
        var widget = frame.GetComponent<Widget>()!;
        Assert.Equal((width, height), (widget.Width, widget.Height));
        // The first cell is centred on the grid's origin, so the middle of a 300 wide grid lies at
        // (300 - 100) / 2 = 100.
        if (count > 0) Assert.Equal((width - 100) / 2f, frame.Transform.LocalPosition.X, 2);
    }

    [Fact]
    public void AFrameEnclosesWhatIsBelowItWithoutMovingThat()
    {
        var frame = Build<UIBorderWidget>("", """
            <SpriteWidget/>
            <node name="a" position="-100 0"><SpriteWidget width="40" height="40"/></node>
            <node name="b" position="50 30"><SpriteWidget width="100" height="20"/></node>
            <node name="hidden" position="500 0" active="false"><SpriteWidget/></node>
            """).GetComponent<Widget>()!;
        // "a" covers -120 to -80 across and -20 to 20 up, "b" 0 to 100 and 20 to 40. Together that
        // is 220 by 60 around (-10, 10); the hidden node does not count.
        Assert.Equal((220, 60, -10f, 10f), (frame.Width, frame.Height, frame.Transform.LocalPosition.X, frame.Transform.LocalPosition.Y));
        // The frame moved by -10, so the child's local position grows from 50 to 60 to keep its
        // place on the screen.
        Assert.Equal(60f, frame.Transform.Find("b")!.LocalPosition.X, 2);
    }

    [Fact]
    public void EffectsTakeTheOrderOfThePanelThatTheyStandOn()
    {
        var effects = Build<EffectPanelLayerSetter>("""effectObject="@light" """,
            """<node name="light" id="light"><ParticleSystem/><node name="spark"><ParticleSystem sortingOrder="5"/></node></node>""");
        var panel = new SceneNode("panel", Root.Transform).AddComponent<Panel>();
        effects.Transform.SetParent(panel.Transform);
        // The second round shows that an effect's own order is added to the panel's afresh: 405
        // for the spark, where adding to the last result would give 705.
        foreach (var order in new[] { 300, 400 })
        {
            panel.SortingOrder = order;
            effects.SetEffectLayer();
            Assert.Equal([order, order + 5],
                effects.Node.GetComponentsInChildren<EffectRenderer>().Select(static effect => effect.SortingOrder));
        }
    }

    /// <summary>
    /// Without adding, the effect's own order 3 is replaced by 9999; with it, the result is 9999 +
    /// 3. The component then disables itself, so the sum is not made twice.
    /// </summary>
    [Theory]
    [InlineData(false, 9999)]
    [InlineData(true, 10002)]
    public void CharactersPutTheirEffectsIntoOneLayerOnce(bool adds, int order)
    {
        var layers = Build<SortingLayers>($"""addSorting="{(adds ? "true" : "false")}" """, """<ParticleSystem sortingOrder="3"/>""");
        Loop.Run(0.2f);
        var effect = layers.GetComponent<EffectRenderer>()!;
        Assert.Equal(("Character", order, false), (effect.SortingLayer, effect.SortingOrder, layers.Enabled));
    }

    /// <summary>
    /// 1080 pixels over 576 units is 1.875 pixels per unit, so a height of 2340 gives 1248 units
    /// for Device, while Velda stays at 1024. A screen wider in proportion keeps the height of 1024
    /// and gains width.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, UIFitScreenWidget.Target.Device, 576, 1024)]
    [InlineData(1080, 2340, UIFitScreenWidget.Target.Device, 576, 1248)]
    [InlineData(1080, 2340, UIFitScreenWidget.Target.Velda, 576, 1024)]
    [InlineData(1366, 1920, UIFitScreenWidget.Target.Velda, 730, 1024)]
    public void ScreensAreMeasuredInUnits(float width, float height, UIFitScreenWidget.Target target, float unitsWide, float unitsHigh) =>
        Assert.Equal(new(unitsWide, unitsHigh), UIFitScreenWidget.GetScreenSize(new(width, height), target));
}
