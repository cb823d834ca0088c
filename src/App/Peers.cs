using Fibra;
using Velda.Engine;
using Velda.Server;

namespace Velda.App;

/// <summary>Whom the game talks to: its server, here or elsewhere, and the outside services, which this machine stands in for.</summary>
sealed class Peers : IDisposable
{
    readonly string m_address;
    readonly LocalIdService m_idService;
    readonly LocalStore m_store;
    readonly LocalTracker m_tracker = new(DataFolder.Path);
    readonly Packer m_packer;

    public Peers(Options options, TimeProvider clock)
    {
        var folder = options.Peers ?? DataFolder.Path;
        Server = options.Server == null ? GameServer.Start(options.Content, folder, clock: clock) : null;
        m_address = Server?.Address ?? options.Server!.TrimEnd('/') + "/";
        m_idService = new LocalIdService(folder, clock);
        m_store = new LocalStore(folder) { Ask = AskToPay };
        m_packer = Packer.FromFile(GameServer.KeyFile(folder));
    }

    /// <summary>None when the game is played against one elsewhere.</summary>
    public GameServer? Server { get; }

    /// <summary>Makes them known to the game.</summary>
    public void Connect()
    {
        ServerConfig.Address = m_address;
        (OutsideServices.Id, OutsideServices.Store, OutsideServices.Tracker) = (m_idService, m_store, m_tracker);
        Protocol.Screens = new ProtocolDialogs();
        Protocol.ClientProtocol.getEngine().Packer = m_packer;
    }

    /// <summary>A real store would ask the player itself.</summary>
    static void AskToPay(StoreProduct product, Action<StorePurchaseFailure?> answer) => Dialog.CreateYesNoDialog(
        "ストア", $"{product.Title}　{product.PriceText}\n（このストアでは、お金はかかりません）",
        () => answer(StorePurchaseFailure.UserCancelled), () => answer(null), isFade: true)?.Open();

    public void Dispose()
    {
        m_idService.Dispose();
        Server?.Dispose();
    }
}
