/*
 * Turns a group id into a menu entry. Setup picks a single draw and a multiple draw from the group
 * and gives each to its button, which hides when it gets null. It reports completion when both
 * buttons and the banner are done, or at once if the group has neither draw.
 */
namespace Gacha;

/// <summary>A group of gachas in the menu: its banner, a button for one draw and one for many, and the way to its line-up.</summary>
public class GachaMenuItem : ScrollItemBehaviour
{
    [SceneField] Label m_Title = null!;
    [SceneField] PictureWidget m_Banner = null!;
    [SceneField] GachaMenuItemButton m_GachaButtonOnce = null!;
    [SceneField] GachaMenuItemButton m_GachaButtonMore = null!;
    [SceneField] UIButtonEvent m_DetailButton = null!;

    GachaMenuItemButton[] Buttons => [m_GachaButtonOnce, m_GachaButtonMore];

    /// <summary>Once in the life of an entry.</summary>
    public void Setup(uint gachaGroupId, Action<DrawRequest>? notifyGacha, Action onComplete)
    {
        var group = MngGachaData.GachaList.Where(gacha => gacha.GachaGroupId == gachaGroupId).ToList();
        // Find takes the first match, so a group with drop counts 1, 10 and 11 gives 1 and 10.
        var (once, more) = (group.Find(static gacha => gacha.DropCount == 1), group.Find(static gacha => gacha.DropCount > 1));
        // The single draw goes first as the source of title and banner; the multiple draw stands
        // in for it.
        if ((once ?? more) is not { } first)
        {
            onComplete();
            return;
        }

        SetActive(true);
        m_Title.SetText(first.GachaName);
        // A button without a partner goes to the middle. Both are moved, as the other is hidden
        // anyway.
        if (once == null || more == null)
            foreach (var button in Buttons) button.Transform.LocalPosition = button.Transform.LocalPosition with { X = 0f };

        var described = first.Mst.LineupLink != "" ? first : more;
        // The pattern also fails for null, so the button shows only when described has a link,
        // which is what the click handler relies on.
        m_DetailButton.SetActive(described is { Mst.LineupLink: not "" });
        m_DetailButton.OnClick(() => Util.OpenLineup(described!));

        new MultiTask
        {
            ended => m_GachaButtonOnce.Setup(once, notifyGacha, ended),
            ended => m_GachaButtonMore.Setup(more, notifyGacha, ended),
            ended => TextureLoader.LoadGachaBannerTexture(first.Mst.MainBannerName, banner =>
            {
                m_Banner.SetTexture(banner);
                ended();
            }).AddTo(this),
        }.Play(onComplete);
    }

    public UIButtonEvent? GetGachaButtonForTutorial() =>
        Array.Find(Buttons, static button => button.Data?.GachaType == GACHA_TYPE.TUTORIAL) is { } free ? free.Button : null;
}
