using static Velda.Field;

namespace UI.StaffRoll;

/// <summary>A line of the staff roll. Most begin with the seconds that lie between their item and the one before.</summary>
public abstract class StaffRollCommand(CommandArugments args) : EventDrivenCommand(args)
{
    protected static StaffRollItemManager Items => StaffRollItemManager.Instance;

    protected uint Id(int field) => (uint)MathF.Max(0f, Number(field));
}

[Fields(Numeric)]
public sealed class ShowTitleCommand(CommandArugments args) : StaffRollCommand(args)
{
    protected override void DoStart() => Items.BeginTitle(Number(1), End);
}

[Fields(Numeric, Numeric)]
public sealed class ShowGroupNameCommand(CommandArugments args) : StaffRollCommand(args)
{
    protected override void DoStart() => Items.BeginGroupName(Number(1), Id(2), End);
}

/// <summary>The names of a group's sub group, the first with their job.</summary>
[Fields(Numeric, Numeric, Numeric)]
public sealed class ShowGroupCommand(CommandArugments args) : StaffRollCommand(args)
{
    protected override void DoStart() => Items.BeginGroup(Number(1), Id(2), Id(3), End);
}

[Fields(Numeric)]
public sealed class ShowLineCommand(CommandArugments args) : StaffRollCommand(args)
{
    protected override void DoStart() => Items.BeginLine(Number(1), End);
}

/// <summary>[atlas,sprite] [x,y] [width,height], the seconds of its fades and of its stay, and its alpha. Nothing waits for it.</summary>
[Fields(Pair, Pair, Pair, Numeric, Numeric, Numeric)]
public sealed class ShowSpriteCommand(CommandArugments args) : StaffRollCommand(args)
{
    protected override void DoStart()
    {
        Items.BeginSprite(new SpriteData(PairAt(1)[0], PairAt(1)[1], VectorAt(2), VectorAt(3), Number(4), Number(5), Number(6)));
        End();
    }

    string[] PairAt(int field) => Text(field)[1..^1].Split(',');

    Vector2 VectorAt(int field) => new(PairAt(field)[0].ToFloat(), PairAt(field)[1].ToFloat());
}

/// <summary>The second number is the seconds for which the button rises.</summary>
[Fields(Numeric, Numeric)]
public sealed class ShowCloseBtnCommand(CommandArugments args) : StaffRollCommand(args)
{
    protected override void DoStart() => Items.BeginCloseBtn(Number(1), Number(2), End);
}
