/*
 * Sends text through a webhook and screenshots through a file upload, both as routines that
 * IncomingWebhooks.Post drives. The settings come from environment variables, and a missing one
 * ends the call early in Fail. For a picture, DoCapture waits for the last camera, and
 * DoSendCapture packs the form while the texture still exists. The completion callback runs after
 * a failure too, so it says only that the attempt is over.
 */
using System.Collections;

namespace Velda.Slack;

/// <summary>Posts a developer's messages and screenshots to the team's chat. Without the settings it sends nothing.</summary>
public static class SlackUtils
{
    const string NAME = "velda_bot";

    static string WEBHOOK_URL => Setting("WEBHOOK_URL");
    static string TOKEN => Setting("TOKEN");

    public static string Channel => Setting("CHANNEL");

    public static void SendLog(string message, string channel, Action? onCompleted)
    {
        // The backticks make the message a code block, and mrkdwn_in asks the service to read the
        // markup in that field.
        var payload = new Payload { channel = channel, attachments = [new() { text = $"```{message}```", mrkdwn_in = ["text"] }] };
        if (WEBHOOK_URL == "") Fail("The chat has no hook: nothing is sent", onCompleted);
        else RoutineUtils.StartRoutine(IncomingWebhooks.SendMessage(WEBHOOK_URL, payload, onCompleted, error => Fail(error, onCompleted)));
    }

    public static void SendCapture(Action? onCompleted = null)
    {
        if (TOKEN == "" || Setting("HOST") == "") Fail("The chat has no host or no token: nothing is sent", onCompleted);
        else DoCapture(picture => RoutineUtils.StartRoutine(DoSendCapture(picture, onCompleted)));
    }

    /// <summary>When the last camera has drawn the next frame. The picture lives for the call only.</summary>
    public static void DoCapture(Action<Texture>? onCaptured)
    {
        // The highest order draws last, so the picture holds what all cameras drew. There must be
        // at least one camera.
        var last = Camera.All.MaxBy(static camera => camera.Order)!;
        last.AfterRender += Capture;

        void Capture()
        {
            // Unsubscribes first, so that one call takes one picture and not one per frame.
            last.AfterRender -= Capture;
            var picture = Screen.Capture();
            onCaptured?.Invoke(picture);
            SceneObject.Destroy(picture);
        }
    }

    /// <summary>
    /// Not an iterator itself: the picture is encoded and the body copied during the call, before
    /// DoCapture destroys the texture. With a yield in here, that work could run too late.
    /// </summary>
    public static IEnumerator DoSendCapture(Texture picture, Action? onCompleted)
    {
        var file = new ByteArrayContent(picture.ToPng()) { Headers = { ContentType = new("image/png") } };
        using var form = new MultipartFormDataContent
        {
            { new StringContent(Channel), "channels" },
            { new StringContent(NAME), "username" },
            { new StringContent(TOKEN), "token" },
            { new StringContent(""), "initial_comment" },
            { file, "file", $"{DateTime.Now:yyyy_MM_dd_hhmmss}.png" },
        };
        using var body = new MemoryStream();
        form.CopyTo(body, null, default);
        // The content type is taken from the form because it carries the boundary that separates
        // the parts of the body.
        return IncomingWebhooks.Post(
            $"{Setting("HOST")}/api/files.upload", body.ToArray(), $"{form.Headers.ContentType}",
            onCompleted, error => Fail(error, onCompleted));
    }

    /// <summary>
    /// Read anew at each use; an unset variable gives an empty text, which the senders check for.
    /// TOKEN, for example, is read from VELDA_CHAT_TOKEN.
    /// </summary>
    static string Setting(string name) => Environment.GetEnvironmentVariable($"VELDA_CHAT_{name}") ?? "";

    static void Fail(string reason, Action? onCompleted)
    {
        Log.Info(reason);
        onCompleted.Call();
    }
}

/// <summary>Tries both kinds of post.</summary>
public class ChatTest : DeskScene
{
    protected override void SetUp()
    {
        Buttons.Add("SendLog", static () => SlackUtils.SendLog("テスト", SlackUtils.Channel, static () => Log.Info("SendLog end")));
        Buttons.Add("SendCapture", static () => SlackUtils.SendCapture(static () => Log.Info("SendCapture end")));
    }
}
