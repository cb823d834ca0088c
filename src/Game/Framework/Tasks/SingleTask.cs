using System.Collections;

namespace Velda;

/// <summary>Steps that run one after another: the way in which the game chains loads, requests and displays.</summary>
public class SingleTask : IEnumerable
{
    readonly List<Task> mList = [];

    public bool IsPlay { get; set; }
    public bool IsEmpty => mList.Count == 0;
    public IReadOnlyList<Task> List => mList;

    public void Add(Action<Action> step) => Add("", "", step);

    public void Add(Action callback) => Add("", "", ended =>
    {
        callback();
        ended();
    });

    public void Add(string name, Action<Action> step) => Add(name, "", step);

    public void Add(string name, string detail, Action<Action> step) => mList.Add(new Task(name, detail, step));

    /// <summary>Appends a last step that calls back, and starts the list. What was appended behind it starts first.</summary>
    public void Play(Action? onCompleted)
    {
        Add(ended =>
        {
            ended();
            onCompleted.Call();
        });
        Play();
    }

    public void Play()
    {
        IsPlay = mList.Count > 0;
        if (IsPlay) mList[0].Exec(PlayNext);
    }

    public void PlayNext()
    {
        if (mList.Count > 0) mList.RemoveAt(0);
        Play();
    }

    /// <summary>Lets the rest of the list, with its completion, run out without effect.</summary>
    public void RemoveAll()
    {
        foreach (var task in mList) task.Disable();
        IsPlay = false;
    }

    public void RemoveAll(string taskName)
    {
        foreach (var task in mList.Where(task => task.Name == taskName)) task.Disable();
    }

    public void Clear() => RemoveAll();

    public bool IsExist() => mList.Count > 0;

    public bool IsExist(string name) => mList.Exists(task => task.Name == name);

    /// <summary>The class is enumerable only so that a list can be written as a literal.</summary>
    IEnumerator IEnumerable.GetEnumerator() => throw new NotImplementedException();
}
