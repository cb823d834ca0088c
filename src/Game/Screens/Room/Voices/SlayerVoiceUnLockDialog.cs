/*
 * Works out what a locked voice costs and offers to pay it. VoiceCost joins the price table with
 * the player's stock, and the dialog draws one recipe per cost. Deciding closes the dialog with
 * the callback from Begin; the spending itself is left to that callback.
 */
namespace Velda;

/// <summary>So much of one kind of quartz opens a voice.</summary>
public readonly record struct VoiceCost(uint MaterialId, uint NeedNum)
{
    /// <summary>
    /// Looked up at each reading, so a kept VoiceCost follows the stock; a quartz without an entry
    /// counts as 0.
    /// </summary>
    public uint Owned => MngInventoryData.FindVoiceQuartzData(MaterialId)?.Amount ?? 0;

    public bool IsEnough => Owned >= NeedNum;

    public static VoiceCost[] Of(VoiceMst voice) =>
        [.. VoiceMaterialMstTable.Instance.Where(row => row.VoiceId == voice.VoiceId)
            .Select(static row => new VoiceCost(row.MaterialId, row.NeedNum))];

    /// <summary>A voice without a price is not on offer.</summary>
    public static bool CanPay(VoiceMst voice) => Of(voice) is { Length: > 0 } costs && costs.All(static cost => cost.IsEnough);
}

/// <summary>Lists the quartz that a locked voice costs, and lets the player spend it.</summary>
public class SlayerVoiceUnLockDialog : StandardDialog
{
    [SceneField] Label mComment = null!;
    [SceneField] UIButtonEvent mDecideButton = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;
    [SceneField] SlayerVoiceRecipe[] mRecipes = [];
    [SceneField] float mSpacing = 140f;
    [SceneField] ItemListDetailDialog mItemDetailDialog = null!;

    Action? m_onDecide;

    public void Begin(VoiceMst voice, Action onDecide)
    {
        var costs = VoiceCost.Of(voice);
        // Without a price the dialog does not open and onDecide is never called.
        if (costs.Length == 0) return;

        m_onDecide = onDecide;
        mComment.SetText(SystemTextKey.SlayerVoice_ReleaseDlgDetail, voice.VoiceTitle);
        foreach (var (index, recipe) in mRecipes.Index())
        {
            recipe.SetActive(index < costs.Length);
            // Centres the shown recipes around 0: at a spacing of 140, two stand at -70 and 70,
            // three at -140, 0 and 140.
            recipe.Transform.LocalPosition = recipe.Transform.LocalPosition with { X = mSpacing * (index - (costs.Length - 1) / 2f) };
            if (index < costs.Length) recipe.SetUI(costs[index], OnTapIcon);
        }
        Open();

        var canPay = VoiceCost.CanPay(voice);
        // Too little quartz greys the button and also takes its clicks away.
        mDecideButton.SetGrayoutInChildren(!canPay, canPay);
    }

    protected override void SetUp()
    {
        // Reads m_onDecide at the click, so the callback belongs to the voice of the latest Begin.
        mDecideButton.OnClick(() => Close(m_onDecide));
        mCancelButton.OnClick(() => Close());
    }

    void OnTapIcon(VoiceCost cost) =>
        mItemDetailDialog.Open(new MaterialDataWithMst(new ItemData { item_id = cost.MaterialId, amount = cost.Owned }));
}
