using System.Collections;

namespace Velda.Slack;

/// <summary>Posts to the team's chat.</summary>
public static class IncomingWebhooks
{
    public static IEnumerator SendMessage(string url, Payload payload, Action? onSuccess, Action<string>? onError)
    {
        var form = new WebForm();
        form.Add("payload", Json.Write(payload));
        return Post(url, form.ToBytes(), "application/x-www-form-urlencoded", onSuccess, onError);
    }

    /// <param name="onError">Gets a text of ours: that of the request may name the address, which is a secret.</param>
    internal static IEnumerator Post(string url, byte[] body, string type, Action? onSuccess, Action<string>? onError)
    {
        using var request = new WebRequest("POST", url, body);
        request.SetHeader("Content-Type", type);
        request.Send();
        while (!request.IsDone) yield return null;
        if (request is { Error: null, Status: >= 200 and < 300 }) onSuccess.Call();
        else onError?.Invoke($"The post to the chat failed with the status {request.Status}");
    }
}
