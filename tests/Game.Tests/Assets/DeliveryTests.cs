/*
 * Runs the client's download code against a real server in a temporary folder. The constructor
 * publishes twelve bundles through Offer, starts the server and points the client at it. Tests
 * then call Plan to learn what is missing, DownLoad to fetch it and TextOf to read a bundle back.
 * Some change, damage or withdraw files in between, or restart the server, which keeps its port
 * because the client's addresses are set only once.
 */
extern alias server;

using System.Text;
using Common;
using Fibra;
using server::Velda.Server;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>The client's downloads, from the game's own server on this machine.</summary>
public sealed class DeliveryTests : StoreTest
{
    const int Bundles = 12;

    readonly string m_folder = Directory.CreateTempSubdirectory().FullName;
    readonly Offer m_offer;
    GameServer m_server;

    public DeliveryTests()
    {
        m_offer = new Offer(Content);
        for (var i = 0; i < Bundles; i++) m_offer.AddBundle(BundleOf(i), $"picture {i}");
        m_offer.Publish();
        // The address comes from the running server and the packer from the key file of its
        // folder, so both are set up after the start and before the client sends anything.
        m_server = GameServer.Start(Content, m_folder);
        Protocol.ClientProtocol.getEngine().Packer = Packer.FromFile(GameServer.KeyFile(m_folder));
        Protocol.Clear(m_server.Address + "game/");
        Protocol.SetResourcesEntryPoint(m_server.Address + "resources/", m_server.Address + "resources/");
        LoadScene("ErrorDialogUI");
        var node = new SceneNode("downloads");
        node.AddComponent<AssetBundleDownloader>();
        node.AddComponent<DownloadManager>();
        node.AddComponent<MwDownLoader>();
    }

    string Content => Path.Combine(m_folder, "content");

    static string BundleOf(int number) => $"pictures/{number}.pack3d";

