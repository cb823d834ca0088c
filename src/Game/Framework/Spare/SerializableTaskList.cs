using System.Collections;

namespace Velda;

/// <summary>Base of the lists that keep their steps, and can be played again and again.</summary>
public abstract class SerializableTaskList : IEnumerable
{
    readonly List<Action<Action>> mList = [];
    bool mIsPlaying;

    /// <summary>Ignored while the list plays.</summary>
    public void Add(Action<Action>? task)
    {
        if (task != null && !mIsPlaying) mList.Add(task);
    }

    public void Play(Action? onCompleted)
    {
        mIsPlaying = mList.Count > 0;
        Run(mList, () =>
        {
            onCompleted.Call();
            mIsPlaying = false;
        });
    }

    protected abstract void Run(IReadOnlyList<Action<Action>> steps, Action onCompleted);

    /// <summary>The class is enumerable only so that a list can be written as a literal.</summary>
    IEnumerator IEnumerable.GetEnumerator() => throw new NotImplementedException();
}

/// <summary>Plays its steps one after another.</summary>
public sealed class SerializableSingleTask : SerializableTaskList
{
    protected override void Run(IReadOnlyList<Action<Action>> steps, Action onCompleted)
    {
        RunFrom(0);

        void RunFrom(int index)
        {
            if (index < steps.Count) steps[index](MultiTask.Once(() => RunFrom(index + 1)));
            else onCompleted();
        }
    }
}

/// <summary>Starts its steps together.</summary>
public sealed class SerializableMultiTask : SerializableTaskList
{
    protected override void Run(IReadOnlyList<Action<Action>> steps, Action onCompleted) => MultiTask.Play(steps, onCompleted);
}
