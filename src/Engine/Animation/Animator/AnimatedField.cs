/*
 * Binds the names in an animation track to a live node. Find resolves path and name once; after
 * that, steps go through Parse and Set, while curves use the delegate from BindNumber. That
 * delegate is built by Setter and Getter for the field's exact type and is tied to the component
 * found, so it serves no other node.
 */
using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;

namespace Velda.Engine;

/// <summary>
/// Something of a node that an animation changes: a field that scene files may set, a part of one, or whether it is active.
/// </summary>
sealed class AnimatedField
{
    const string Active = "active";

    readonly SceneNode m_node;
    /// <summary>
    /// Null together with m_field when the target is the node's active state; otherwise both are
    /// set.
    /// </summary>
    readonly Component? m_component;
    readonly SceneFieldInfo? m_field;
    /// <summary>
    /// Empty when no part was named.
    /// </summary>
    readonly string m_part;

    AnimatedField(SceneNode node, Component? component, SceneFieldInfo? field, string part) =>
        (m_node, m_component, m_field, m_part) = (node, component, field, part);

    /// <summary>"Label.fontSize" names the component; without one, the first that has the field is meant. "position.x" is a part.</summary>
    public static AnimatedField? Find(Transform root, string path, string name)
    {
        var node = path.Length == 0 ? root.Node : root.Find(path)?.Node;
        if (node is null) return null;
        if (name == Active) return new AnimatedField(node, null, null, "");
        var words = name.Split('.');
        // An upper-case first letter marks a component: "Label.color.a" gives Label, the field
        // color and the part a, while "position.x" gives only field and part.
        var component = char.IsUpper(words[0][0]) ? words[0] : null;
        if (component != null) words = words[1..];
        foreach (var candidate in node.Components)
        {
            // A component that fits but lacks the field does not end the search; the next one is
            // tried.
            if (component != null && !IsA(candidate.GetType(), component)) continue;
            if (SceneFields.Find(candidate.GetType(), words[0]) is { } field)
                return new AnimatedField(node, candidate, field, words.Length > 1 ? words[1] : "");
        }
        return null;
    }

    /// <summary>
    /// Compares simple names up the chain of base classes, so a track may name a base class of the
    /// component. Interfaces do not count.
    /// </summary>
    static bool IsA(Type? type, string name)
    {
        for (; type != null; type = type.BaseType)
            if (type.Name == name) return true;
        return false;
    }

    /// <param name="sprite">The one that the text names, where it was found before.</param>
    public object? Parse(string text, Sprite? sprite) =>
        m_field == null ? text == "true" : FieldText.Parse(m_field.Type, text, (type, name) => sprite ?? Assets.Load(type, name));

    public void Set(object? value)
    {
        // The value must be a bool here, which is what Parse returns for the active state.
        if (m_field == null) m_node.SetActive((bool)value!);
        else m_field.Set(m_component!, value);
    }

    /// <summary>A setter without any look-up or allocation, for every frame.</summary>
    public Action<float> BindNumber()
    {
        if (m_field == null) return value => m_node.SetActive(value >= 0.5f);
        if (m_field.Type == typeof(float)) return Setter<float>();
        if (m_field.Type == typeof(bool)) return Convert(Setter<bool>(), static value => value >= 0.5f);
        // Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
        if (m_field.Type == typeof(int)) return Convert(Setter<int>(), static value => (int)MathF.Round(value));
        if (m_field.Type == typeof(Vector3)) return BindVector();
        if (m_field.Type == typeof(Color)) return BindColor();
        // Warns once, at binding; the empty delegate then lets the rest of the clip play.
        Log.Warning($"{m_component!.GetType().Name}.{m_field.Name} is no number: write it as steps", m_component);
        return static _ => { };
    }

    static Action<float> Convert<T>(Action<T> set, Func<float, T> convert) => value => set(convert(value));

    Action<float> BindVector()
    {
        // The present value is read at every call, so tracks for different parts of one vector do
        // not undo each other.
        var (get, set) = (Getter<Vector3>(), Setter<Vector3>());
        // Without a part, x and y both take the value and z stays: 2 turns (1, 1, 5) into (2, 2,
        // 5).
        return m_part switch
        {
            "x" => value => set(get() with { X = value }),
            "y" => value => set(get() with { Y = value }),
            "z" => value => set(get() with { Z = value }),
            _ => value => set(new Vector3(value, value, get().Z)),
        };
    }

    Action<float> BindColor()
    {
        var (get, set) = (Getter<Color>(), Setter<Color>());
        // Anything but r, g or b, also no part at all, changes the alpha.
        return m_part switch
        {
            "r" => value => set(get() with { R = value }),
            "g" => value => set(get() with { G = value }),
            "b" => value => set(get() with { B = value }),
            _ => value => set(get() with { A = value }),
        };
    }

    /// <summary>
    /// T must be exactly the field's type, since neither the delegate nor the assignment converts;
    /// BindNumber picks it by that type. Reflection and compiling happen here, once per binding,
    /// and not when the result is called.
    /// </summary>
    Action<T> Setter<T>()
    {
        if (m_field!.Member is PropertyInfo property) return property.GetSetMethod(nonPublic: true)!.CreateDelegate<Action<T>>(m_component);
        var value = Expression.Parameter(typeof(T));
        return Expression.Lambda<Action<T>>(Expression.Assign(Field(), value), value).Compile();
    }

    Func<T> Getter<T>() => m_field!.Member is PropertyInfo property
        ? property.GetGetMethod(nonPublic: true)!.CreateDelegate<Func<T>>(m_component)
        : Expression.Lambda<Func<T>>(Field()).Compile();

    /// <summary>
    /// Valid only when the member is a field; Setter and Getter deal with properties first. The
    /// component is built in as a constant.
    /// </summary>
    Expression Field() => Expression.Field(Expression.Constant(m_component, m_field!.Member.DeclaringType!), (FieldInfo)m_field.Member);
}
