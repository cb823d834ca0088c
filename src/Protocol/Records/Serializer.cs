using System.Globalization;

namespace Fibra;

/// <summary>Turns records into the mirrors of their JSON objects. Only 64-bit numbers change: they travel as texts.</summary>
public static partial class Serializer
{
    public static string push_uint64(ulong param) => param.ToString(CultureInfo.InvariantCulture);
    public static string push_int64(long param) => param.ToString(CultureInfo.InvariantCulture);
    public static To[] push_array<From, To>(From[] param, Converter<From, To> func) => Array.ConvertAll(param, func);
}

/// <summary>Turns the mirrors of JSON objects into records.</summary>
public static partial class Deserializer
{
    public static ulong pop_uint64(string param) => ulong.Parse(param, NumberStyles.Integer, CultureInfo.InvariantCulture);
    public static long pop_int64(string param) => long.Parse(param, NumberStyles.Integer, CultureInfo.InvariantCulture);
    public static To[] pop_array<From, To>(From[] param, Converter<From, To> func) => Array.ConvertAll(param, func);
}
