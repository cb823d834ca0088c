namespace Velda.Engine;

/// <summary>Calls game code so that an exception is logged and the frame goes on.</summary>
/// <remarks>Streams need it where an exception would take a wrong way: out of a subscription that
/// has just ended, or into the handler of failures.</remarks>
public static class Guard
{
    public static void Call(Action action)
    {
        try { action(); }
        catch (Exception exception) { Log.Exception(exception); }
    }

    public static void Call<T>(T target, Action<T> action) where T : SceneObject
    {
        try { action(target); }
        catch (Exception exception) { Log.Exception(exception, target); }
    }

    public static void Call<T, TArgument>(T target, TArgument argument, Action<T, TArgument> action) where T : SceneObject
    {
        try { action(target, argument); }
        catch (Exception exception) { Log.Exception(exception, target); }
    }
}
