namespace DvkLibrary;

/// <summary>The fields of a script line; the first is the command's name.</summary>
public class CommandArugments(IEnumerable<string> list)
{
    readonly string[] mList = [.. list];

    public string this[int index] => mList[index];

    public int Count => mList.Length;

    public string ToStr(int index) => mList[index];

    public int ToInt(int index) => mList[index].ToInt();

    public float ToFloat(int index) => mList[index].ToFloat();

    /// <summary>True for every number but 0.</summary>
    public bool ToBool(int index) => ToFloat(index) != 0;

    public T ToEnum<T>(int index) where T : struct, Enum => EnumUtils.Parse<T>(mList[index]);

    /// <summary>Scripts write NULL for an argument that is left out.</summary>
    public bool IsNull(int index) => mList[index] == "NULL";

    public override string ToString() => mList.ConcatWith(",");
}
