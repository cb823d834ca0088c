/*
 * Fills the profile sheet for one slayer. Setup closes whatever an earlier visit left open, then
 * gives each slot its entry and the callback that opens the gift condition beside a locked one.
 * The introduction is only switched on and off by its two buttons.
 */
namespace Velda;

/// <summary>The sheet of a profile: name, voice, a slot for each entry, and an introduction that opens over it.</summary>
public class SlayerProfileUI : SceneComponent
{
    [SceneField] SlayerProfileExplanation mExplanation = null!;
    [SceneField] SlayerProfileDetail[] mProfileDetails = [];
    [SceneField] SlayerProfileOpenCondition mOpenCondition = null!;
    [SceneField] SceneNode mIntroductionTextObj = null!;
    [SceneField] UIButtonEvent mIntroductionBtnEv = null!;
    [SceneField] BackButton mIntroductionEv = null!;

    public void Setup(uint charaId)
    {
        mExplanation.Set(charaId);
        mIntroductionTextObj.SetActive(false);
        mOpenCondition.Hide();

        var entries = ProfileEntry.AllOf(charaId);
        foreach (var (index, slot) in mProfileDetails.Index())
        {
            // With 5 entries and 8 slots, slots 0 to 4 are filled and 5 to 7 hidden.
            slot.SetActive(index < entries.Count);
            if (index < entries.Count) slot.Set(entries[index], mOpenCondition.SetUI);
        }
    }

    protected override void OnWake()
    {
        mIntroductionBtnEv.OnClick(() => mIntroductionTextObj.SetActive(true));
        mIntroductionEv.OnClick(() => mIntroductionTextObj.SetActive(false));
    }
}
