namespace Velda.Slack;

/// <summary>Posts a developer's messages and screenshots to the team's chat. Without the settings it sends nothing.</summary>
public static class SlackUtils
{
    const string NAME = "velda_bot";

    static string WEBHOOK_URL => Setting("WEBHOOK_URL");
    static string TOKEN => Setting("TOKEN");

    public static void SendLog(string message, string channel, Action? onCompleted)
    {
        var form = new WebForm();
        var payload = new { channel, attachments = new[] { new { text = $"```{message}```", mrkdwn_in = new[] { "text" } } } };
        form.Add("payload", System.Text.Json.JsonSerializer.Serialize(payload));
        Post(WEBHOOK_URL, form.ToBytes(), "application/x-www-form-urlencoded", onCompleted);
    }

    public static void SendCapture(Action? onCompleted = null)
    {
        if (TOKEN == "" || Setting("HOST") == "" || Camera.All.MaxBy(static camera => camera.Order) is not { } last)
        {
            onCompleted.Call();
            return;
        }
        last.AfterRender += Capture;

        void Capture()
        {
            last.AfterRender -= Capture;
            var picture = Screen.Capture();
            Upload(picture.ToPng(), onCompleted);
            SceneObject.Destroy(picture);
        }
    }

    static string Setting(string name) => Environment.GetEnvironmentVariable($"VELDA_CHAT_{name}") ?? "";

    static void Upload(byte[] png, Action? onCompleted)
    {
        using var form = new MultipartFormDataContent
        {
            { new StringContent(Setting("CHANNEL")), "channels" },
            { new StringContent(NAME), "username" },
            { new StringContent(TOKEN), "token" },
            { new StringContent(""), "initial_comment" },
            { new ByteArrayContent(png) { Headers = { ContentType = new("image/png") } }, "file", $"{DateTime.Now:yyyy_MM_dd_hhmmss}.png" },
        };
        using var body = new MemoryStream();
        form.CopyTo(body, null, default);
        Post($"{Setting("HOST")}/api/files.upload", body.ToArray(), $"{form.Headers.ContentType}", onCompleted);
    }

    static void Post(string url, byte[] body, string type, Action? onCompleted)
    {
        if (url == "")
        {
            onCompleted.Call();
            return;
        }
        var request = new WebRequest("POST", url, body);
        request.SetHeader("Content-Type", type);
        request.Send();
        RoutineUtils.CallWaitForCondition(() => request.IsDone, () =>
        {
            // The error's text may name the hook, which is a secret.
            if (request.Error != null) Log.Warning($"The post to the chat failed with the status {request.Status}");
            request.Dispose();
            onCompleted.Call();
        });
    }
}
