/*
 * Holds each text colour in three written forms that share the same six digits, and parses the
 * last form once into a colour when the class is initialised. Red, for example, is F54545,
 * [F54545] and 0xF54545FF, the final FF being full opacity. A changed colour must be changed in
 * all three constants, as nothing derives one from another.
 */
namespace Velda;

/// <summary>The colours of the game's texts: as digits, as markup, and as colours.</summary>
public static class VeldaColor
{
    public const string DarkBrown_Code = "32281E", DarkBrown_BBCode = "[32281E]", DarkBrown_Hex = "0x32281EFF";
    public const string LightBlue_Code = "51E4FF", LightBlue_BBCode = "[51E4FF]", LightBlue_Hex = "0x51E4FFFF";
    public const string Red_Code = "F54545", Red_BBCode = "[F54545]", Red_Hex = "0xF54545FF";
    public const string White_Code = "FFFFFF", White_BBCode = "[FFFFFF]", White_Hex = "0xFFFFFFFF";
    public const string Yellow_Code = "F8D200", Yellow_BBCode = "[F8D200]", Yellow_Hex = "0xF8D200FF";

    /// <summary>Ends a coloured piece of text.</summary>
    public const string End_BBCode = "[-]";

    public static Color DarkBrown { get; } = ColorUtils.ToRGBA(DarkBrown_Hex);
    public static Color LightBlue { get; } = ColorUtils.ToRGBA(LightBlue_Hex);
    public static Color Red { get; } = ColorUtils.ToRGBA(Red_Hex);
    public static Color White { get; } = ColorUtils.ToRGBA(White_Hex);
    public static Color Yellow { get; } = ColorUtils.ToRGBA(Yellow_Hex);
}
