/*
 * Reads and changes what the player has of each character, which lies in two records:
 * Player.Details with voices, costumes and challenge groups, and the character itself with the
 * flags and the costume on show. A handler may check the one and write the other, as
 * UpdateCharaViewCostume does. DetailsOf refuses an unknown id, so its callers need no test for
 * null. Changes go through Holdings, and Holdings.Tell reports them ahead of the handler's own
 * answer.
 */
namespace Velda.Server;

// The characters: what is known of them, their voices and looks.
partial class GameRequests
{
    protected override void GetCharaDetailInfo(RecvGetCharaDetailInfo request, AnswerWriter answer)
    {
        answer.CharaDetailListNotify([.. Player.Details]);
        answer.GetCharaDetailInfoR(card_version: 1);
    }

    protected override void GetCharaInfo(RecvGetCharaInfo request, AnswerWriter answer)
    {
        answer.CharaListNotify([.. Player.Characters]);
        answer.GetCharaInfoR();
    }

    protected override void GetCharaChallengeGroupInfo(RecvGetCharaChallengeGroupInfo request, AnswerWriter answer)
    {
        answer.CharaChallengeGroupInfoNotify(DetailsOf(request.chara_id).chara_challenge_group_data);
        answer.GetCharaChallengeGroupInfoR();
    }

    CharaDetailData DetailsOf(uint id) =>
        Player.Details.Find(details => details.chara_id == id) ?? throw Refuse(RESULT_CODE.ERROR_CHARA_NOT_FOUND);

    protected override void UpdateVoiceOpen(RecvUpdateVoiceOpen request, AnswerWriter answer)
    {
        var details = DetailsOf(request.chara_id);
        // The voice must exist and also belong to the character named, or the voices of one could
        // be opened under another.
        var voice = Tables.Voices.TryGetValue(request.voice_id, out var row) && row.CharaId == request.chara_id
            ? row
            : throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);
        // Stands before the materials are taken, so a second request for the same voice costs
        // nothing.
        Require(details.chara_voice_data.All(open => open.voice_id != voice.VoiceId), RESULT_CODE.ERROR_ALREADY_OPEN);
        // A voice may need several kinds of quartz; one without rows here opens free of charge.
        foreach (var need in Tables.VoiceMaterials.Where(need => need.VoiceId == voice.VoiceId))
            Holdings.TakeQuartz(need.MaterialId, need.NeedNum);
        Holdings.AddVoice(voice);
        Holdings.Tell(answer);
        answer.UpdateVoiceOpenR();
    }

    protected override void UpdateFavoriteChara(RecvUpdateFavoriteChara request, AnswerWriter answer)
    {
        // A flag above 1 is stored as 1, and characters the list leaves out keep theirs.
        foreach (var choice in request.favorite_chara_data)
            Holdings.Change(CharacterOf(choice.chara_id)).favorite_flag = Math.Min(choice.favorite_flag, 1);
        Holdings.Tell(answer);
        answer.UpdateFavoriteCharaR();
    }

    protected override void UpdateCharaViewEquip(RecvUpdateCharaViewEquip request, AnswerWriter answer)
    {
        Holdings.Change(CharacterOf(request.chara_id)).view_equip_flag = Flag(request.view_equip_flag);
        Holdings.Tell(answer);
        answer.UpdateCharaViewEquipR();
    }

    protected override void UpdateCharaViewCostume(RecvUpdateCharaViewCostume request, AnswerWriter answer)
    {
        // Only a costume listed in the character's details may be put on; the choice itself is
        // stored in the other record.
        Require(DetailsOf(request.chara_id).chara_costume_data
            .Any(costume => costume.chara_costume_id == request.chara_costume_id), RESULT_CODE.ERROR_DATA_MISMATCH);
        Holdings.Change(CharacterOf(request.chara_id)).chara_costume_id = request.chara_costume_id;
        Holdings.Tell(answer);
        answer.UpdateCharaViewCostumeR();
    }

    protected override void GetCollectionList(RecvGetCollectionList request, AnswerWriter answer)
    {
        answer.CollectionDataListNotify([.. Player.Collection]);
        answer.GetCollectionListR();
    }
}
