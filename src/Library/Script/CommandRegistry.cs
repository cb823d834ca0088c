using System.Diagnostics.CodeAnalysis;

namespace DvkLibrary;

/// <summary>The commands that a script may name, each with how it is made. A script can make nothing else.</summary>
public sealed class CommandRegistry
{
    readonly Dictionary<string, Func<CommandArugments, ICommand>> m_commands = [];

    /// <summary>Adds a command class under its full name, such as Adv.TalkCommand.</summary>
    public CommandRegistry Add<T>(Func<CommandArugments, T> create) where T : class, ICommand => Add(typeof(T), create);

    public CommandRegistry Add(Type type, Func<CommandArugments, ICommand> create)
    {
        m_commands.Add(type.FullName!.Replace('+', '.'), create);
        return this;
    }

    public bool TryGet(string className, [NotNullWhen(true)] out Func<CommandArugments, ICommand>? create) =>
        m_commands.TryGetValue(className, out create);
}
