/*
 * Holds script lines in order for CommandController, which copies a given list into its own with
 * Set and reads it by index.
 */
namespace DvkLibrary;

/// <summary>The lines of an event script.</summary>
public class CommandList(params IEnumerable<string> list)
{
    readonly List<string> mList = [.. list];

    public string this[int index] => mList[index];

    public int Count => mList.Count;

    /// <summary>
    /// Passes a snapshot, so Set never reads from the list it is filling, even when a list is given
    /// itself.
    /// </summary>
    public void Set(CommandList commandList) => mList.Set(commandList.mList.ToArray());

    public void Clear() => mList.Clear();

    /// <summary>
    /// Gives -1 when no line matches, which CommandController.JumpToIndex takes as no jump.
    /// </summary>
    public int FindIndex(Predicate<string> match) => mList.FindIndex(match);

    public int FindIndex(int startIndex, Predicate<string> match) => mList.FindIndex(startIndex, match);

    public int FindIndex(int startIndex, int count, Predicate<string> match) => mList.FindIndex(startIndex, count, match);

    public int FindLastIndex(Predicate<string> match) => mList.FindLastIndex(match);
}
