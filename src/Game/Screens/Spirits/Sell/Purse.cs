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
        Show(mBeforeGoldUI, before.Gold);
        Show(mBeforeOrbUI, before.OrbPieces);
        Show(mAfterGoldUI, Math.Min(after.Gold, CMaxValue.MONEY));
        Show(mAfterOrbUI, Math.Min(after.OrbPieces, CMaxValue.ORB_PIECES));
    }

    static void Show(Label label, long amount) => label.SetText(FormattableString.Invariant($"{amount:N0}"));
}
