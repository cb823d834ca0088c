/*
 * Answers the calls about version, sounds, time, suspending and tracing straight from the
 * assembly, the content and the clock. Only the local save data changes the player's state. Each
 * handler ends by writing the R answer that belongs to its request.
 */
using System.Globalization;

namespace Velda.Server;

// What the client asks before it logs in, and what it tells by the way.
partial class GameRequests
{
    /// <summary>Japan, whatever this machine's own time is.</summary>
    static readonly TimeSpan ServerZone = TimeSpan.FromHours(9);

    static readonly string Version = typeof(GameServer).Assembly.GetName().Version!.ToString(3);

    /// <summary>
    /// The instant stays the same and only the offset moves: 20:00 UTC reads as 05:00 of the next
    /// day.
    /// </summary>
    DateTimeOffset ServerTime => clock.GetUtcNow().ToOffset(ServerZone);
    /// <summary>
    /// Without the invariant culture, .NET would replace / and : with the separators of the
    /// machine's culture.
    /// </summary>
    string ServerTimeText => ServerTime.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    protected override void GetVersion(RecvGetVersion request, AnswerWriter answer) =>
        answer.GetVersionR(new GameVersion(Version, ""), new GameVersion(Version, ""), resource_version: 1);

    protected override void MenteCheck(RecvMenteCheck request, AnswerWriter answer) => answer.MenteCheckR("", "");

    protected override void GetSoundVersion(RecvGetSoundVersion request, AnswerWriter answer) =>
        answer.GetSoundVersionR(content.ListSounds(), content.ListMovies());

    protected override void Ping(RecvPing request, AnswerWriter answer) => answer.PingR(ServerTimeText);
    protected override void AppSuspend(RecvAppSuspend request, AnswerWriter answer) => answer.AppSuspendR();
    protected override void AppResume(RecvAppResume request, AnswerWriter answer) => answer.AppResumeR();
    protected override void ClientTrace(RecvClientTrace request, AnswerWriter answer) => answer.ClientTraceR();

    protected override void SetLocalSaveData(RecvSetLocalSaveData request, AnswerWriter answer)
    {
        // The client's data replaces the stored data whole; nothing is merged.
        Player.Saves = request.local_save_data;
        answer.SetLocalSaveDataR();
    }
}
