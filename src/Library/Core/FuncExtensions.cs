namespace DvkLibrary;

/// <summary>Calls a function that may be absent; the last argument is the result in its place.</summary>
public static class FuncExtensions
{
    public static TResult Call<TResult>(this Func<TResult>? func, TResult result) => func is null ? result : func();

    public static TResult Call<T, TResult>(this Func<T, TResult>? func, T arg, TResult result) => func is null ? result : func(arg);

    public static TResult Call<T1, T2, TResult>(this Func<T1, T2, TResult>? func, T1 arg1, T2 arg2, TResult result) =>
        func is null ? result : func(arg1, arg2);

    public static TResult Call<T1, T2, T3, TResult>(this Func<T1, T2, T3, TResult>? func, T1 arg1, T2 arg2, T3 arg3, TResult result) =>
        func is null ? result : func(arg1, arg2, arg3);
}
