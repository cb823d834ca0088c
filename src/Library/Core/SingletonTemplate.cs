namespace DvkLibrary;

/// <summary>Base of plain objects that exist once and are made on first use, by <see cref="Instance"/> only.</summary>
public abstract class SingletonTemplate<T> where T : SingletonTemplate<T>, new()
{
    protected static T? _Instance;
    static bool _newFlag;

    protected SingletonTemplate()
    {
        if (!_newFlag) throw new InvalidOperationException("Invalid Singleton Generation!");
    }

    public static T Instance => _Instance ??= Create();

    /// <summary>Forgets the instance; the next use makes a new one.</summary>
    public static void Delete() => _Instance = null;

    static T Create()
    {
        _newFlag = true;
        try
        {
            return new T();
        }
        finally
        {
            _newFlag = false;
        }
    }
}
