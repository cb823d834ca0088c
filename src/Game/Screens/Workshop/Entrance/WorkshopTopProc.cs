/*
 * Runs the workshop's entrance: shows the button menu with a clerk and leads from a button to the
 * screen behind it. The menu's callback carries a process ID and equipment type to
 * OnReceiveSelectProcInfo, which opens the matching process. The clerk's ID is kept in Setting, so
 * that returning from a sub-screen shows the same face.
 */
namespace Workshop;

/// <summary>The workshop proper: its six entries, and one of the player's slayers as the clerk.</summary>
public class WorkshopTopProc() : WorkshopProc<WorkshopTopMenu>("UI/Scenens/Workshop/Workshop/WorkshopMenu.blueprint")
{
    const float GuideDelay = 1f, GuideFade = 1f;

    [SceneField] WorkshopPuppet2D m_Puppet2D = null!;
    [SceneField] WorkshopChangeProc m_ChangeProc = null!;
    [SceneField] WorkshopMakeSelectProc m_MakeProc = null!;
    [SceneField] WorkshopEnhanceBaseProc m_EnhanceProc = null!;
    [SceneField] WorkshopSellProc m_SellProc = null!;
    [SceneField] WorkshopAlbumProc m_AlbumProc = null!;

    public override Proc.ID ID => Proc.ID.Workshop;

    protected override PageTitleKey? Title => PageTitleKey.Workshop;

    protected override void Show(bool isForward, Action onComplete)
    {
        Menu.SendSelectProcInfo = OnReceiveSelectProcInfo;
        // The tutorial guide waits until the menu has slid in, because it points at one of the
        // moving buttons.
        Menu.Show(() =>
        {
            onComplete();
            if (Setting.IsTutorial) Guide();
        });
        // A new clerk is drawn only on the way in and must be stored before Appear reads it. On
        // the way back the stored ID is reused and the speech isn't reset.
        if (isForward) Setting.Puppet2DCharaId = ChooseClerk();
        m_Puppet2D.Appear(Setting.Puppet2DCharaId, WorkshopPuppet2D.TalkType.Workshop, !Setting.IsTutorial, resetSerif: isForward);
    }

    protected override void Hide(bool isForward, Action onComplete) => new MultiTask { m_Puppet2D.Hide, Menu.Hide }.Play(onComplete);

    /// <summary>Anybody who is at home and well; else a shopkeeper helps out.</summary>
    static uint ChooseClerk()
    {
        uint[] present = [.. MngCharaData.List
            .Where(static chara => chara is { ReleaseFlag: not IS_RELEASE_FLAG.LEAVE, IsExpedition: false, ConditionId: 0 })
            .Select(static chara => chara.CharaId)];
        // With nobody present the first EXTRA row of the master table serves, or failing that its
        // first row; an empty table would make First throw.
        if (present.Length > 0) return RandomUtils.Random(present);
        var all = CharaMstTable.Instance;
        return (all.FirstOrDefault(static row => row.CharaType == CHARA_TYPE.EXTRA) ?? all.First()).CharaId;
    }

    void Guide() => NavigationUI.Begin(Menu.GetButtonForTutorial(WorkshopTopMenu.Item.MakeWeapon), static () => NavigationUI.SkipEnd(),
        [NaviTextKey.Workshop0003, NaviTextKey.Workshop0004], GuideDelay, GuideFade, null);

    void OnReceiveSelectProcInfo(Proc.ID id, EQUIP_TYPE equipType)
    {
        switch (id)
        {
            case Proc.ID.EquipChange: Open(m_ChangeProc); break;
            case Proc.ID.EquipMake:
                // Weapon and armour making share one process ID, so the equipment type must be
                // handed over before the process opens.
                m_MakeProc.Setup(equipType, WEAPON_TYPE.NONE);
                Open(m_MakeProc);
                break;
            case Proc.ID.EquipEnhance: Open(m_EnhanceProc); break;
            case Proc.ID.EquipSell: Open(m_SellProc); break;
            case Proc.ID.EquipAlbum: Open(m_AlbumProc); break;
        }
    }
}
