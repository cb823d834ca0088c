/*
 * Describes a kingdom by its stage id and shows it as a row. KingdomSelectData looks up the name
 * and the stories on each read, so UpdateUI shows the state at the time of its call. A kingdom
 * without stories still calls onSelect, and the listener decides what to do with it.
 */
namespace Velda;

/// <summary>A stage that has stories of its own.</summary>
public sealed record KingdomSelectData(uint StageId)
{
    public const string Unknown = "？？？";

    public string StageName => StageMstTable.FindRow(StageId)?.StageName ?? "";

    /// <summary>None until fame has opened one.</summary>
    public EpisodeDataWithMst? KingdomEpisodes =>
        MngEpisodeData.GetKingdomEpisodeData(StageId) is { DetailData: [_, ..] } group ? group : null;

    /// <summary>
    /// False also when there are no stories, because the pattern does not match null.
    /// </summary>
    public bool IsNew => KingdomEpisodes is { IsNew: true };
}

/// <summary>A kingdom in the list: grey and nameless until it has a story.</summary>
public class KingdomSelectListItem : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent m_Button = null!;
    [SceneField] SpriteWidget m_NewIcon = null!;
    [SceneField] SpriteWidget m_KingdomImage = null!;
    [SceneField] Label m_NameLabel = null!;

    Action? m_onSelect;

    public void UpdateUI(KingdomSelectData kingdom, Action<KingdomSelectData> onSelect)
    {
        m_onSelect = () => onSelect(kingdom);
        // A row with an empty sprite name is passed over like a missing one; the image widget is
        // then hidden, as it would otherwise keep the picture of an earlier kingdom.
        var image = EpisodeCategoryImageMstTable.Instance.Find(row => row.CategoryId == kingdom.StageId && row.ImageSpriteName != "");
        m_KingdomImage.SetActive(image != null);
        if (image != null) m_KingdomImage.SetAtlasSprite(image.ImageAtlasName, image.ImageSpriteName, snap: false, null);
        var episodes = kingdom.KingdomEpisodes;
        m_Button.SetGrayoutInChildren(episodes == null);
        m_NewIcon.SetActive(kingdom.IsNew);
        m_NameLabel.SetText(episodes == null ? KingdomSelectData.Unknown : kingdom.StageName);
    }

    protected override void OnWake() => m_Button.OnClick(() => m_onSelect.Call());
}
