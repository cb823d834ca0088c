/*
 * Gives a gift and plays the slayer's answer to it. GiveItem notes the state before, locks the
 * input, hides the tray and sends the request. ShowOutcome then queues in one SingleTask whatever
 * has changed, so that each step waits for the one before. Both that queue and the path of a
 * failed request, which fetches the gifts anew, finish in EndGiveItem, which brings the list back
 * and ends the lock or leaves the screen.
 */
using System.Collections;

namespace Velda;

// The server alone decides what a gift does. The screen compares the slayer before and after, and shows one thing after another.
partial class SlayerGiftUIRoot
{
    /// <summary>The list with its tabs; it makes room while the slayer answers.</summary>
    [SceneField] MenuTween m_Tray = null!;
    [SceneField] SpeechBalloon m_Balloon = null!;
    [SceneField] TouchSkinshipEffectManager m_Hearts = null!;
    [SceneField] SlayerGiftEffectSetting m_EffectSetting = null!;
    [SceneField] SlayerGiftDialogLoveRankUp m_LoveRankDialog = null!;

    static CharaDataWithMst Chara => MngCharaData.FindAtCharaId(CharaId)!;

    /// <summary>
    /// Empty while there is no detail data for the slayer, so a comparison works in that case too.
    /// </summary>
    static uint[] OpenedProfileIds => [.. MngCharaData.FindCharaDetailData(CharaId)?.chara_profile_data
        .Where(static entry => entry.is_open_flag == 1).Select(static entry => entry.profile_id) ?? []];

    void GiveItem(GiftDataWithMst gift, uint num)
    {
        // Both must be read before the request goes out, since the answer changes the data behind
        // them.
        var (expBefore, profilesBefore) = (Chara.TotalExp, OpenedProfileIds);
        SlayerRoomDataManager.IsGivePresent = true;
        // Emptied before sending, so that an episode found afterwards was opened by this gift.
        MngEpisodeData.ClearUpdateData();
        Room.EnableInput(false);
        m_Tray.Hide(null);
        Protocol.ClientProtocol
            .Recv_update_gift_chara_r_completed_once(answer => Dialog.ResultCodeDialog(
                answer.ResultCode, () => ShowOutcome(gift, expBefore, profilesBefore), () => FetchGifts(EndGiveItem)))
            .send_update_gift_chara(CharaId, gift.ItemId, num);
    }

    void ShowOutcome(GiftDataWithMst gift, uint expBefore, uint[] profilesBefore)
    {
        // The amount is read after the answer, so 0 means that this giving used up the last one.
        if (gift.Amount == 0) MngInventoryData.RemoveGiftData(gift);

        var taste = GiftReactions.TasteFor(CharaId, gift.Mst);
        var steps = new SingleTask();
        if (IsTutorial)
        {
            NavigationUI.EndCursor();
            steps.Add(static ended => MngTutorialData.SendUpdateTutorial(TUTORIAL_ID.GACHA, ended));
        }
        steps.Add(ended => m_MindScale.CheckChange(CharaId, ended));
        steps.Add(() => ShowHearts(taste));
        if (GiftReactions.Choose(CharaId, gift.Mst, taste) is { } reaction) steps.Add(ended => StartRoutine(React(reaction, ended)));
        // With 120 before and 150 now, the dialog counts a gain of 30 up from 120. Without a gain
        // it is left out.
        if (Chara.TotalExp > expBefore)
            steps.Add(ended => m_LoveRankDialog.Open(expBefore, Chara.TotalNeedExp, Chara.TotalExp - expBefore, Chara.IsMaxRank, ended));
        steps.Add(m_Balloon.Hide);
        // Except leaves the profiles that were closed before the gift; several are announced one
        // after another.
        foreach (var profileId in OpenedProfileIds.Except(profilesBefore)) steps.Add(ended => AnnounceProfile(profileId, ended));
        if (FindOpenedSpecialEpisode() is { } episode)
            steps.Add(ended => Announce(SystemTextKey.SlayerGift_OpenSpecialEpisodeDlgComment, episode.EpisodeName, ended));
        // Has to come after the search above, which reads this list; the queued step holds the
        // episode it has found.
        MngEpisodeData.ClearUpdateData();
        steps.Play(EndGiveItem);
    }

