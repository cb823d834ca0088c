using DvkLibrary;

namespace Velda;

/// <summary>The settings that ship with the application. What is missing or doesn't convert gives the caller's default.</summary>
public static partial class InternalConfigKeyExtensions
{
    static readonly SettingRows<InternalConfigKey, InternalConfigMst> s_rows = new(
        new InternalConfigMst("", ""), static key => InternalConfigMstTable.Instance?.Find(row => row.Key == key.toString()));

    /// <summary>Makes the next reads look at the table as it is now.</summary>
    public static void Init() => s_rows.Clear();

    public static InternalConfigMst GetMst(this InternalConfigKey key) => s_rows[key];
    public static string GetValue(this InternalConfigKey key) => key.GetMst().Value;
    public static int ToIntOrDefault(this InternalConfigKey key, int defaultValue) => key.GetValue().ToIntOrDefault(defaultValue);
    public static uint ToUIntOrDefault(this InternalConfigKey key, uint defaultValue) => key.GetValue().ToUIntOrDefault(defaultValue);
    public static float ToFloatOrDefault(this InternalConfigKey key, float defaultValue) => key.GetValue().ToFloatOrDefault(defaultValue);

    /// <summary>Here the words true and false count.</summary>
    public static bool ToBooleanOrDefault(this InternalConfigKey key, bool defaultValue) => key.GetValue().ToBooleanOrDefault(defaultValue);
}
