/*
 * Writes one value per status into three labels, asking a given function for each, or empties
 * them.
 */
namespace Velda;

/// <summary>Three labels for health, attack and defense.</summary>
public class StatusLabels
{
    [SceneField] Label mHp = null!;
    [SceneField] Label mAttack = null!;
    [SceneField] Label mDefense = null!;

    /// <summary>
    /// Built on first use and then kept; Show and Clear both walk this pairing of status and label.
    /// </summary>
    public (TARGET_STATUS_TYPE Type, Label Label)[] Labels =>
        field ??= [(TARGET_STATUS_TYPE.HP, mHp), (TARGET_STATUS_TYPE.ATTACK, mAttack), (TARGET_STATUS_TYPE.DEFENSE, mDefense)];

    public void Show(Func<TARGET_STATUS_TYPE, long> valueOf)
    {
        foreach (var (type, label) in Labels) label.SetText(valueOf(type));
    }

    public void ShowTotals(CharaDataWithMst chara) => Show(chara.GetTotal);

    public void Clear()
    {
        foreach (var (_, label) in Labels) label.SetEmpty();
    }
}
