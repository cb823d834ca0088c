namespace Velda;

// The way to the spirit menu's equip screen, and back.
public partial class CharaDetailScene
{
    void OpenSpiritEquip() => SpiritMenuUI.CreateSceneAdditive(menu => Hide(() =>
    {
        ActivateBody(false);
        var isTutorial = MngTutorialData.TutorialId == TUTORIAL_ID.CARD_UPDATE;
        menu.SetUI(SpiritMenuType.EQUIP, SpiritMenuType.END, Chara.ToCardData(), isTutorial ? menu.StartEquipTutorial : null);
    }), () => SpiritMenuUI.DestroyScene(ReturnFromSpiritEquip));

    /// <summary>In the tutorial the new card has ended the step: the deck goes on with the team.</summary>
    void ReturnFromSpiritEquip()
    {
        if (MngTutorialData.TutorialId == TUTORIAL_ID.CHARA_TEAM)
        {
            DestroyScene();
            return;
        }
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.None);
        ActivateBody(true);
        SetUI(() => Show(PlayTutorial));
    }
}
