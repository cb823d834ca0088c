namespace Velda.Server;

/// <summary>When the lessons after the tutorial begin and end. The profile has a digit for each.</summary>
static class Lessons
{
    /// <param name="IsDue">While this holds, the lesson runs.</param>
    /// <param name="IsOver">None for a lesson that a request ends, with <see cref="Finish"/>.</param>
    sealed record Lesson(SUB_TUTORIAL_ID Id, Predicate<Player> IsDue, Predicate<Player>? IsOver = null);

    /// <summary>A lesson stands below those that it waits for.</summary>
    static readonly Lesson[] s_table =
    [
        new(SUB_TUTORIAL_ID.COMBINE_CARD, static player => player.Profile.tutorial_id == (byte)TUTORIAL_ID.END),
        new(SUB_TUTORIAL_ID.EVO_CARD, static player => IsOver(player, SUB_TUTORIAL_ID.COMBINE_CARD)),
        InRace(SUB_TUTORIAL_ID.RACE_ITEM, 1010103),
        InRace(SUB_TUTORIAL_ID.RACE_1, 1010201),
        InRace(SUB_TUTORIAL_ID.RACE_2, 1010202),
        InRace(SUB_TUTORIAL_ID.SKILL, 1010203),
        InRace(SUB_TUTORIAL_ID.RACE_3, 1010301),
        new(SUB_TUTORIAL_ID.WORK_SHOP, Cleared(1010302)),
        new(SUB_TUTORIAL_ID.JUDGMENT, Cleared(1010303)),
        OpenedBy(SUB_TUTORIAL_ID.EVENT, 1020101),
        OpenedBy(SUB_TUTORIAL_ID.CHARA_REQUEST, 1020103),
        OpenedBy(SUB_TUTORIAL_ID.RACE_BUFF_ITEM, 1020201),
        // With the first group that is cleared the result begins to name the next challenges. Who comes first nowhere clears none.
        new(SUB_TUTORIAL_ID.CHARA_CHALLENGE, static _ => false, static player => player.Courses.ContainsKey(1020203)
            || player.Characters.Exists(static slayer => slayer.challenge_group_id > ChallengeRules.FirstGroup)),
        new(SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD, AreAllOthersOver),
    ];

    /// <summary>The digits of a player with whom all lessons stand alike.</summary>
    public static string All(SUB_TUTORIAL_STATUS status) => new(DigitOf(status), s_table.Length);

    public static SUB_TUTORIAL_STATUS StatusOf(Player player, SUB_TUTORIAL_ID id) =>
        (SUB_TUTORIAL_STATUS)(player.Profile.sub_tutorial_id[(int)id] - '0');

    public static bool IsRunning(Player player, SUB_TUTORIAL_ID id) => StatusOf(player, id) == SUB_TUTORIAL_STATUS.DOING;

    /// <summary>It runs, or will when this request is answered.</summary>
    public static bool IsDue(Player player, SUB_TUTORIAL_ID id) =>
        !IsOver(player, id) && Array.Find(s_table, lesson => lesson.Id == id)!.IsDue(player);

    /// <summary>What the lesson is about is open to the player.</summary>
    public static bool IsOver(Player player, SUB_TUTORIAL_ID id) => StatusOf(player, id) == SUB_TUTORIAL_STATUS.UNLOCK;

    /// <summary>False, and nothing changes, unless the lesson runs.</summary>
    public static bool Finish(Player player, SUB_TUTORIAL_ID id)
    {
        if (!IsRunning(player, id)) return false;
        Set(player, id, SUB_TUTORIAL_STATUS.UNLOCK);
        return true;
    }

    /// <summary>Brings all lessons in line with what the player has done. One that is over stays so.</summary>
    public static void Advance(Player player)
    {
        foreach (var lesson in s_table)
        {
            if (IsOver(player, lesson.Id)) continue;
            if (lesson.IsOver?.Invoke(player) == true) Set(player, lesson.Id, SUB_TUTORIAL_STATUS.UNLOCK);
            else Set(player, lesson.Id, lesson.IsDue(player) ? SUB_TUTORIAL_STATUS.DOING : SUB_TUTORIAL_STATUS.LOCK);
        }
    }

    static bool AreAllOthersOver(Player player) =>
        s_table.All(lesson => lesson.Id == SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD || IsOver(player, lesson.Id));

    static Lesson InRace(SUB_TUTORIAL_ID id, uint course) => new(id, player => player.Race?.course_id == course, Cleared(course));

    /// <summary>Nothing is taught: a part of the game opens.</summary>
    static Lesson OpenedBy(SUB_TUTORIAL_ID id, uint course) => new(id, static _ => false, Cleared(course));

    static Predicate<Player> Cleared(uint course) => player => player.Courses.ContainsKey(course);

    static char DigitOf(SUB_TUTORIAL_STATUS status) => (char)('0' + (int)status);

    public static void Set(Player player, SUB_TUTORIAL_ID id, SUB_TUTORIAL_STATUS status)
    {
        var digits = player.Profile.sub_tutorial_id.ToCharArray();
        digits[(int)id] = DigitOf(status);
        player.Profile.sub_tutorial_id = new string(digits);
    }
}
