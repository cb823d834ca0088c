namespace Velda;

/// <summary>Shows web pages over a part of the screen. Pages and the view itself report through short texts.</summary>
public interface IWebView
{
    /// <summary>What the page says that stands in for one that cannot be loaded.</summary>
    string NetworkErrorText { get; set; }

    void LoadURL(string url);

    void SetVisibility(bool v);

    /// <param name="rect">Not a rectangle but the distances from the screen's edges in pixels: left, top, right and bottom.</param>
    void SetMargins(Rect rect);

    void SetMargins(int left, int top, int right, int bottom);

    void AddCallbackEvent(Action<string> callback);

    void RemoveCallbackEvent(Action<string> callback);

    void GoBack();

    void GoForward();

    void ClearHistory();

    void StopLoading();

    void Reload();

    /// <summary>Runs a script in the page.</summary>
    void EvaluateJS(string js);
}
