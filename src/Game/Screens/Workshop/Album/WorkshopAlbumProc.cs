namespace Workshop;

/// <summary>All the equipment that there is, and which of it the player has ever had.</summary>
public class WorkshopAlbumProc() : WorkshopMenuProc<WorkshopAlbumMenu>("UI/Scenens/Workshop/EquipAlbum/EquipAlbumMenu.blueprint")
{
    public override Proc.ID ID => Proc.ID.EquipAlbum;

    protected override PageTitleKey? Title => PageTitleKey.Workshop_Album;

    protected override void Show(bool isForward, Action onComplete) =>
        MngEquipAlbumData.SendGetAlbum(() => Menu.Show(ProcManager.UpdateReadAlbumEquip, onComplete));
}
