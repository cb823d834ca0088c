/*
 * Lets a team member wish for a drop of a course, and rewards the player who brings it.
 * SetCharaRequestData may create a wish through MaybeWish; UpdateCharaRequestData later checks it
 * against the player's last race, takes the material and gives the thanks. Both work on
 * Player.Wishes, where IsOpen decides by amount and time whether a wish still counts. Closed
 * wishes stay in the list until the same character wishes again.
 */
namespace Velda.Server;

// Characters wish for things from a course, and thank who brings them.
partial class GameRequests
{
    const double WishChance = 0.3, KeepsakeChance = 0.3;
    /// <summary>
    /// Thanks is the amount of gold given, Affection the experience that the character gains.
    /// </summary>
    const uint Thanks = 1500, Affection = 60;

    protected override void GetCharaRequestList(RecvGetCharaRequestList request, AnswerWriter answer)
    {
        answer.CharaRequestDataListNotify([.. Player.Wishes]);
        answer.GetCharaRequestListR();
    }

    protected override void SetCharaRequestData(RecvSetCharaRequestData request, AnswerWriter answer)
    {
        MaybeWish(CourseOf(request.course_id), TeamOf(request.team_id).chara_postion_data.Select(place => place.chara_id), answer);
        answer.SetCharaRequestDataR();
    }

    /// <summary>Before a race somebody of the team may wish for something that the course's enemies drop.</summary>
    void MaybeWish(CourseMst course, IEnumerable<uint> team, AnswerWriter answer)
    {
        // Who still has an open wish makes no second one.
        var members = team.Where(id => !HasWish(id)).ToArray();
        // Distinct gives each drop the same chance, however many enemies of the course carry it.
        var things = course.CourseEnemyIdList.SelectMany(id => Tables.CourseEnemies[id].DropIdList).Distinct().ToArray();
        // Empty lists must stop here, since an element is picked from each below. A draw of 0.29
        // leads to a wish, 0.3 or more to none.
        if (members.Length == 0 || things.Length == 0 || Dice.Shared.NextDouble() >= WishChance) return;

        var thing = Tables.Drops[things[Dice.Shared.Next(things.Length)]];
        var wish = new CharaRequestData
        {
            chara_id = members[Dice.Shared.Next(members.Length)],
            stage_id = CourseMap.StageOf(course.CourseId),
            race_id = CourseMap.RaceOf(course.CourseId),
            course_id = course.CourseId,
            request_start_time = Now,
            reward_type = (byte)thing.DropRewardType,
            detail_id = thing.DropDetailId,
            amount = 1,
        };
        // What is removed can only be fulfilled or run out, as members with an open wish were left
        // out above. So a character has one wish at most.
        Player.Wishes.RemoveAll(old => old.chara_id == wish.chara_id);
        Player.Wishes.Add(wish);
        answer.CharaRequestDataUpdateNotify(wish);
    }

    bool HasWish(uint character) => Player.Wishes.Exists(wish => wish.chara_id == character && IsOpen(wish));

    /// <summary>
    /// A wish made at 1000 with a time of 600 is open at 1599 and closed at 1600.
    /// </summary>
    bool IsOpen(CharaRequestData wish) => wish.amount > 0 && wish.request_start_time + Tables.Number(ConfigKey.CHARA_REQUEST_TIME) > Now;

    /// <summary>The client asks after a race that brought the thing.</summary>
    protected override void UpdateCharaRequestData(RecvUpdateCharaRequestData request, AnswerWriter answer)
    {
        // A fulfilled wish is no longer open, so asking a second time is refused here and pays
        // nothing.
        var wish = Player.Wishes.Find(wish => wish.chara_id == request.chara_id && wish.course_id == request.course_id && IsOpen(wish))
            ?? throw Refuse(RESULT_CODE.ERROR_NOT_REQUEST);
        var race = Player.LastRace;
        // Without a last race the left side is null, which equals no course id; the request ends
        // here, and race is surely set below.
        Require(race?.Result.course_update_data.course_id == wish.course_id, RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA);
        // Rewards of the event count as well as those of the race itself; a race without an event
        // adds none.
        Require(race!.Result.race_reward_data.Concat(race.Event?.race_reward_data ?? []).SelectMany(static kind => kind.reward_data)
            .Any(reward => reward.reward_type == wish.reward_type && reward.detail_id == wish.detail_id),
            RESULT_CODE.ERROR_NOT_FOUND_REQUEST_ITEM);
        // What enemies drop on the way is material.
        Holdings.TakeMaterial(wish.detail_id, wish.amount);
        // Closes the wish. It must follow TakeMaterial, which needs the amount, and precede the
        // notification, which shows the client that the wish is done.
        wish.amount = 0;
        CharacterRules.AddExperience(Tables, Holdings.Change(CharacterOf(wish.chara_id)), Affection);
        var gift = DrawThanks(wish.chara_id);
        Holdings.Give((REWARD_TYPE)gift.reward_type, gift.detail_id, gift.amount);
        Holdings.Tell(answer);
        answer.CharaRequestDataUpdateNotify(wish);
        answer.CharaResponseDataNotify(gift);
        answer.UpdateCharaRequestDataR();
    }

    /// <summary>Gold, or now and then a keepsake that the player hasn't got yet.</summary>
    CharaResponseData DrawThanks(uint character)
    {
        // Null once the player owns all keepsakes of this character; the thanks are then always
        // gold.
        var keepsake = Tables.Collection.Find(row =>
            row.CharaId == character && !Player.Collection.Exists(owned => owned.collection_id == row.CollectionId));
        return keepsake != null && Dice.Shared.NextDouble() < KeepsakeChance
            ? new((byte)REWARD_TYPE.COLLECTION, keepsake.CollectionId, 1)
            : new((byte)REWARD_TYPE.MONEY, 0, Thanks);
    }
}
