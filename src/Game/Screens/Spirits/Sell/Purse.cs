namespace Velda;

/// <summary>What a sale of cards adds to.</summary>
public readonly record struct Purse(long Gold, long OrbPieces)
{
    public static Purse OfPlayer => new(MngUserData.GetPlayerData.money, MngUserData.GetPlayerData.orb_pieces);
}

/// <summary>A purse before and after a sale, as far as it holds.</summary>
public class PurseChange : SceneComponent
{
    [SceneField] Label mBeforeGoldUI = null!;
    [SceneField] Label mAfterGoldUI = null!;
    [SceneField] Label mBeforeOrbUI = null!;
    [SceneField] Label mAfterOrbUI = null!;

    public void Show(Purse before, Purse after)
    {
        mBeforeGoldUI.SetText(before.Gold);
        mBeforeOrbUI.SetText(before.OrbPieces);
        mAfterGoldUI.SetText(Math.Min(after.Gold, CMaxValue.MONEY));
        mAfterOrbUI.SetText(Math.Min(after.OrbPieces, CMaxValue.ORB_PIECES));
    }
}
