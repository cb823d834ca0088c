/*
 * Leads from the base to the confirmation, from there to the materials and back, and at last to
 * the server and the production. m_base and m_materials carry the choice between the panels, which
 * get them afresh at each showing. After a combination the grown card becomes the base again with
 * no materials, so the player can go on feeding it; a lesson returns to the top menu instead.
 */
namespace Velda;

/// <summary>Feeds cards into another: the base is chosen, then the materials, and the production shows what came of it.</summary>
public class SpiritCombineUI : SpiritMenuScreen
{
    [SceneField] SpiritCombineTopUI mTopUI = null!;
    [SceneField] SpiritCombineSelectUI mSelectUI = null!;
    [SceneField] SpiritCombineMaterialsUI mMaterialsUI = null!;

    CardDataWithMst m_base = null!;
    IReadOnlyList<CardDataWithMst> m_materials = [];

    /// <summary>The lists have to be made anew: cards have gone.</summary>
    bool m_hasCombined;

    static bool IsLesson => SUB_TUTORIAL_ID.COMBINE_CARD.IsDoing();

    public override void SetUI()
    {
        m_hasCombined = false;
        Show(mTopUI, mTopUI.ResetUI, Leave, IsLesson ? mTopUI.BeginSubTutorial : null);
    }

    protected override void OnWake()
    {
        // A newly chosen base starts without materials; those picked for an earlier one are
        // forgotten.
        mTopUI.OnSelected = card => mTopUI.Hide(() =>
        {
            (m_base, m_materials) = (card, []);
            ShowConfirmation();
        });
        mSelectUI.mSelected = isAtOnce =>
        {
            if (!isAtOnce)
            {
                mSelectUI.Hide(OnBeginSelectMaterial);
                return;
            }
            // A tap on a material skips the hiding that Hide would do and switches the panel off
            // directly.
            mSelectUI.Node.SetActive(false);
            OnBeginSelectMaterial();
        };
        mSelectUI.mCombine = () => mSelectUI.Hide(OnBeginCombine);
        mMaterialsUI.OnConfirm = materials => mMaterialsUI.Hide(() =>
        {
            m_materials = materials;
            ShowConfirmation();
        });
    }

    void ShowConfirmation()
    {
        // One of them may have been locked in the list since it was chosen.
        m_materials = [.. m_materials.Where(CardChoice.MayGo)];
        Show(mSelectUI, ended => mSelectUI.SetUI(m_base, m_materials, IsLesson, ended), OnBackFromSelect,
            IsLesson ? mSelectUI.BeginSubTutorial : null);
    }

    void OnBackFromSelect()
    {
        // After a combination the old list may still hold cards that were used up, so it is
        // gathered again; otherwise a redraw is enough.
        if (m_hasCombined) SetUI();
        else Show(mTopUI, mTopUI.UpdateUI, Leave);
    }

    void OnBeginSelectMaterial() => Show(mMaterialsUI, ended => mMaterialsUI.SetUI(m_base, m_materials, IsLesson, ended), ShowConfirmation,
        IsLesson ? () => mMaterialsUI.BeginSubTutorial(BackButton) : null);

    void OnBeginCombine()
    {
        // Copied before the send, to keep the old values for the production. The lesson flag is
        // read now too, so that the whole run uses the same answer.
        var (before, isLesson) = (new CardDataWithMst(m_base), IsLesson);
        BackButton.Enable = false;
        // The server knows the lent cards by itself.
        MngCardData.SendCombineCard(m_base, isLesson ? [] : m_materials, answer =>
        {
            BackButton.Enable = true;
            if (answer.ResultCode != RESULT_CODE.SUCCESS)
            {
                // The materials are still held here, so the confirmation comes back with the same
                // choice.
                ShowError(SystemTextKey.SpiritCombine_Error_Text, ShowConfirmation);
                return;
            }
            // The base is looked up again by its id, so that the production and the next round
            // work with the card as the store now holds it.
            m_base = MngCardData.FindAtCardUniqueId(before.CardUniqueId)!;
            // Takes the materials before the next line empties them.
            var setting = new SpiritCombine.Setting(before, m_base, m_materials, answer.greate_success_flag != 0, isLesson);
            (m_materials, m_hasCombined) = ([], true);
            SpiritCombine.Begin(setting, () => SetSurroundingsActive(false), () => OnCompCombine(isLesson));
        });
    }

    void OnCompCombine(bool wasLesson)
    {
        SetSurroundingsActive(true);
        if (wasLesson) OnReleased(SpiritMenuType.TOP);
        else ShowConfirmation();
    }
}
