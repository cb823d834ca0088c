/*
 * Shows one part of a voice's price as an icon with a count. SetUI reads the stock at that moment
 * and keeps the cost, which a tap on the icon passes to the dialog's callback.
 */
namespace Velda;

/// <summary>One kind of quartz: how much the player has, and how much is needed.</summary>
public class SlayerVoiceRecipe : SceneComponent
{
    [SceneField] ItemIconUI mIcon = null!;
    [SceneField] Label mCount = null!;

    VoiceCost m_cost;
    Action<VoiceCost>? m_onTap;

    public void SetUI(VoiceCost cost, Action<VoiceCost> onTap)
    {
        (m_cost, m_onTap) = (cost, onTap);
        mIcon.SetUI(MaterialMstTable.Require(cost.MaterialId), 0, ItemIconUI.ItemIconDisplay, null);
        mIcon.EnabledButton(true);
        mCount.SetText(
            cost.IsEnough
                ? SystemTextKey.SpiritAwake_HasUseMaterial
                : SystemTextKey.SpiritAwake_NotHasUseMaterial, cost.Owned, cost.NeedNum);
    }

    protected override void OnWake() => mIcon.GetButton().OnClick(() => m_onTap.Call(m_cost));
}