    void EndGiveItem()
    {
        // The stock comes first, because Refresh may sort and rebuild the strip from it.
        m_stock.SetupItemData(CharaId);
        m_ItemList.Refresh(() => m_Tray.Show(() =>
        {
            // Input returns when the tutorial is over, or still at the gift step, as after a
            // failed request. At another step of the tutorial the room goes back instead.
            if (MngTutorialData.IsEnd || IsTutorial) Room.EnableInput(true);
            else Room.GoBack();
        }));
    }

    void ShowHearts(TASTE_TYPE taste)
    {
        var isUnwelcome = taste is TASTE_TYPE.HATE or TASTE_TYPE.VERY_HATE;
        var hearts = m_EffectSetting.Find(taste);
        // Begin and target places are paired by position, and a place without a partner is passed
        // over.
        foreach (var (begin, target) in hearts.BeginPos.Zip(hearts.TargetPos))
        {
            var (from, to) = (PlaceAtSlayer(begin), PlaceAtSlayer(target));
            for (var i = 0; i < hearts.Num; i++)
            {
                // The colours take turns: with two of them, hearts 0, 1 and 2 get colours 0, 1 and
                // 0. A group with hearts needs at least one colour.
                var color = hearts.Color[i % hearts.Color.Length];
                if (isUnwelcome) m_Hearts.CreateHeartObjPop(i, TOUCH_SKINSHIP_DECISION_TYPE.FAILURE, color, from, to, null);
                else m_Hearts.CreateHeartObj(i, TOUCH_SKINSHIP_DECISION_TYPE.CRITICAL, color, from, to, null);
            }
        }
        (isUnwelcome ? SoundDataKey.SE0503 : taste == TASTE_TYPE.USUALLY ? SoundDataKey.SE0502 : SoundDataKey.SE0500).Play();
    }

    /// <summary>
    /// The offset of the model is added so that the hearts go with the slayer and not with the
    /// middle of the screen.
    /// </summary>
    Vector3 PlaceAtSlayer(Vector2 place) => Transform.ToWorld(new(place, 0f)) + Room.Model.WorldOffset;

    /// <summary>A tap completes a line; the next tap, or a moment's wait, brings the next one.</summary>
    IEnumerator React(GiftActionMst reaction, Action ended)
    {
        var voice = reaction.VoiceName is [] ? "" : reaction.VoiceName.ElementAtRandom();
        Room.Model.PlayMotion(reaction.MotionName, reaction.ExpressionsName);
        Room.Model.LipSync(voice);
        foreach (var line in new[] { reaction.SerifText1, reaction.SerifText2, reaction.SerifText3 }.Where(static line => line != ""))
        {
            m_Balloon.Talk(line, voice, isOverrideVoice: true, null);
            // The voice belongs to the first line shown; the later ones are given none, so that it
            // doesn't start again.
            voice = "";
            // Lets a frame pass, so that the tap that ended the last line doesn't complete this
            // one as well.
            yield return null;
            while (!m_Balloon.IsComplete)
            {
                if (Input.HasNewTouch) m_Balloon.ShowAllText();
                yield return null;
            }
            // Counts from the moment the line is complete, however that came about.
            for (var waited = 0f; waited < SlayerGiftDef.SLAYER_ACTION_WAIT_TIME && !Input.HasNewTouch; waited += Clock.Delta)
                yield return null;
        }
        ended();
    }

    static EpisodeDetailDataWithMst? FindOpenedSpecialEpisode() => MngEpisodeData.UpdateDataList
        .FirstOrDefault(static group => group.EpisodeType == EPISODE_TYPE.SPECIAL && group.CategoryId == CharaId)
        ?.DetailData.FirstOrDefault(static episode => episode.IsOpen);

    static void AnnounceProfile(uint profileId, Action ended)
    {
        SoundDataKey.SE0113.Play();
        Announce(SystemTextKey.SlayerGift_OpenProfileEpisodeDlgComment, CharaProfileMstTable.Require(profileId).ProfileName, ended);
    }

    static void Announce(SystemTextKey message, string name, Action ended) =>
        Dialog.Tell(SystemTextKey.Episode_UnlockEpisode_Title.ToText(), message.ToText(Chara.CharaName, name), ended);
}
