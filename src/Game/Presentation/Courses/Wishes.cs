namespace Velda;

/// <summary>Small answers about what slayers ask the player to bring from a course.</summary>
public static class Wishes
{
    /// <summary>Those on the courses of a difficulty.</summary>
    public static IEnumerable<CharaRequestDataWithMst> At(QUEST_RANK rank) =>
        MngCharaRequestData.CharaRequestDataList.Where(wish => CourseMstTable.FindRow(wish.CourseId)?.Rank == (uint)rank + 1);

    /// <summary>Those that still have time, the one with the least first.</summary>
    public static List<CharaRequestDataWithMst> ByUrgency(IEnumerable<CharaRequestDataWithMst> wishes) =>
        [.. wishes.Where(static wish => wish.GetAtLastTimeSec() > 0).OrderBy(static wish => wish.GetAtLastTimeSec())];

    public static string NameOfThing(CharaRequestDataWithMst wish) =>
        RewardUtils.GetRewardName(wish.RewardType, wish.DetailId, isSupplement: false);

    /// <summary>What the slayer says, line by line.</summary>
    /// <param name="situationType">0 is the asking.</param>
    public static IEnumerable<(string Text, string Voice)> LinesOf(CharaRequestDataWithMst wish, uint situationType) =>
        from row in CharaRequestTalkMstTable.ByCharaId.All(wish.CharaId)
        where row.SituationType == situationType
        select (string.Format(row.Talk, NameOfThing(wish)).Replace("\\n", "\n"), row.VoiceName);
}

/// <summary>Lets a label count down the time of a wish: in whole minutes, and the last one in seconds.</summary>
public class WishCountdown : SceneComponent
{
    const uint Minute = 60;

    [SceneField] Label m_Label = null!;

    uint? m_Shown;

    public CharaRequestDataWithMst? Wish
    {
        get;
        set
        {
            field = value;
            OnUpdate();
        }
    }

    protected override void OnUpdate()
    {
        if (Wish == null) return;
        var left = Wish.GetAtLastTimeSec();
        if (left >= Minute) left -= left % Minute;
        if (left == m_Shown) return;
        m_Shown = left;
        if (left >= Minute) m_Label.SetText(SystemTextKey.Minutes, left / Minute);
        else m_Label.SetText(SystemTextKey.Seconds, left);
    }
}
