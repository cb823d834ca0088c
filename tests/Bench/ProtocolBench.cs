/*
 * Compares the whole protocol path with the bare cost of its parts and reports the ratio. Server
 * answers a load request with 2,200 cards and 2,200 pieces of equipment; the answer is packed,
 * unpacked and dispatched to Client, whose handler notes how many cards came. Bare runs gzip, AES
 * and JsonDocument over the same text and messages. A ratio above 1.5 is over the limit.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Fibra;

namespace Velda.Bench;

/// <summary>
/// A "load" answer of 1 MB on its whole way, from the server's records to the client's, against what compression, cipher
/// and a JSON reader cost by themselves for the same bytes.
/// </summary>
sealed class ProtocolBench : Benchmark
{
    const int Count = 2200;

    sealed class Server : RequestHandler
    {
        /// <summary>
        /// The fixed seed and the range of eight-digit numbers keep the answer the same size from
        /// run to run.
        /// </summary>
        static readonly Random s_random = new(1);

        readonly CardData[] m_cards = Many(i => new CardData
        {
            card_uniqid = 70_000_000_000UL + i,
            card_id = Any(),
            chara_id = Any(),
            card_exp = Any(),
            card_attack = Any(),
            card_defense = Any(),
            active_skill = [Any(), Any()],
        });

        readonly CharaEquipData[] m_equipment = Many(i => new CharaEquipData
        {
            equip_uniqid = 80_000_000_000UL + i,
            equip_id = Any(),
            equip_attack = Any(),
        });

        protected override void Load(RecvLoad request, AnswerWriter answer)
        {
            answer.CardListNotify(m_cards);
            answer.EquipListNotify(m_equipment);
            answer.LoadR();
        }

        static uint Any() => (uint)s_random.Next(10_000_000, 20_000_000);

        static T[] Many<T>(Func<uint, T> make) => [.. Enumerable.Range(0, Count).Select(i => make((uint)i))];
    }

    sealed class Client : CGameClientProtocol
    {
        public int Cards;
        public Client() => Recv_card_list_notify_completed(notify => Cards = notify.card_data.Length);
        public override CGameClientProtocol OnErrorEvent(Action<int, string> callback) => this;
        public override CGameClientProtocol OnCompletedEvent(Action<int> callback) => this;
    }

    public override IEnumerable<Figure> Measure()
    {
        var server = new Server();
        var client = new Client();
        var packer = new Packer(new string('k', 32));
        var request = Encoding.ASCII.GetBytes("rver=0&rpc=1001&req=0&ct=+&seq=1&act=1&param=e30%3d");
        var text = server.Handle(request).ToArray();
        // Items of the text are separated by '#', and the second field of an item, after ';', is
        // Base64. It is decoded here, outside the timing, so Bare pays for parsing the JSON but
        // not for this step.
        var messages = Encoding.ASCII.GetString(text).Split('#').Select(item => Convert.FromBase64String(item.Split(';')[1])).ToArray();

        var best = Best(300,
            () => client.dispatch(packer.Unpack(packer.Pack(server.Handle(request))), 0, null),
            () => Bare(text, messages));
        // Cards starts at 0 and is set by the handler, so if no dispatch delivered the card list,
        // it shows here instead of passing as a fast run.
        if (client.Cards != Count) throw new InvalidOperationException("The answer did not arrive.");
        yield return new Figure("protocol", best[0] / best[1], 1.5);
    }

    static void Bare(byte[] text, byte[][] messages)
    {
        using var aes = Aes.Create();
        using var packed = new MemoryStream();
        // Disposing the gzip stream writes its last bytes, so it must close before packed is read.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest, leaveOpen: true)) gzip.Write(text);
        var body = aes.DecryptCbc(aes.EncryptCbc(packed.ToArray(), aes.IV), aes.IV);
        using var unpacked = new MemoryStream();
        using (var gzip = new GZipStream(new MemoryStream(body), CompressionMode.Decompress)) gzip.CopyTo(unpacked);
        foreach (var message in messages) JsonDocument.Parse(message).Dispose();
    }
}
