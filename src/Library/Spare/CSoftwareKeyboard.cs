using Velda.Engine;

namespace DvkLibrary;

/// <summary>Opens a keyboard for one text and calls back when the player confirms it.</summary>
public class CSoftwareKeyboard : SceneComponent
{
    SoftwareKeyboard? mCmntKeyboard;
    Action? mInputAct;
    bool mIsOpenKeyboard;

    /// <summary>The layout that suits the text.</summary>
    public enum KEYBOARD_TYPE
    {
        DEFAULT = 0,
        ASCII = 1,
        NUMBER_PUNCTUATION = 2,
        URL = 3,
        NUMBER = 4,
        PHONE = 5,
        NAMEPHONE = 6,
        EMAIL = 7,
    }

    /// <summary>A keyboard that is open already is replaced. On a desktop the real keyboard serves every type alike.</summary>
    public void SetKeyboard(
        string text, KEYBOARD_TYPE type, Action? inputAct = null, bool autocorrection = true, bool multiline = false,
        bool secure = false, bool alert = false, string textPlaceholder = "")
    {
        mInputAct = inputAct;
        mIsOpenKeyboard = true;
        mCmntKeyboard = new SoftwareKeyboard(text, multiline);
    }

    public string GetText() => mCmntKeyboard!.Text;

    protected override void OnUpdate()
    {
        if (!mIsOpenKeyboard || mCmntKeyboard is null) return;
        mCmntKeyboard.Read();
        if (!mCmntKeyboard.IsDone && !mCmntKeyboard.IsCancelled) return;
        mIsOpenKeyboard = false;
        if (mCmntKeyboard.IsDone) mInputAct.Call();
    }
}

/// <summary>What the player types, until Enter confirms or Escape cancels it.</summary>
sealed class SoftwareKeyboard(string text, bool isMultiline)
{
    public string Text { get; private set; } = text;

    public bool IsDone { get; private set; }

    public bool IsCancelled { get; private set; }

    /// <summary>Takes in what was typed since the last frame.</summary>
    public void Read()
    {
        foreach (var character in Input.Typed) Text += character;
        if (Input.IsPressed(Key.Backspace) && Text.Length > 0) Text = Text[..^(Text.Length > 1 && char.IsLowSurrogate(Text[^1]) ? 2 : 1)];
        if (Input.IsPressed(Key.Escape)) IsCancelled = true;
        else if (Input.IsPressed(Key.Enter) && isMultiline) Text += '\n';
        else if (Input.IsPressed(Key.Enter)) IsDone = true;
    }
}
