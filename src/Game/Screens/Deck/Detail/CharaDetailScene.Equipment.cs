/*
 * Swaps the detail for the equipment change and back; the detail is filled anew on return, so that
 * a changed piece shows.
 */
namespace Velda;

// The change of equipment takes the place of the detail for a while.
public partial class CharaDetailScene
{
    readonly OnDemand<EquipChange> m_equipChange = new(EquipChange.DefaultBlueprintPath);

    void OpenEquipChange()
    {
        // The guard stays up while the detail hides, and falls when the callback given to Launch
        // runs.
        mTouchGuard.SetActive(true);
        m_equipChange.Get(mMenuTweenManager.Transform.Parent!, change => Hide(() =>
        {
            ActivateBody(false);
            change.NotifyTerminateComplete = ReturnFromEquipChange;
            change.Launch(mCharaId, () => mTouchGuard.SetActive(false));
        }));
    }

    void ReturnFromEquipChange()
    {
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.None);
        ActivateBody(true);
        SetUI(() => Show(null));
    }

    void ActivateBody(bool isActive)
    {
        mMenuTweenManager.SetActive(isActive);
        mBackButton.SetActive(isActive);
    }
}
