namespace DvkLibrary;

/// <summary>Widths in half-width columns: a full-width character is 2 wide.</summary>
public static partial class StringExtensions
{
    public static int GetByteCount(this string self)
    {
        var width = 0;
        foreach (var character in self) width += StringUtils.WidthOf(character);
        return width;
    }

    /// <summary>The longest beginning that is at most so wide.</summary>
    public static string SubstringInByte(this string self, int byteCount)
    {
        var width = 0;
        for (var i = 0; i < self.Length; i++)
        {
            width += StringUtils.WidthOf(self[i]);
            if (width > byteCount) return self[..i];
        }
        return self;
    }

    public static string SafeSubstringInByte(this string self, int byteCount) => self.SubstringInByte(byteCount);
}
