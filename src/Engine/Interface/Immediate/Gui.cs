namespace Velda.Engine;

/// <summary>
/// Controls for developer screens: a component asks for them again in each update and has no widgets to keep. They lie
/// over everything else, at places in pixels from the screen's top left.
/// </summary>
public static class Gui
{
    const int Layer = 31;
    const int AboveAll = short.MaxValue;

    static readonly List<GuiControl> s_plain = [];
    static readonly List<GuiControl> s_fields = [];
    static int s_plainCount;
    static int s_fieldCount;
    static SceneNode? s_root;

    static Gui() => Loop.On(FramePhase.LateUpdate, EndFrame);

    public static void Label(Rect area, string text, GuiStyle? style = null) =>
        Show(area, text, style ?? GuiStyle.Label, isTouchable: false);

    /// <summary>A background that keeps touches from what lies behind.</summary>
    public static void Box(Rect area, string text, GuiStyle? style = null) => Show(area, text, style ?? GuiStyle.Box, isTouchable: true);

    /// <summary>True in the frame in which it is clicked.</summary>
    public static bool Button(Rect area, string text, GuiStyle? style = null) =>
        Show(area, text, style ?? GuiStyle.Button, isTouchable: true).TakeClick(text);

    /// <summary>Gives back the text as the player has changed it.</summary>
    public static string TextField(Rect area, string text, GuiStyle? style = null)
    {
        var field = Next(s_fields, ref s_fieldCount, isField: true);
        field.Show(area, text, style ?? GuiStyle.TextField, Depth, isTouchable: true);
        return field.Edit(text);
    }

    /// <summary>Ends the typing. Fields are told apart by their order, so what is typed must not outlast a change of it.</summary>
    internal static void LeaveFields() => s_fields.ForEach(static field => field.Leave());

    /// <summary>Later controls lie above earlier ones; each takes two steps, for its background and its text.</summary>
    static int Depth => 2 * (s_plainCount + s_fieldCount);

    static GuiControl Show(Rect area, string text, GuiStyle style, bool isTouchable)
    {
        var control = Next(s_plain, ref s_plainCount, isField: false);
        control.Show(area, text, style, Depth, isTouchable);
        return control;
    }

    static GuiControl Next(List<GuiControl> controls, ref int count, bool isField)
    {
        if (s_root == null) s_root = CreateRoot();
        if (count == controls.Count) controls.Add(GuiControl.Create(s_root.Transform, isField));
        return controls[count++];
    }

    static SceneNode CreateRoot()
    {
        s_plain.Clear();
        s_fields.Clear();
        var root = new SceneNode("gui") { Layer = Layer };
        root.SurviveSceneChange();
        root.AddComponent<ScreenRoot>();
        root.AddComponent<Panel>().SortingOrder = AboveAll;
        var camera = new SceneNode("camera", root.Transform).AddComponent<Camera>();
        camera.Mask = 1u << Layer;
        // Only a developers' menu has a place above.
        camera.Order = int.MaxValue - 1;
        camera.Clears = false;
        return root;
    }

    static void EndFrame()
    {
        if (s_root == null) return;
        s_root.GetComponent<ScreenRoot>()!.ManualHeight = Screen.Height;
        Hide(s_plain, ref s_plainCount);
        Hide(s_fields, ref s_fieldCount);
    }

    static void Hide(List<GuiControl> controls, ref int used)
    {
        for (var i = used; i < controls.Count; i++) controls[i].Node.SetActive(false);
        used = 0;
    }
}
