/*
 * Leads a member's wish from question to gift. Run opens the question; a yes sends the answer, and
 * only if a gift comes back does the scene with puppet, talk and gift dialog play. Every path ends
 * in onCompleted, on which the item page waits before it goes on.
 */
namespace Velda;

/// <summary>Asks whether a member gets what they wished for. If so, they step forward, say thanks and give something in return.</summary>
public class QuestResultEffectCharaRequest
{
    /// <summary>The situations of a wish's talks.</summary>
    const uint Thanks = 1, ThanksWithKeepsake = 2;

    [SceneField] QuestResultDialogRequest m_RequestDialog = null!;
    [SceneField] QuestResultDialogRequestReturn m_ReturnDialog = null!;
    [SceneField] CharaTalkWindow m_TalkWindow = null!;

    public void Run(CharaRequestDataWithMst wish, Action onCompleted) =>
        m_RequestDialog.Open(wish, () => RequestSend(wish, onCompleted), onCompleted);

    /// <summary>
    /// The gift is read inside the callback, because the scene data stores the response only when
    /// the request has completed.
    /// </summary>
    void RequestSend(CharaRequestDataWithMst wish, Action onCompleted) => QuestResultSceneData.Instance.SendRespondCharaRequest(() =>
    {
        if (QuestResultSceneData.Instance.GetSlayerRequestReturn() is { } gift) RequestADV(wish, gift, onCompleted);
        else onCompleted();
    });

    void RequestADV(CharaRequestDataWithMst wish, QuestResultItemDataSet gift, Action onCompleted)
    {
        // A gift of type COLLECTION picks talk 2, any other talk 1.
        var lines = Wishes.LinesOf(wish, gift.RewardType == REWARD_TYPE.COLLECTION ? ThanksWithKeepsake : Thanks);
        SoundDataKey.SE0601.Play();
        new SingleTask
        {
            ended => QuestResultPuppet2D.Instance.Show(wish.CharaId, QuestResultPuppet2D.Type.CharaRequest, ended),
            ended => m_TalkWindow.Run(wish.CharaName, lines, ended),
            ended => m_ReturnDialog.Open(gift, wish.CharaName, ended),
            QuestResultPuppet2D.Instance.Hide,
        }.Play(onCompleted);
    }
}
