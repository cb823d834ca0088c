using DvkLibrary;

namespace Velda;

/// <summary>The settings that come with the downloaded tables. What is missing or doesn't convert gives the caller's default.</summary>
public static partial class ConfigKeyExtensions
{
    static readonly SettingRows<ConfigKey, ConfigMst> s_rows = new(
        new ConfigMst("", ""), static key => ConfigMstTable.Instance?.Find(row => row.Key == key.toString()));

    /// <summary>Makes the next reads look at the table as it is now.</summary>
    public static void Init() => s_rows.Clear();

    public static ConfigMst GetMst(this ConfigKey key) => s_rows[key];
    public static string GetValue(this ConfigKey key) => key.GetMst().Value;
    public static int ToIntOrDefault(this ConfigKey key, int defaultValue) => key.GetValue().ToIntOrDefault(defaultValue);
    public static uint ToUIntOrDefault(this ConfigKey key, uint defaultValue) => key.GetValue().ToUIntOrDefault(defaultValue);
    public static float ToFloatOrDefault(this ConfigKey key, float defaultValue) => key.GetValue().ToFloatOrDefault(defaultValue);

    /// <summary>Here 1 means yes, and every other number no.</summary>
    public static bool ToBooleanOrDefault(this ConfigKey key, bool defaultValue) => key.ToIntOrDefault(defaultValue ? 1 : 0) == 1;
}