    public override void Dispose()
    {
        // Bundles are let go first, and the folder is deleted last, because the server still
        // serves from it while the client learns of the empty offer.
        AssetBundleManager.UnLoadAllAssetBundle(isForce: true);
        // Later tests know of nothing to download.
        m_server = Restart(new Offer(Content).Publish);
        Await(DataDownLoadUtil.DownLoadMnagerInitialize);
        m_server.Dispose();
        base.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    /// <summary>What the title does until it knows what there is to download.</summary>
    static (FilePathInfo[] Files, string[] Bundles) Plan()
    {
        // With the save gone, an empty second plan proves that stored downloads are recognised
        // without it.
        SaveDataManager.Delete();
        // The sound versions have to be registered before the check below, which compares the
        // requested sounds with them. The handler is set before the request is sent, so the answer
        // cannot be missed.
        Await(static done => Protocol.ClientProtocol.Recv_get_sound_version_r_completed_once(answer =>
        {
            MngSoundData.RegisterNotify(answer);
            done();
        }).send_get_sound_version());
        Await(DataDownLoadUtil.DownLoadMnagerInitialize);
        (FilePathInfo[], string[])? plan = null;
        DataDownLoadUtil.DataDownLoadCheck(DL_TYPE.NORMAL, ["song"], false, null, false, false,
            (files, bundles) => plan = ([.. files], [.. bundles]));
        Until(() => plan != null);
        return plan!.Value;
    }

    static void DownLoad((FilePathInfo[] Files, string[] Bundles) plan) =>
        Await(done => DataDownLoadUtil.DownLoad(plan.Files, plan.Bundles, done));

    static string? TextOf(string bundle)
    {
        // Either a text or a fault ends the wait, and a fault comes back as null. The bundle is
        // unloaded at once, so that the next call has to open it anew instead of finding it in
        // memory.
        byte[]? text = null;
        Exception? fault = null;
        AssetBundleManager.LoadAsset<byte[]>(bundle, "text").Subscribe(loaded => text = loaded, error => fault = error);
        Until(() => text != null || fault != null);
        AssetBundleManager.UnLoadAssetBundle(bundle);
        return text == null ? null : Encoding.UTF8.GetString(text);
    }

    [Fact]
    public void TheFirstStartFetchesEverythingAndTheSecondNothing()
    {
        m_offer.AddSound("song", "la la la");
        m_server = Restart(m_offer.Publish);
        var plan = Plan();
        Assert.Equal((1, Bundles), (plan.Files.Length, plan.Bundles.Length));

        var progress = new List<int>();
        var isDone = false;
        DataDownLoadUtil.DownLoad(plan.Files, plan.Bundles, () => isDone = true);
        Until(() =>
        {
            progress.Add(DataDownLoadUtil.DownLoadCount);
            return isDone;
        });
        // The count may stand still between frames but not fall. Twelve bundles and one sound
        // allow at most 14 different values, 0 to 13, and at least 3 means that progress was seen
        // between start and end.
        Assert.Equal(progress.Order(), progress);
        // Several may arrive in a frame, but never all.
        Assert.InRange(progress.Distinct().Count(), 3, Bundles + 2);
        Assert.Equal(DataDownLoadUtil.DownLoadMax, progress[^1]);
        Assert.Equal("la la la", File.ReadAllText(plan.Files[0].storagePath));

        plan = Plan();
        Assert.Equal((0, 0), (plan.Files.Length, plan.Bundles.Length));
        // With the files gone from the server, the text can come only from the local store.
        m_offer.Withdraw(Enumerable.Range(0, Bundles).Select(BundleOf));
        Assert.Equal("picture 3", TextOf(BundleOf(3)));
    }

    [Fact]
    public void AfterAServerFailedARetryFetchesOnlyWhatIsMissing()
    {
        var plan = Plan();
        var isDone = false;
        DataDownLoadUtil.DownLoad(plan.Files, plan.Bundles, () => isDone = true);
        var fetched = new List<string>();
        var port = new Uri(m_server.Address).Port;
        // The count passes four only once, so the server started later is not stopped by this
        // handler.
        DownloadManager.Instance!.mOnEachDownloaded += name =>
        {
            fetched.Add(name);
            // Not a frame later: by then all may be there.
            if (fetched.Count == Bundles / 3) m_server.Dispose();
        };
        Until(ErrorDialogManager.Instance.IsOpened);
        // Downloads under way may still arrive after the fourth, but if all twelve did, there
        // would be nothing left to retry.
        Assert.InRange(fetched.Count, Bundles / 3, Bundles - 1);
        // What has arrived is taken off the server, so fetching it a second time would fail. The
        // comparison at the end also requires that no name was reported twice.
        m_offer.Withdraw(fetched);
        m_server = GameServer.Start(Content, m_folder, port);
        Loop.Run(0.5f);
        ErrorDialogManager.Instance.GetDialog(ErrorDialogManager.DialogType.Dialog1)!.m_OnClickEvent3!();
        Until(() => isDone);
        Assert.Equal(plan.Bundles.Order(), fetched.Order());
        Assert.Empty(Plan().Bundles);
    }

    [Fact]
    public void AnErrorInWhatIsDoneWithAnAssetIsNoFailedLoad()
    {
        ExpectError("broken");
        DownLoad(Plan());
        LogEntry? reported = null;
        void Listen(LogEntry entry) => reported ??= entry;
        // Listening starts after the download, and only the first entry is kept. It has to be the
        // callback's own exception, not a report that loading failed.
        Log.Written += Listen;
        Loader.Load<byte[]>("pictures/0/text", static _ => throw new InvalidOperationException("broken"));
        Until(() => reported != null);
        Log.Written -= Listen;
        Assert.Equal("InvalidOperationException: broken", reported!.Text);
    }

    [Fact]
    public void OneChangedPictureFetchesOneBundle()
    {
        DownLoad(Plan());
        m_offer.AddBundle(BundleOf(5), "a better picture");
        // This writes all the bundles again, but the unchanged ones keep their hash, so the plan
        // names only number 5.
        m_offer.Publish();
        var plan = Plan();
        Assert.Equal([BundleOf(5)], plan.Bundles);
        DownLoad(plan);
        Assert.Equal("a better picture", TextOf(BundleOf(5)));
        Assert.Empty(Plan().Bundles);
    }

    [Fact]
    public void ADamagedBundleIsFetchedAgain()
    {
        DownLoad(Plan());
        var stored = Directory.GetFiles(DataFolder.Path, "2.pack3d.*", SearchOption.AllDirectories).Single();
        // Here "sound" means intact. One flipped bit in the last byte keeps the length, so only a
        // look at the contents can tell the two apart.
        var sound = File.ReadAllBytes(stored);
        byte[] damaged = [.. sound[..^1], (byte)(sound[^1] ^ 1)];
        File.WriteAllBytes(stored, damaged);
        // A time one second ahead makes the file differ from the stored one in its date, however
        // quickly the test ran.
        File.SetLastWriteTimeUtc(stored, DateTime.UtcNow.AddSeconds(1));
        Assert.Equal("picture 2", TextOf(BundleOf(2)));

        // Damaged on the way, it is neither shown nor kept.
        File.WriteAllBytes(m_offer.FileOf(BundleOf(2)), damaged);
        // Without a stored copy the client has to fetch the damaged one. The last check needs no
        // clearing up, which shows that nothing of it was kept.
        File.Delete(stored);
        Assert.Null(TextOf(BundleOf(2)));
        File.WriteAllBytes(m_offer.FileOf(BundleOf(2)), sound);
        Assert.Equal("picture 2", TextOf(BundleOf(2)));
    }

    [Theory]
    [InlineData("../outside.pack3d")]
    [InlineData("/tmp/outside.pack3d")]
    [InlineData("pictures/../../outside.pack3d")]
    [InlineData("pictures\\outside.pack3d")]
    [InlineData("")]
    public void NamesThatLeadOutOfTheFolderAreRefused(string name)
    {
        Plan();
        Exception? fault = null;
        // The fault is checked without running the loop, so the name has to be refused on
        // subscribing, before any request could be answered.
        AssetBundleManager.LoadAssetBundle(name).Subscribe(static _ => { }, error => fault = error);
        Assert.IsType<InvalidDataException>(fault);
        Assert.Throws<ArgumentException>(() => new FilePathInfo(name, 1, false, ""));
    }

    /// <summary>Stops the server, and starts it anew at the same address.</summary>
    GameServer Restart(Action meanwhile)
    {
        // The port is read while the old server is still at hand. The given action runs when no
        // server is up, so the new one starts with the finished files.
        var port = new Uri(m_server.Address).Port;
        m_server.Dispose();
        meanwhile();
        return GameServer.Start(Content, m_folder, port);
    }
}
