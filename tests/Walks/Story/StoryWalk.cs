namespace Velda.Walks;

/// <summary>What the walks through stories share.</summary>
abstract class StoryWalk : Walk
{
    protected const string Cursor = "Window/Cursor", Words = "MessageWindow/Window/Text";

    /// <summary>From the title, past the first download, to the story of a player who is in the tutorial.</summary>
    protected void UntilStory() => Until(() => AdvManager.IsPlaying, 600, () =>
    {
        if (DataDownLoadUIRoot.IsStartBtnActive) TapAt(0, -406);
        else GoOn();
    });

    /// <summary>One step of a reader who goes on as soon as he can.</summary>
    protected void Read()
    {
        if (DialogBehaviour.ExistsActiveDialog) CloseDialog();
        else if (CanTap("AcquireCardUI/Close")) Tap("AcquireCardUI/Close");
        else if (NavigationUI.IsPlaying || Shows(Words)) TapAt(0, 100);
        else Wait(0.2f);
    }

    /// <summary>Reads on until a text with these words stands complete.</summary>
    protected void ReadTo(string words) => Until(() => Shows(Cursor) && Text(Words).Contains(words), 240, Read, words);

    /// <summary>Plays scripts over the present screen, and waits for their first line.</summary>
    protected void Open(params string[] scripts)
    {
        var screen = Find<SceneBase>().Node;
        var hasBegun = false;
        void Begin(AdvManager story) => hasBegun = true;
        AdvManager.Began += Begin;
        AdvManager.PlayOver(scripts, screen.SetActive, null);
        Until(() => hasBegun);
        AdvManager.Began -= Begin;
    }

    /// <summary>One step of a player who skips every script.</summary>
    protected void Skip()
    {
        Back();
        Wait(2.5f);
    }

    protected void UntilOver(Action? meanwhile = null)
    {
        Until(() => !AdvManager.IsPlaying, 600, meanwhile);
        Wait(0.4f);
    }
}
