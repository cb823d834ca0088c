namespace Velda;

/// <summary>Who a slayer is: name, voice and introduction.</summary>
public class SlayerProfileExplanation : SceneComponent
{
    [SceneField] Label mSlayerName = null!;
    [SceneField] Label mVoiceActorName = null!;
    [SceneField] Label mIntroductionText = null!;

    public void Set(uint charaId)
    {
        var details = CharaDetailsMstTable.FirstOrDefault(row => row.CharaId == charaId);
        mSlayerName.SetText(CharaMstTable.FindRow(charaId)?.CharaName);
        mVoiceActorName.SetText(SystemTextKey.SlayerProfile_VoiceActorName, details?.VoiceActorName ?? "");
        mIntroductionText.SetText(details?.CharaDetail);
    }

    /// <summary>Where it stands by itself, beside a list of the entries, it has a motion of its own.</summary>
    public void Show(Action? ended) => GetComponent<MenuTween>()!.Show(ended);

    public void Hide(Action? ended) => GetComponent<MenuTween>()!.Hide(ended);
}
