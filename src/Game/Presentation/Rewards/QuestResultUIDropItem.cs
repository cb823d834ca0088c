/*
 * Adds the box and its opening to the reward icon. Init comes first: it fills the icon, locks the
 * button and keeps what the opening needs. Then one of the Open methods plays an animator state
 * through Play, whose end unlocks the button. SkipOpen only sets a trigger for the opening that is
 * running.
 */
namespace Velda;

/// <summary>A reward that comes in a treasure box. Once the box has opened, it can be tapped.</summary>
public class QuestResultUIDropItem : RewardIcon
{
    const string SkipTrigger = "Skip";

    [SceneField] SpriteWidget m_SprBox = null!;
    [SceneField] SpriteWidget m_NewIcon = null!;
    [SceneField] SpriteWidget m_CharaMiniIcon = null!;
    [SceneField] SpriteWidget m_BonusMark = null!;
    [SceneField] AnimatorHandler m_Animation = null!;

    bool m_IsNew;
    bool m_IsSpirit;

    public void Init(QuestResultItemDataSet dataSet)
    {
        (m_IsNew, m_IsSpirit) = (dataSet.IsNew, dataSet.RewardType == REWARD_TYPE.CARD);
        m_SprBox.SetSpriteName(dataSet.Rarity.ToTreasureBoxSpriteName());
        m_NewIcon.SetActive(false);

        var rival = CharaImageMstTable.FindRow(dataSet.CutinRivalGuardCharaId);
        m_CharaMiniIcon.SetActive(rival != null);
        // One mark serves two causes, a rival's thanks and an escape bonus; the small face appears
        // only for the rival.
        m_BonusMark.SetActive(rival != null || dataSet.IsEscapeBonus);
        if (rival != null) m_CharaMiniIcon.SetAtlasSprite(rival.RaceSubAtlasName, rival.RaceSubSpriteName, snap: false, null);

        SetIcon(dataSet, () => DetailDialog.OpenSmartly(dataSet.RewardType, dataSet.DetailId, dataSet.Amount));
        EnableButton(false);
        // Money and its like have no detail to show, so their tap makes no sound.
        EnableButtonSE(dataSet.RewardType.HasDetail());
    }

    public void Open(Action? onComplete)
    {
        (m_IsSpirit ? SoundDataKey.SE1013 : SoundDataKey.SE0107).Play();
        Play("Open", onComplete);
    }

    public void OpenImmediately() => Play("Open_End", null);

    /// <summary>Without a sound, for many boxes at once.</summary>
    public void OpenExpeditionResult() => Play("Open", null);

    public void SkipOpen() => m_Animation.SetTrigger(SkipTrigger);

    void Play(string state, Action? onComplete)
    {
        m_NewIcon.SetActive(m_IsNew);
        m_Animation.Play(state, () =>
        {
            EnableButton(true);
            onComplete.Call();
        });
        // A skip asked for earlier could still be pending and would cut this opening short.
        m_Animation.ResetTrigger(SkipTrigger);
    }
}

/// <summary>A treasure box as an entry of a list.</summary>
public class QuestResultUIDropScrollItem : ScrollItemBehaviour
{
    [SceneField] public QuestResultUIDropItem Item { get; private set; } = null!;
}
