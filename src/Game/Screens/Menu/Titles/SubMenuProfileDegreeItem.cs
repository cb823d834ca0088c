/*
 * Shows one title with its name, description and rarity base, and lets the player select it by a
 * click or read about it by a long press. Show fills the row and locks it when it is the current
 * title; the lock then holds back both clicks and the selected look.
 */
namespace Velda;

/// <summary>A title in the list from which the player chooses his own. The one that he has can't be chosen again.</summary>
public class SubMenuProfileDegreeItem : ProfileChoiceItem
{
    [SceneField] Label m_DegreeLabel = null!;
    [SceneField] Label m_DegreeInfoLabel = null!;
    [SceneField] SpriteWidget m_DegreeBase = null!;
    [SceneField] SceneNode m_NewSprite = null!;
    bool m_CanNotClick;

    /// <summary>
    /// A locked row stays unselected whatever the caller asks: setting true while m_CanNotClick is
    /// true passes false to the base.
    /// </summary>
    public override bool IsSelected { set => base.IsSelected = value && !m_CanNotClick; }

    UIButtonEvent Button => GetComponent<UIButtonEvent>()!;

    protected override void OnWake()
    {
        // Asked as a function, so it follows the value that a later Show gives to the field.
        Button.mAskIfCanClick = () => !m_CanNotClick;
        Button.OnLongPress(Explain);
        Button.OnClick(() =>
        {
            m_NewSprite.SetActive(false);
            Select();
        });
    }

    protected override void Show(uint id, bool isNew, bool isCurrent)
    {
        m_CanNotClick = isCurrent;
        Button.SetGrayoutInChildren(isCurrent);
        SetTitle(PlayerTitleMstTable.Require(id));
        m_NewSprite.SetActive(isNew);
    }

    void SetTitle(PlayerTitleMst title)
    {
        m_DegreeLabel.SetText(title.TitleName);
        m_DegreeInfoLabel.SetText(title.TitleDesc);
        m_DegreeBase.SetSpriteName(title.Rarity.ToPlayerTitleSpriteName());
    }

    void Explain()
    {
        var title = PlayerTitleMstTable.Require(ItemId);
        Dialog.Tell(title.TitleName, title.TitleDesc);
    }
}
