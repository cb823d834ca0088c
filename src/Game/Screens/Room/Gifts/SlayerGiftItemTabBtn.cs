/*
 * Lights the tab of the chosen kind and reports a click through OnChange; ForceFocus alone changes
 * just the look, so its outside callers must fill the list themselves.
 */
namespace Velda;

/// <summary>The two tabs of the gifts.</summary>
public class SlayerGiftItemTabBtn : SceneComponent
{
    [SceneField] UITabButton m_GoodsTab = null!;
    [SceneField] UITabButton m_FoodTab = null!;

    /// <summary>The player has chosen the other tab.</summary>
    public Action<GIFT_TYPE>? OnChange { get; set; }

    public bool EnableInput { get; set; } = true;

    public void ForceFocus(GIFT_TYPE type)
    {
        m_GoodsTab.SetTab(type == GIFT_TYPE.GOODS);
        m_FoodTab.SetTab(type == GIFT_TYPE.FOOD);
    }

    protected override void OnWake()
    {
        Bind(m_GoodsTab, GIFT_TYPE.GOODS);
        Bind(m_FoodTab, GIFT_TYPE.FOOD);
    }

    void Bind(UITabButton tab, GIFT_TYPE type)
    {
        // Asked at the click, so EnableInput can still change after the binding.
        tab.mAskIfCanClick = () => EnableInput;
        tab.OnClickEvent(() =>
        {
            ForceFocus(type);
            OnChange.Call(type);
        });
    }
}
