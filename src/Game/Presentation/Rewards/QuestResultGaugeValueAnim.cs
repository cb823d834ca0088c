namespace Velda;

/// <summary>The number of a rank that a gauge has just reached: it flashes up in golden digits and fades.</summary>
public class QuestResultGaugeValueAnim : SceneComponent
{
    const string ANIME_1 = "ef_gauge_value_1", ANIME_10 = "ef_gauge_value_10", ANIME_100 = "ef_gauge_value_100";
    const string ANIME_10_RIGHT = "ef_gauge_value_10_right";
    const uint Highest = 999;

    [SceneField] Animator m_Animator = null!;

    /// <summary>Ones, tens and hundreds. The states move them into the middle.</summary>
    [SceneField] SpriteWidget[] m_Digits = [];

    public enum AnchorType
    {
        Center = 0,
        Right = 1,
        Left = 2,
    }

    public static int Digit(uint value) => value < 10 ? 1 : 1 + Digit(value / 10);

    public void SetNumber(uint value, AnchorType anchorType)
    {
        Node.SetActive(true);
        value = Math.Min(value, Highest);
        SetSprite(value, Digit(value), anchorType);
    }

    void SetSprite(uint value, int digit, AnchorType anchorType)
    {
        for (var place = 0; place < m_Digits.Length; place++, value /= 10)
        {
            m_Digits[place].SetActive(place < digit);
            m_Digits[place].SpriteName = $"ef_num_{value % 10}";
        }
        var state = digit switch
        {
            1 => ANIME_1,
            2 => anchorType == AnchorType.Right ? ANIME_10_RIGHT : ANIME_10,
            _ => ANIME_100,
        };
        m_Animator.Play(state, 0, 0f);
    }
}
