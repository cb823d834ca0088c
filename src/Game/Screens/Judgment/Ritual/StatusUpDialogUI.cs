/*
 * Fills two columns of numbers from two snapshots of a character, then opens with the character's
 * name in the title. Both columns go through the same Show, so the race's gains are taken off each
 * of them alike.
 */
namespace Velda.Judgment;

/// <summary>Health, attack and defence before and after the revival.</summary>
public class StatusUpDialogUI : StandardDialog
{
    [SceneField] Label mBeforeHpTextUI = null!, mBeforeAttackTextUI = null!, mBeforeDefenseTextUI = null!;
    [SceneField] Label mAfterHpTextUI = null!, mAfterAttackTextUI = null!, mAfterDefenseTextUI = null!;
    [SceneField] UIButtonEvent mOKButton = null!;

    public void Open(CharaDataWithMst beforeCharaData, CharaDataWithMst afterCharaData, Action onClosed)
    {
        Show(beforeCharaData, mBeforeHpTextUI, mBeforeAttackTextUI, mBeforeDefenseTextUI);
        Show(afterCharaData, mAfterHpTextUI, mAfterAttackTextUI, mAfterDefenseTextUI);
        Title = string.Format(SystemTextKey.RevivalRitual_0001.ToText(), CharaMstTable.Require(afterCharaData.CharaId).CharaName);
        // The OK button only closes the dialog; the caller hears of it through this callback,
        // which is set before opening.
        mClosedOnce = onClosed;
        Open();
    }

    protected override void SetUp() => mOKButton.OnClick(() => Close());

    /// <summary>Without what the race has added: the result screen tells of that later.</summary>
    static void Show(CharaDataWithMst chara, Label hp, Label attack, Label defense)
    {
        var rises = Array.FindAll(MngQuestData.RaceResultData?.chara_update_data ?? [], rise => rise.chara_id == chara.CharaId);
        hp.SetText(Less(chara.Hp, static rise => rise.chara_hp));
        attack.SetText(Less(chara.Attack, static rise => rise.chara_attack));
        defense.SetText(Less(chara.Defense, static rise => rise.chara_defense));

        // Several entries for one character add up: 500 with rises of 20 and 30 shows 450. The
        // subtraction is done in long and held at 0, so the cast to uint can't wrap.
        uint Less(uint value, Func<CharaUpdateData, long> rise) => (uint)Math.Max(0, value - rises.Sum(rise));
    }
}
