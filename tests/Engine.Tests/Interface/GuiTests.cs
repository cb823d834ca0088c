/*
 * Drives a screen that draws its controls anew in OnUpdate, and checks what taps, typing and the
 * wheel change in it. Places are given from the top left, as the controls use them, and TapAt
 * turns them into the centred ones of the base class.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public sealed class GuiTests : InterfaceTest
{
    readonly DeveloperScreen m_screen;

    public GuiTests() => m_screen = new SceneNode("screen").AddComponent<DeveloperScreen>();

    sealed class DeveloperScreen : SceneComponent
    {
        public string Text = "ab";
        public string Clicks = "";
        public Vector2 Scroll;

        protected override void OnUpdate()
        {
            if (GuiLayout.Button("first", option: new GuiOption(Height: 200))) Clicks += "f";
            Scroll = GuiLayout.BeginScrollView(Scroll);
            for (var i = 0; i < 20; i++)
                if (GuiLayout.Button($"{i}", option: new GuiOption(Height: 100))) Clicks += $"<{i}>";
            GuiLayout.EndScrollView();
            if (Gui.Button(new Rect(0, 0, 100, 50), "one")) Clicks += "1";
            Text = Gui.TextField(new Rect(0, 50, 576, 50), Text);
        }
    }

    /// <summary>A tap at a place from the top left.</summary>
    static void TapAt(float x, float y)
    {
        // The centre is (288, 512) from the top left and y grows upwards in Tap, so (300, 20)
        // becomes (12, 492).
        Tap(x - 288, 512 - y);
        Loop.Step(Frame);
    }

    [Fact]
    public void A_button_answers_once_for_each_click()
    {
        Loop.Run(0.1f);
        // All three places lie on different controls: "first" fills the top 200, "one" covers its
        // left corner and wins there, and row 0 begins at 200.
        TapAt(300, 20);
        TapAt(50, 20);
        TapAt(300, 250);
        Loop.Run(0.1f);
        Assert.Equal("f1<0>", m_screen.Clicks);
    }

    [Fact]
    public void A_field_takes_what_is_typed_and_what_the_program_sets()
    {
        Loop.Run(0.1f);
        m_screen.Text = "cd";
        Loop.Run(0.1f);
        TapAt(500, 75);
        Input.Type("!");
        Loop.Run(0.1f);
        Assert.Contains("!", m_screen.Text);
        Assert.Equal(3, m_screen.Text.Length);
    }

    [Fact]
    public void A_list_scrolls_as_far_as_it_has_rows()
    {
        Loop.Run(0.1f);
        Input.TurnWheel(new Vector2(0, -100));
        Loop.Run(0.1f);
        // The 20 rows take 2000 and the view has 1024 - 200 = 824, so scrolling ends at 1176. A
        // tap at 1000 then meets 1000 - 200 + 1176 = 1976, in row 19.
        Assert.Equal(20 * 100 - (1024 - 200), m_screen.Scroll.Y);
        TapAt(300, 1000);
        Assert.Equal("<19>", m_screen.Clicks);
    }
}
