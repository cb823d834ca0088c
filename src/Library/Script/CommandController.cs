namespace DvkLibrary;

/// <summary>
/// Plays a script line by line: each line names a command, which runs until it reports its end. In multiple mode the
/// next line starts without waiting. Its owner calls <see cref="Update"/> once a frame.
/// </summary>
public class CommandController : IDisposable
{
    const int NoJump = -1;

    readonly CommandList mCommandList = new();
    readonly List<ICommand> mExeCommandList = [];
    int mCurrentIndex;
    int mJumpIndex = NoJump;
    bool mIsEnd;

    /// <summary>The last line is behind.</summary>
    public event Action? mEnded;

    /// <summary>Given to every command that starts.</summary>
    public bool IsMultiple { get; set; }

    /// <summary>Where the classes are looked up; must be set before the start.</summary>
    public CommandRegistry? Assembly { get; set; }

    public string Separator { get; set; } = "|";

    /// <summary>Makes the class name from the first field of a line.</summary>
    public string TypeFormat { get; set; } = "{0}Command";

    /// <summary>The line that was started last.</summary>
    public int CurrentIndex => mCurrentIndex;

    public int Count => mCommandList.Count;

    bool IsOver => mCurrentIndex >= mCommandList.Count;

    int NextIndex => mJumpIndex != NoJump ? mJumpIndex : mCurrentIndex + 1;

    public void Start(string[] commands) => Start(new CommandList(commands));

    public void Start(CommandList commandList)
    {
        mCommandList.Set(commandList);
        Restart();
    }

    /// <summary>Begins again with the first line. Commands that still run are dropped as they are.</summary>
    public void Restart()
    {
        mCurrentIndex = 0;
        mJumpIndex = NoJump;
        IsMultiple = false;
        var command = StartCurrentLine();
        mExeCommandList.Set(command);
    }

    public void Update()
    {
        if (IsOver) return;
        UpdateCommands();
        if (mIsEnd || mExeCommandList.Count == 0)
        {
            mIsEnd = false;
            GoOn();
        }
        if (IsOver) mEnded?.Invoke();
    }

    /// <summary>Goes on with another line once the running command lets it.</summary>
    public void JumpToIndex(int index) => mJumpIndex = index;

    /// <summary>Ends the script with the next update.</summary>
    public void End()
    {
        mJumpIndex = mCommandList.Count;
        mIsEnd = true;
    }

    /// <summary>Ends the running commands; the script goes on with the next update.</summary>
    public void ExeCommandForceEnd()
    {
        mExeCommandList.ForEach(command => command.Dispose());
        mExeCommandList.Clear();
    }

    public int FindIndex(Predicate<string> match) => mCommandList.FindIndex(match);

    public int FindIndex(int startIndex, Predicate<string> match) => mCommandList.FindIndex(startIndex, match);

    public int FindIndex(int startIndex, int count, Predicate<string> match) => mCommandList.FindIndex(startIndex, count, match);

    public int FindLastIndex(Predicate<string> match) => mCommandList.FindLastIndex(match);

    public void Clear() => mCommandList.Clear();

    public void InitEvent() => mEnded = null;

    public void Dispose() => InitEvent();

    void UpdateCommands()
    {
        // Commands that start on the way get their first update in the same pass.
        for (var i = 0; i < mExeCommandList.Count; i++)
        {
            var command = mExeCommandList[i];
            command.Update();
            if (command.IsMultiple)
            {
                command.IsMultiple = false;
                GoOn();
            }
            else if (mJumpIndex != NoJump)
            {
                GoOn();
            }

            // A command that forced the end is disposed and gone already.
            if (command.IsEnd && mExeCommandList.Remove(command)) command.Dispose();
        }
    }

    void GoOn()
    {
        Change(NextIndex);
        if (mCurrentIndex == mJumpIndex) mJumpIndex = NoJump;
    }

    /// <summary>Starts a line, and the ones after it as long as they end at once. The current line never starts again.</summary>
    void Change(int index)
    {
        while (index != mCurrentIndex)
        {
            mCurrentIndex = index;
            if (IsOver) return;
            var command = StartCurrentLine();
            if (!command.IsEnd)
            {
                mExeCommandList.Add(command);
                return;
            }
            index = NextIndex;
        }
    }

    ICommand StartCurrentLine()
    {
        var command = CreateCommand(mCommandList[mCurrentIndex]);
        command.IsMultiple = IsMultiple;
        command.Start();
        return command;
    }

    ICommand CreateCommand(string line)
    {
        var fields = line.Split(Separator);
        var className = TypeFormat.FormatWith(fields[0]);
        if (Assembly?.TryGet(className, out var create) != true)
            throw new ArgumentException($"Line {mCurrentIndex}: there is no command {className}.");
        return create!(new CommandArugments(fields));
    }
}
