/*
 * Checks the life of dialogs: the order of their open and close callbacks, the input they block
 * while they pop, and the queue of error dialogs. Bare dialogs made in code serve the first tests;
 * the later ones load the scenes of the common and the error dialog and reach the topmost one
 * through DialogBehaviour.ActiveStack. Each step of a dialog takes time, so a test runs Loop for
 * about one Tween after each Open or Close before it looks at m_heard.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class DialogTests : ScreenTest
{
    /// <summary>
    /// Time in seconds after which an opening or a closing is expected to be over.
    /// </summary>
    const float Tween = 0.2f;

    readonly List<string> m_heard = [];

    sealed class BareDialog : DialogBehaviour;

    BareDialog AddDialog()
    {
        var node = new SceneNode("dialog", Root.Transform);
        // Switched off before it gets its component, so the dialog starts out closed and Open has
        // something to do.
        node.SetActive(false);
        var dialog = node.AddComponent<BareDialog>();
        dialog.mOnOpen += () => m_heard.Add("open");
        dialog.mOnOpened += () => m_heard.Add("opened");
        dialog.mOnClose += () => m_heard.Add("close");
        // Notes whether the node is still on at that moment. "closed False" means that it was
        // already hidden when the callback came.
        dialog.mOnClosed += () => m_heard.Add($"closed {dialog.Node.ActiveSelf}");
        return dialog;
    }

    [Fact]
    public void ADialogTellsOfEachStepOnceAndMayOpenAgainAtItsEnd()
    {
        var dialog = AddDialog();
        dialog.mOpenedOnce = () => m_heard.Add("opened once");
        dialog.Open();
        // The dialog is already opening, so this call changes nothing: "open" is told once and the
        // stack holds the dialog once. The Close that follows also comes too soon and is dropped
        // together with its callback.
        dialog.Open();
        dialog.Close(() => m_heard.Add("too early"));
        Assert.Equal([dialog], DialogBehaviour.ActiveStack);
        Loop.Run(Tween);
        Assert.Equal(["open", "opened", "opened once"], m_heard);

        m_heard.Clear();
        // Open runs as the closing callback, so the dialog must be ready to open again by then.
        // The second Close falls into the closing and is dropped. Two Tweens cover one closing and
        // one opening, and "opened once" is missing because mOpenedOnce was used up the first
        // time.
        dialog.Close(dialog.Open);
        dialog.Close(() => m_heard.Add("too late"));
        Loop.Run(Tween * 2);
        Assert.Equal(["close", "closed False", "open", "opened"], m_heard);
        Assert.True(dialog.IsOpening);
    }

    [Fact]
    public void NoButtonReactsWhileADialogPopsEvenWhenTheGameStandsStill()
    {
        AddButton(0, 0, () => m_heard.Add("click"));
        var dialog = AddDialog();
        // Stops the game's time. The dialog and the button's click must get on without it, or
        // nothing beyond "open" would be heard.
        Clock.Scale = 0f;
        dialog.Open();
        Loop.Step(Frame);
        // One frame into the opening, so this tap is lost; the same tap after the opening counts.
        Tap(0, 0);
        Loop.Run(0.3f);
        Assert.Equal(["open", "opened"], m_heard);
        Tap(0, 0);
        Loop.Run(0.3f);
        Assert.Equal(["open", "opened", "click"], m_heard);
    }

    [Fact]
    public void AMessageActsAfterItHasClosedAndTheBackKeyMeansNo()
    {
        LoadScene("CommonDialogUI");
        Dialog.CreateDialog("title", "text", "no", () => m_heard.Add("no"), "yes", () => m_heard.Add("yes"), isFade: true)!.Open();
        Loop.Run(Tween);
        // Hits the button that says yes. Its action waits for the pop and then for the dialog to
        // close, so nothing is heard after 0.15 s, and "yes" comes by 0.55 s.
        Tap(116, -128);
        Loop.Run(0.15f);
        Assert.Empty(m_heard);
        Loop.Run(0.4f);
        Assert.Equal(["yes"], m_heard);
        Assert.False(DialogBehaviour.ExistsActiveDialog);

        Dialog.CreateDialog("title", "text", "no", () => m_heard.Add("no"), "yes", () => m_heard.Add("yes"), isFade: true)!.Open();
        Loop.Run(Tween);
        // The last entry of the stack is the dialog in front. It answers true because it took the
        // key, and then closes with the action of the no button.
        Assert.True(DialogBehaviour.ActiveStack[^1].CloseByAndroidBackKey());
        Loop.Run(Tween);
        Assert.Equal(["yes", "no"], m_heard);
    }

    [Fact]
    public void AMessageThatAButtonPutsUpIsNotToldOfTheLastOnesEnd()
    {
        LoadScene("CommonDialogUI");
        Dialog.CreateCloseDialog("", "question", () =>
        {
            var progress = Dialog.CreateNonButtonDialog("", "progress", isFade: true)!;
            // Set while the question is still ending. It has to wait for the end of the progress
            // message, so after two Tweens only "question ended" may be heard.
            progress.mClosedOnce = () => m_heard.Add("progress ended");
            progress.Open();
        }, isFade: true)!.Open();
        Loop.Run(Tween);
        DialogBehaviour.ActiveStack[^1].Close(() => m_heard.Add("question ended"));
        Loop.Run(Tween * 2);
        Assert.Equal(["question ended"], m_heard);
        DialogBehaviour.ActiveStack[^1].Close();
        Loop.Run(Tween);
        Assert.Equal(["question ended", "progress ended"], m_heard);
    }

    [Fact]
    public void ErrorsWaitForOneAnother()
    {
        LoadScene("ErrorDialogUI");
        // All three are opened at once, but only the first shows; the others wait for their turn.
        // Each callback keeps its own name.
        foreach (var name in new[] { "first", "second", "third" })
            Dialog.CreateErrorDialog(name, "text", () => m_heard.Add(name), isFade: true)!.Open();
        var dialog = ErrorDialogManager.Instance.GetDialog(ErrorDialogManager.DialogType.Dialog1)!;
        for (var i = 0; i < 3; i++)
        {
            Loop.Run(Tween);
            // The title is noted while the dialog shows and the callback adds the same name when
            // it closes, hence each name twice in a row. A title out of turn would break the
            // pairs.
            m_heard.Add(dialog.Title);
            dialog.CloseByAndroidBackKey();
            Loop.Run(Tween / 2 + Frame);
        }
        Loop.Run(Tween);
        Assert.Equal(["first", "first", "second", "second", "third", "third"], m_heard);
        Assert.False(dialog.IsShown);
    }

    [Fact]
    public void AnErrorInTheLogShowsOneDialogEvenWhenShowingItFails()
    {
        ExpectError("lost");
        ExpectError("broken");
        // Without its scene the manager has no dialog to show: the hook must neither throw nor call itself.
        var manager = ErrorDialogManager.Instance;
        Log.Error("lost");
        Assert.False(manager.IsOpened());

        // The manager made without a dialog has to go, so that the one from the scene answers in
        // the second half.
        SceneObject.DestroyNow(manager.Node);
        LoadScene("ErrorDialogUI");
        Log.Warning("harmless");
        Assert.False(DialogBehaviour.ExistsActiveDialog);
        Log.Error("broken");
        // Comes while the dialog for "broken" is up and must not queue another: a single Close is
        // enough for IsShowing to become false.
        Log.Error("broken too");
        Loop.Run(Tween);
        Assert.True(ErrorDialogManager.Instance.IsOpened());
        DialogBehaviour.ActiveStack[^1].Close();
        Loop.Run(Tween * 2);
        Assert.False(ErrorDialogManager.IsShowing);
    }

    [Fact]
    public void AnErrorCanBeAnsweredWhileAScreenWaitsWithItsButtonsBlocked()
    {
        LoadScene("ErrorDialogUI");
        // Stands for a screen that blocks its buttons while it waits. The block is lifted while
        // the error dialog is open, so its button can be tapped, and is back once the dialog has
        // closed.
        UIButtonEvent.AlwaysInputEnable = false;
        Dialog.CreateConnectErrorDialog("", "lost", null, () => m_heard.Add("retry"), isFade: true)!.Open();
        Loop.Run(Tween);
        Assert.False(UIButtonEvent.AlwaysBlocksInput);
        Tap(118, -132);
        Loop.Run(0.5f);
        Assert.Equal(["retry"], m_heard);
        Assert.True(UIButtonEvent.AlwaysBlocksInput);
    }
}
