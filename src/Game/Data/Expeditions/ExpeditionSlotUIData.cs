using System.Globalization;

namespace Velda;

/// <summary>One of the player's places for expeditions, as screens and dialogs show it.</summary>
public sealed class ExpeditionSlotUIData
{
    /// <summary>1 for the first slot.</summary>
    public uint mPosition;
    public bool mIsUnLocked;
    /// <summary>It is locked, and may be bought now.</summary>
    public bool mCanUnlock;
    /// <summary>The player's rank at which it opens by itself; 0 when there is none.</summary>
    public uint mReleaseRank;
    /// <summary>The time of its expedition is over.</summary>
    public bool mIsCompleted;
    /// <summary>The expedition that runs in it.</summary>
    public ExpeditionData? mData;

    public void GetRemainTime(out int hour, out int minute) => ExpeditionDataUtil.GetRemainTime(mData, out hour, out minute);

    /// <param name="formatStr">Gets the hours and the minutes that are left.</param>
    public string GetRemainTimeString(string formatStr)
    {
        GetRemainTime(out var hour, out var minute);
        return string.Format(CultureInfo.InvariantCulture, formatStr, hour, minute);
    }

    public string GetForceCompleteString(string formatStr) => GetRemainTimeString(formatStr);
}
