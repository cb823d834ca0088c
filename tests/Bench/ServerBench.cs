/*
 * Times the seven requests of a visit, including packing and unpacking the request and packing the
 * answer. Measure sets up a database, an id service and a Dispatcher in a temporary folder, then
 * logs in and creates an account, all outside the timing. Ask sends one request as a web form
 * through Packer and Dispatcher, and throws if it is refused. The calls share m_cookie and m_seq,
 * so they have to run one after another, with the account first.
 */
using System.Runtime.CompilerServices;
using Fibra;
using Velda.Engine;
using Velda.Server;
using Velda.Sources;

namespace Velda.Bench;

/// <summary>
/// What the server works, from the packed request to the packed answer, for all requests of one visit to the home screen.
/// </summary>
sealed class ServerBench : Benchmark
{
    const double Limit = 50;

    static readonly FUNCTIONS[] s_visit =
    [
        FUNCTIONS.GET_MYPAGE_SCENE_DATA, FUNCTIONS.GET_BILLING_POINT, FUNCTIONS.GET_CHARA_DETAIL_INFO, FUNCTIONS.GET_EXPEDITION_INFO,
        FUNCTIONS.GET_EPISODE_LIST, FUNCTIONS.GET_PRESENT_BOX_LIST, FUNCTIONS.SET_LOCAL_SAVE_DATA,
    ];

    readonly string m_folder = Directory.CreateTempSubdirectory("velda-bench-").FullName;
    readonly Packer m_packer = new(new string('k', 32));
    string? m_cookie;
    int m_seq;

    public override IEnumerable<Figure> Measure()
    {
        CipherTexts.ReadOrCreate(Path.Combine(m_folder, "cipher"));
        using var database = new Database(GameServer.DatabaseFile(m_folder));
        using var id = new LocalIdService(m_folder);
        var dispatcher = new Dispatcher(database, new Content(), new Seal(GameServer.SealFile(m_folder)), TimeProvider.System);
        id.Login();
        Ask(dispatcher, FUNCTIONS.CREATE_SAVE_DATA, new RecvCreateSaveData
        {
            user_name = "ミラ",
            user_nickname = "ミラ",
            udkey = id.GetUdkey(-1),
            signature = id.GetUdkeySignature(-1),
            sign_nonce = id.GetUdkeySignNonce(-1),
            sign_timestamp = (ulong)id.GetUdkeySignTimeStamp(-1),
        });
        var best = Best(20, () =>
        {
            foreach (var request in s_visit) Ask(dispatcher, request, new RecvPing());
        });
        yield return new Figure("server: milliseconds for a visit to the home screen", best[0], Limit);
    }

    void Ask(Dispatcher dispatcher, FUNCTIONS request, IProtocolRecord fields)
    {
        var form = new WebForm();
        form.Add("rver", "1");
        form.Add("rpc", $"{(int)request}");
        form.Add("seq", $"{++m_seq}");
        form.Add("param", Convert.ToBase64String(RecordWriter.ToJson(fields)));
        var answer = dispatcher.Answer(m_cookie, m_packer.Unpack(m_packer.Pack(form.ToBytes())).ToArray());
        // The first request has no session; later ones carry the last one the server gave, which
        // is kept when an answer brings none.
        m_cookie = answer.NewSession ?? m_cookie;
        // The packed answer is dropped; packing it is here for the time it takes.
        m_packer.Pack(answer.Text);
        if (!answer.IsServed) throw new InvalidOperationException($"{request} was refused.");
    }

    sealed class Content() : ContentFiles("")
    {
        /// <summary>
        /// Initializers run before the base constructor, so the tables are there even while
        /// ContentFiles is being constructed.
        /// </summary>
        public override GameTables Tables { get; } = ReadTables();

        static GameTables ReadTables([CallerFilePath] string here = "")
        {
            var sources = new MasterSources(Path.Combine(Path.GetDirectoryName(here)!, "../../content/tables"),
                (place, fault) => throw new InvalidDataException($"{place}: {fault}"));
            // Single throws when no table, or more than one, has the path.
            return new(path => sources.Pack(MasterTables.All.Single(table => table.AssetPath == path)));
        }
    }
}
