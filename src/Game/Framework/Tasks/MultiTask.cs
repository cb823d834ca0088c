using System.Collections;

namespace Velda;

/// <summary>Steps that start together and report once, when all of them have ended.</summary>
public class MultiTask : IEnumerable
{
    readonly List<Action<Action>> mList = [];
    bool mIsPlaying;

    public bool IsEmpty => mList.Count == 0;

    public void Add(Action<Action> step) => mList.Add(step);

    public void Add(Action callback) => mList.Add(ended =>
    {
        callback();
        ended();
    });

    public void Add(IEnumerable<Action<Action>> steps) => mList.AddRange(steps);

    public static void Play(IEnumerable<Action<Action>> steps, Action? onCompleted)
    {
        var tasks = new MultiTask { steps };
        tasks.Play(onCompleted);
    }

    /// <summary>Ignored, with its callback, while an earlier run goes on.</summary>
    public void Play(Action? onCompleted)
    {
        if (mIsPlaying) return;
        if (mList.Count == 0)
        {
            onCompleted.Call();
            return;
        }
        mIsPlaying = true;
        var countdown = RoutineUtils.CallOfCountsFromDelegate(mList.Count, () =>
        {
            onCompleted.Call();
            mIsPlaying = false;
        });
        foreach (var step in mList.ToArray()) step(Once(countdown));
    }

    /// <summary>A step counts once, however often it says that it has ended.</summary>
    internal static Action Once(Action countdown)
    {
        Action? left = countdown;
        return () =>
        {
            var call = left;
            left = null;
            call?.Invoke();
        };
    }

    public void Clear()
    {
        mIsPlaying = false;
        mList.Clear();
    }

    public bool IsExist() => mList.Count > 0;

    /// <summary>The class is enumerable only so that a group can be written as a literal.</summary>
    IEnumerator IEnumerable.GetEnumerator() => throw new NotImplementedException();
}

public static class MultiTaskExtensions
{
    /// <summary>Makes a step of each item, while the sequence is read.</summary>
    public static IEnumerable<Action<Action>> SelectTask<T>(this IEnumerable<T> items, Func<T, Action<Action>> selector) =>
        items.Select(selector);
}
