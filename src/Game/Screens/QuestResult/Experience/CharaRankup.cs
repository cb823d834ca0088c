/*
 * Plays the rank-up of one team member as a queue of steps. Run looks up the member by position,
 * then shows the puppet, plays the voice, opens the dialog with old and new values and hides the
 * puppet. Each step that takes a callback holds the queue until it calls it.
 */
namespace Velda;

/// <summary>A member who has risen in rank steps forward and speaks.</summary>
public class QuestResultEffectRankupChara
{
    const string RankUpVoice = "_100100";

    [SceneField] QuestResultDialogRankupChara m_Dialog = null!;

    public void Run(uint positionId, Action onComplete)
    {
        // The position must hold a member for whom the race has an update, since both lookups are
        // used without a null check.
        var data = QuestResultSceneData.Instance;
        var chara = data.GetDeckChara(positionId)!;
        var tasks = new SingleTask
        {
            ended => QuestResultPuppet2D.Instance.Show(chara.CharaId, QuestResultPuppet2D.Type.RankUp, ended),
            () => Speak(chara.CharaId),
            ended => m_Dialog.Open(chara, data.GetCharaUpdate(chara.CharaId)!, ended),
        };
        if (chara.IsMaxRank)
            tasks.Add(ended => Dialog.Tell(
                SystemTextKey.QuestResult_MaxRank_Title.ToText(), SystemTextKey.QuestResult_MaxRank_Chara.ToText(chara.CharaName), ended));
        // Added after the optional notice, so that the puppet stays in view while it is read.
        tasks.Add(QuestResultPuppet2D.Instance.Hide);
        tasks.Play(onComplete);
    }

    static void Speak(uint charaId)
    {
        // A character with no row or an empty prefix stays silent, and the queue goes on.
        if (CharaMstTable.FindRow(charaId)?.SoundPrefixName is { Length: > 0 } prefix) MwSoundManager.PlayVoice(prefix + RankUpVoice, true);
    }
}

/// <summary>A member's values before and after a new rank.</summary>
public class QuestResultDialogRankupChara : QuestResultDialog
{
    /// <summary>Health, attack and defence.</summary>
    [SceneField] Label[] m_Before = [];
    [SceneField] Label[] m_Current = [];

    public void Open(CharaDataWithMst chara, CharaUpdateData update, Action onClosed)
    {
        Title = SystemTextKey.QuestResult_CharaRankUp_Title.ToText(chara.CharaName, chara.SlayerRank);
        Show(0, chara.Hp, update.chara_hp);
        Show(1, chara.Attack, update.chara_attack);
        Show(2, chara.Defense, update.chara_defense);
        Open(SoundDataKey.SE0606, onClosed);
    }

    void Show(int row, uint value, uint gain)
    {
        // The value already includes the gain: 120 with a gain of 20 shows 100, then 120. Both are
        // unsigned, so the gain must not exceed the value.
        m_Before[row].SetText(value - gain);
        m_Current[row].SetText(value);
    }
}
