namespace Velda;

/// <summary>What all web views share: who hears of their messages, and the text for errors.</summary>
/// <typeparam name="T">What draws the pages.</typeparam>
public abstract class WebViewBase<T> : CachableSceneComponent, IWebView
{
    [SceneField] protected T mWebView = default!;

    Action<string>? mCallbackEvent;

    public string NetworkErrorText { get; set; } = "";

    public abstract void SetMargins(Rect rect);
    public abstract void LoadURL(string url);
    public abstract void SetVisibility(bool v);
    public abstract void GoBack();
    public abstract void GoForward();
    public abstract void ClearHistory();
    public abstract void StopLoading();
    public abstract void Reload();
    public abstract void EvaluateJS(string js);

    public void SetMargins(int left, int top, int right, int bottom) => SetMargins(new Rect(left, top, right, bottom));

    public void AddCallbackEvent(Action<string> callback) => mCallbackEvent += callback;

    public void RemoveCallbackEvent(Action<string> callback) => mCallbackEvent -= callback;

    /// <summary>A message of the page or of what draws it.</summary>
    public void CallFromJS(string message) => mCallbackEvent?.Invoke(message);

    protected override void OnDestroyed() => mCallbackEvent = null;
}
