namespace Velda;

/// <summary>A button that each tap switches on or off. Off, it is gray or has another sprite.</summary>
public class FilterButton
{
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] bool mIsSelected = true;
    [SceneField] bool mIsAvailableGrayout = true;
    bool mIsInit;

    /// <summary>Called after a tap, not after a change by code.</summary>
    public Action? mSelected;

    /// <summary>Empty keeps the sprite.</summary>
    [SceneField] public string SelectedSpriteName { private get; set; } = "";
    [SceneField] public string NotSelectedSpriteName { private get; set; } = "";

    public bool IsSelected { get => mIsSelected; set => OnChanged(value); }

    public bool IsAvailableGrayout
    {
        get => mIsAvailableGrayout;
        set
        {
            if (!value) SetGrayoutInChildren(false);
            mIsAvailableGrayout = value;
        }
    }

    public void Init()
    {
        if (mIsInit) return;
        mIsInit = true;
        mButton.OnClick(() =>
        {
            OnChanged(!mIsSelected);
            mSelected.Call();
        });
        OnChanged(mIsSelected);
    }

    public void OnChanged(bool isSelected)
    {
        Init();
        mIsSelected = isSelected;
        var sprite = isSelected ? SelectedSpriteName : NotSelectedSpriteName;
        if (!string.IsNullOrWhiteSpace(sprite)) mButton.SetSpriteName(sprite);
        SetGrayoutInChildren(!isSelected);
    }

    public void SetGrayoutInChildren(bool isGrayout)
    {
        if (mIsAvailableGrayout) mButton.SetGrayoutInChildren(isGrayout);
    }

    public void SetActive(bool active) => mButton.SetActive(active);

    public void SetButtonSetting(Common_Button_5_Settings setting) => setting.SetButton(mButton, mIsSelected);
}

/// <summary>The same, for one of several values.</summary>
public class FilterButton<T> : FilterButton
{
    [SceneField] public T Key { get; private set; } = default!;
}

public class AttributeFilterButton : FilterButton<ATTRIBUTE_TYPE>;

public class StatusFilterButton : FilterButton<TARGET_STATUS_TYPE>;
