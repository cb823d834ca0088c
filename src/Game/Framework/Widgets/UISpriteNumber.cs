using System.Globalization;

namespace Velda;

/// <summary>A number whose digits are sprites. Their names differ in the last letter, which is the digit.</summary>
public class UISpriteNumber : SceneComponent
{
    readonly List<SpriteWidget> m_CloneSprite = [];

    /// <summary>Copied for each digit.</summary>
    [SceneField] SpriteWidget? m_BaseSprite;
    [SceneField] uint m_Value;
    [SceneField] Anchor m_Anchor;

    /// <summary>How much the digits overlap.</summary>
    [SceneField] float m_Spacing;

    /// <summary>The part of the number that stands at the node.</summary>
    public enum Anchor
    {
        Center = 0,
        Right = 1,
        Left = 2,
    }

    /// <summary>How many digits a number has.</summary>
    public static int Digit(uint value)
    {
        var digits = 1;
        while ((value /= 10) > 0) digits++;
        return digits;
    }

    /// <summary>Makes all digits anew.</summary>
    public void SetNumber()
    {
        foreach (var sprite in m_CloneSprite) DestroyNow(sprite.Node);
        m_CloneSprite.Clear();
        SetNumber(m_Value, isGrayout: false);
    }

    public void SetNumber(uint value, bool isGrayout)
    {
        if (m_BaseSprite == null) return;
        m_Value = value;
        m_BaseSprite.SetActive(false);
        var digits = Digit(value);
        while (m_CloneSprite.Count < digits) m_CloneSprite.Add(AddDigit(m_BaseSprite));
        var step = m_BaseSprite.Width - m_Spacing;
        var x = m_Anchor switch
        {
            Anchor.Left => (digits - 1) * step,
            Anchor.Right => 0f,
            _ => (digits - 1) * m_BaseSprite.Width / 2 - (digits - 1) * m_Spacing / 2f,
        };
        foreach (var sprite in m_CloneSprite)
        {
            sprite.SetActive(digits > 0);
            if (digits-- <= 0) continue;
            sprite.SetSpriteName(m_BaseSprite.SpriteName[..^1] + value % 10);
            sprite.SetLocalPositionX(x);
            sprite.SetGrayOut(isGrayout);
            value /= 10;
            x -= step;
        }
    }

    protected override void OnWake() => m_BaseSprite.SetActive(false);

    /// <summary>Named after its place: 1, 10, 100 and so on.</summary>
    SpriteWidget AddDigit(SpriteWidget original)
    {
        var sprite = Instantiate(original, Transform);
        sprite.Transform.LocalPosition = Vector3.Zero;
        sprite.Name = MathF.Pow(10f, m_CloneSprite.Count).ToString("0", CultureInfo.InvariantCulture);
        return sprite;
    }
}
