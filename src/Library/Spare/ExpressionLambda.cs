using System.Linq.Expressions;

namespace DvkLibrary;

/// <summary>Calls a constructor of one argument where only type parameters are known, as quickly as a written call.</summary>
public static class ExpressionLambda<TArgs, TInstance>
{
    public static Func<TArgs, TInstance> Func => field ??= CreateInstance();

    /// <exception cref="MissingMethodException">There is no such public constructor.</exception>
    public static Func<TArgs, TInstance> CreateInstance()
    {
        var constructor = typeof(TInstance).GetConstructor([typeof(TArgs)])
            ?? throw new MissingMethodException($"{typeof(TInstance).Name} cannot be made from a {typeof(TArgs).Name}.");
        var target = Expression.Parameter(typeof(TArgs), "target");
        return Expression.Lambda<Func<TArgs, TInstance>>(Expression.New(constructor, target), target).Compile();
    }
}
