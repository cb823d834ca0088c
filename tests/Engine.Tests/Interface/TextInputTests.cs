/*
 * Drives a text input with typed text, key presses and taps, and checks its value, its selection
 * and what its label shows. The constructor puts the input on a frame of 200 by 40 in the middle
 * of the screen, with the label below it in the tree. Type and Press hand over their input and
 * then step one frame; tests that need two inputs in the same frame call Input directly before
 * them. After Enter the tests run the loop for 0.2 seconds before they look at the outcome.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class TextInputTests : InterfaceTest
{
    readonly TextInput m_input;
    readonly Label m_label;

    public TextInputTests()
    {
        var frame = Add<Widget>(Root, "input", 0, 0, 200, 40);
        m_label = Add<Label>(frame.Node, "label", 0, 0, 200, 40);
        m_label.GetComponent<BoxArea>()!.Enabled = false;
        m_label.Pivot = Pivot.Left;
        m_input = frame.Node.AddComponent<TextInput>();
        m_input.Placeholder = "名前";
        m_input.Value = "";
        // Added to an active node, the input is enabled at once, before it has its placeholder and
        // value. Switched off and on, it is enabled again with both in place.
        m_input.Enabled = false;
        m_input.Enabled = true;
    }

    static void Type(string text)
    {
        Input.Type(text);
        Loop.Step(Frame);
    }

    static void Press(Key key)
    {
        Input.PressKey(key);
        Loop.Step(Frame);
        Input.ReleaseKey(key);
    }

    [Fact]
    public void TypingGoesToTheSelectedInput()
    {
        var (changes, submitted) = (new List<string>(), "");
        m_input.Changed = changes.Add;
        m_input.Submitted = value => submitted = value;
        Assert.Equal("名前", m_label.Text);
        Type("lost");
        Tap(0, 0);
        Type("れん");
        Press(Key.Left);
        // The caret stands between the two letters after Key.Left, so these eight go in the
        // middle: 2 + 8 gives the ten letters counted below.
        Type("[ff0000]");
        Assert.Equal("れ[ff0000]ん", m_label.Text);
        // Nothing that a player types is markup.
        Assert.Equal(10, m_label.LetterCount);
        Press(Key.Enter);
        Loop.Run(0.2f);
        Assert.Equal(("れ[ff0000]ん", false), (submitted, m_input.IsSelected));
        // Moving the caret reports no change, and neither does text typed while the input is not
        // selected.
        Assert.Equal(["れん", "れ[ff0000]ん"], changes);
        Tap(0, 200);
        Type("lost");
        Assert.Equal("れ[ff0000]ん", m_input.Value);
    }

    [Fact]
    public void TheLimitHoldsAndNoCharacterIsHalved()
    {
        m_input.Limit = 4;
        m_input.IsSelected = true;
        // The limit counts UTF-16 units. The emoji takes two, so 3 + 2 exceeds 4 and it is dropped
        // whole; after a Backspace 2 + 2 fits, and the "e" behind it does not.
        Type("abc😀");
        Assert.Equal("abc", m_input.Value);
        Press(Key.Backspace);
        Type("😀e");
        Assert.Equal("ab😀", m_input.Value);
        Press(Key.Backspace);
        Assert.Equal("ab", m_input.Value);
        Clipboard.Text = "one\ntwo";
        Press(Key.Home);
        Input.PressKey(Key.LeftControl);
        Press(Key.V);
        Input.ReleaseKey(Key.LeftControl);
        // Two units are free, so the paste at the start is cut to "on", before its line break.
        Assert.Equal("onab", m_input.Value);
    }

    [Fact]
    public void TwoPressesInOneFrameRemoveTwoLetters()
    {
        m_input.IsSelected = true;
        Type("abcd");
        // No step follows this press, so it shares its frame with the next one.
        Input.PressKey(Key.Backspace);
        Press(Key.Backspace);
        Assert.Equal("ab", m_input.Value);
    }

    [Fact]
    public void EnterThatEndsAConversionStaysInTheInput()
    {
        m_input.IsSelected = true;
        // Handed over without a step, the text arrives in the same frame as the first Enter.
        Input.Type("月の");
        Press(Key.Enter);
        // Some input methods take their time.
        Press(Key.Enter);
        Loop.Step(Frame);
        Type("夜");
        Loop.Run(0.2f);
        Assert.Equal(("月の夜", true), (m_input.Value, m_input.IsSelected));
    }

    [Fact]
    public void ALongLineShowsTheCaret()
    {
        m_input.IsSelected = true;
        Type("あいうえおかきくけこさしすせそ");
        Assert.EndsWith("そ", m_label.Text);
        // By the tap further down a letter is 24 wide, so 15 letters need 360 and the frame has
        // 200.
        Assert.True(m_label.LetterCount < 10);
        Press(Key.Home);
        Assert.StartsWith("あ", m_label.Text);
        // The third letter begins at 48.
        Tap(-100 + 50, 0);
        Type("x");
        Assert.Equal("あいxう", m_input.Value[..4]);
        // Whoever cuts it when the player has left it shows what is kept.
        Press(Key.End);
        m_input.Submitted = value => m_input.Value = value[..4];
        Press(Key.Enter);
        Loop.Run(0.2f);
        Assert.Equal("あいxう", m_label.Text);
    }

    [Fact]
    public void EscapeLeavesTheInputBeforeItGoesBack()
    {
        var backs = 0;
        Pointer.BackPressed += GoBack;
        m_input.IsSelected = true;
        Press(Key.Escape);
        Assert.Equal((false, 0), (m_input.IsSelected, backs));
        // A frame passes with the key up, so that the next Escape is a new press.
        Loop.Step(Frame);
        Press(Key.Escape);
        Pointer.BackPressed -= GoBack;
        Assert.Equal(1, backs);

        void GoBack() => backs++;
    }

    [Fact]
    public void AKeyIsDownForAFrameHoweverShortThePress()
    {
        Input.PressKey(Key.Escape);
        Input.ReleaseKey(Key.Escape);
        Loop.Step(Frame);
        Assert.True(Input.IsDown(Key.Escape));
        Loop.Step(Frame);
        Assert.False(Input.IsDown(Key.Escape));
    }
}
