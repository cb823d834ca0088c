/*
 * Fills a sprite table with four captions of one size, each painted by Caption from its words,
 * letter size and ribbon colour.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Spirits;

/// <summary>What the productions of combining and awakening proclaim.</summary>
static class SpiritCaptions
{
    public static readonly SpriteTable All = new("Spirits")
    {
        { "spirit_telop_success", 540, 96, Caption("合成成功", 50, Palette.Violet) },
        { "spirit_telop_great", 540, 96, Caption("大成功!!", 64, Palette.Wine) },
        { "spirit_telop_limit", 540, 96, Caption("限界突破", 60, Palette.Wine) },
        { "spirit_telop_awake", 540, 96, Caption("精霊覚醒", 60, Palette.Wine) },
    };

    /// <summary>
    /// The ribbon knows only its colour and not the words laid over it, so their size is the
    /// caller's choice.
    /// </summary>
    static Painter Caption(string words, float size, SKColor ribbon) => Words.Gold(words, size, 6).On(Bars.Ribbon(ribbon));
}
