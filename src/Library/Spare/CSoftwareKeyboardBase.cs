/*
 * Redraws the panel every frame while it is open and keeps the text in a field, which stays
 * readable through getText after OK closes it.
 */
using Velda.Engine;

namespace DvkLibrary;

/// <summary>A plain panel over the whole screen in which a text is typed.</summary>
public class CSoftwareKeyboardBase : SceneComponent
{
    const int RowHeight = 50;

    string mInputStr = "";
    bool mIsInputOpen;

    public void setIsOpen(bool isOpen) => mIsInputOpen = isOpen;

    public bool getIsOpen() => mIsInputOpen;

    public void setText(string text) => mInputStr = text;

    public string getText() => mInputStr;

    protected override void OnUpdate()
    {
        if (!mIsInputOpen) return;
        int width = Screen.Width, height = Screen.Height;
        Gui.Box(new Rect(0, 0, width, height), "input");
        // Leaves one row free above and one below for the button: at height 720 the field spans 50
        // to 670 and the button 670 to 720.
        mInputStr = Gui.TextField(new Rect(0, RowHeight, width, height - 2 * RowHeight), mInputStr);
        if (Gui.Button(new Rect(0, height - RowHeight, width, RowHeight), "OK")) mIsInputOpen = false;
    }
}
