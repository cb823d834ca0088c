using Common;

namespace Velda;

/// <summary>The screens on the way to a departure.</summary>
public enum ExpeditionUIType
{
    TOP = 0,
    SLAYER = 1,
    PARTNER = 2,
    MISSION = 3,
    CONFIRM = 4,
}

/// <summary>From where the player comes, and so which screens he passes.</summary>
public enum ExpeditionUIFlow
{
    NORMAL = 0,

    /// <summary>For a material that is missing: the expedition is given.</summary>
    WORKSHOP = 1,

    /// <summary>The same as a rehearsal, of which the server hears nothing.</summary>
    WORKSHOP_TUTORIAL = 2,
}

/// <summary>What the player has chosen so far. Each choice stays until it is made anew.</summary>
public sealed class ExpeditionUIData
{
    public ExpeditionMst? mExpedition;
    public CharaDataWithMst? mCharaData;

    /// <summary>None when the player comes from the workshop.</summary>
    public ExpeditionSlotUIData? mSlot;

    /// <summary>0 for none.</summary>
    public ulong mPartner;
    public bool mIsRecommend;

    /// <summary>Who may go along, friends first; nobody when the server could not tell.</summary>
    public FriendExpeditionData[] mOfferedPartners = [];
}
