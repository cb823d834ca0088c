/*
 * Loads the gauge's blueprint, puts a copy under this scene and completes only when it is set up.
 * The button and the space key both go through Hit to SetHp, which keeps the new value, draws it
 * and logs it. With the default numbers five hits lead from 100 to 0.
 */
using Velda.Race;

namespace Velda.DebugCheck;

/// <summary>A boss's gauge, which the space key empties.</summary>
public class MultipleHpGaugeTest : DeskScene
{
    [SceneField] int m_takeDamage = 20, m_hpMax = 100, m_bars = 3;
    MultipleHpGaugeUI m_multipleHpGauge = null!;
    int m_currentHp;

    protected override void Show(Action onCompleted) => Loader.Load<SceneNode>("UI/Race/BossGauge.blueprint", template =>
    {
        m_multipleHpGauge = Instantiate(template!, Transform).GetComponent<MultipleHpGaugeUI>()!;
        m_multipleHpGauge.Node.SetLayerRecursively(Node.Layer);
        m_multipleHpGauge.NumGauge = m_bars;
        SetHp(m_hpMax);
        Buttons.Add("Damage (space)", Hit);
        onCompleted();
    }).AddTo(this);

    protected override void DoUpdate()
    {
        if (Input.IsPressed(Key.Space)) Hit();
    }

    void Hit() => SetHp(m_currentHp - m_takeDamage);

    void SetHp(int hp)
    {
        m_multipleHpGauge.SetGauge(m_currentHp = hp, m_hpMax, isAnimated: false);
        Log.Info($"{hp} / {m_hpMax}");
    }
}
