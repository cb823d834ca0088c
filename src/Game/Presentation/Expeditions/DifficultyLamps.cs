using static Velda.AtlasConst.CommonUI;

namespace Velda;

/// <summary>A row of lamps, of which as many burn as an expedition is hard.</summary>
public class DifficultyLamps : SceneComponent
{
    static readonly string[] s_lit =
    [
        expedition_icon_difficulty_on_1, expedition_icon_difficulty_on_2, expedition_icon_difficulty_on_3,
        expedition_icon_difficulty_on_4, expedition_icon_difficulty_on_5,
    ];

    [SceneField] SpriteWidget[] m_Lamps = [];

    public void Show(EXPEDITION_LEVEL level)
    {
        for (var i = 0; i < m_Lamps.Length; i++)
            m_Lamps[i].SetSpriteName(i < (int)level ? s_lit[i % s_lit.Length] : expedition_icon_difficulty_off);
    }
}
