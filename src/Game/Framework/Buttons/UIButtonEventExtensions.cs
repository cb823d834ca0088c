namespace Velda;

/// <summary>How screens use a button. Actions stay bound until they are removed or the button is destroyed.</summary>
public static class UIButtonEventExtensions
{
    /// <summary>Runs the action at every click. Actions of one button run in the order of binding.</summary>
    /// <returns>A subscription that ends with the button; disposing it leaves the action bound.</returns>
    public static IDisposable? OnClick(this UIButtonEvent? self, Action? act)
    {
        if (self == null) return null;
        self.OnClickAction += act;
        return self.OnClickEvent.Subscribe();
    }

    /// <summary>Runs the action at the next click only.</summary>
    public static IDisposable? OnClickOnce(this UIButtonEvent? self, Action? act)
    {
        if (self == null) return null;
        self.OnClickOnceAction += act;
        return self.OnClickEvent.Take(1).Subscribe();
    }

    public static IDisposable? OnLongPress(this UIButtonEvent? self, Action? act)
    {
        if (self == null) return null;
        self.OnLongPressAction += act;
        return self.OnLongPressEvent.Subscribe();
    }

    /// <summary>Runs the action as soon as a click is accepted, before the button pops.</summary>
    public static IDisposable? OnBeginClick(this UIButtonEvent? self, Action? act)
    {
        if (self == null) return null;
        self.OnBeginClickAction += act;
        return self.OnBeginClickEvent.Subscribe();
    }

    public static void AddBeginClickEvent(this UIButtonEvent? self, Action? act)
    {
        if (self != null) self.OnBeginClickAction += act;
    }

    public static void RemoveBeginClickEvent(this UIButtonEvent? self, Action? act)
    {
        if (self != null) self.OnBeginClickAction -= act;
    }

    public static void AddClickEvent(this UIButtonEvent? self, Action? act)
    {
        if (self != null) self.OnClickAction += act;
    }

    public static void RemoveClickEvent(this UIButtonEvent? self, Action? act)
    {
        if (self != null) self.OnClickAction -= act;
    }

    public static void AddClickOnceEvent(this UIButtonEvent? self, Action? act)
    {
        if (self != null) self.OnClickOnceAction += act;
    }

    public static void RemoveClickOnceEvent(this UIButtonEvent? self, Action? act)
    {
        if (self != null) self.OnClickOnceAction -= act;
    }

    public static void AddLongPressEvent(this UIButtonEvent? self, Action? act)
    {
        if (self != null) self.OnLongPressAction += act;
    }

    public static void RemoveLongPressEvent(this UIButtonEvent? self, Action? act)
    {
        if (self != null) self.OnLongPressAction -= act;
    }

    /// <summary>Switched off, the button lets touches through to what lies behind.</summary>
    public static void SetEnableCollider(this UIButtonEvent self, bool enabled)
    {
        if (self.GetComponent<BoxArea>() is { } area) area.Enabled = enabled;
    }

    public static IDisposable? SetAtlasSprite(this UIButtonEvent self, string atlasName, string spriteName, bool snap, Action? onLoaded) =>
        self.UISprite.SetAtlasSprite(atlasName, spriteName, snap, onLoaded);

    public static void SetAtlas(this UIButtonEvent self, Atlas? atlas) => self.UISprite.SetAtlas(atlas);

    public static void SetFillAmount(this UIButtonEvent self, float fillAmount) => self.UISprite.SetFillAmount(fillAmount);

    public static void SetSortButtonSpriteName(this UIButtonEvent self, bool flg) => self.UISprite.SetSortButtonSpriteName(flg);

    /// <summary>The widget's pivot as seen from its middle.</summary>
    public static Vector3 GetPivotOffsetPos(this UIButtonEvent self) =>
        self.UIWidget is { } widget ? new Vector3((widget.Pivot.Share() - new Vector2(0.5f)) * widget.Size, 0f) : Vector3.Zero;
}

/// <summary>Refuses the clicks of all buttons while it is switched on; presses, drags and long presses go on.</summary>
public static class UIButtonEventUtils
{
    static readonly SafeFlag mIsButtonEventDisable = new();

    public static bool IsButtonEventDisable
    {
        get => mIsButtonEventDisable.Flag;
        set
        {
            if (mIsButtonEventDisable.Flag == value) return;
            mIsButtonEventDisable.Flag = value;
            if (value) UIButtonEvent.mAlwaysAskIfCanClick += IsAskCantClick;
            else UIButtonEvent.mAlwaysAskIfCanClick -= IsAskCantClick;
        }
    }

    public static bool IsAskCantClick() => false;
}
