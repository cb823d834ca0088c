namespace Velda;

/// <summary>What the player knows of the slayer. Gifts open more of it; showing it makes the new entries known.</summary>
public class SlayerProfileMain : RoomScreen
{
    public const string ASSET_PATH = "UI/Scenens/Slayer/Profile/Profile.blueprint";

    [SceneField] SlayerProfileUI mUI = null!;

    protected override void Fill(Action ended)
    {
        var steps = new SingleTask();
        if (SlayerRoomDataManager.IsGivePresent) steps.Add(Fetch);
        SlayerRoomDataManager.IsGivePresent = false;
        steps.Add(() => mUI.Setup(CharaId));
        steps.Add(UpdateNewProfile);
        steps.Play(ended);
    }

    static void Fetch(Action ended) =>
        Protocol.ClientProtocol.Recv_get_chara_profile_data_r_completed_once(_ => ended()).send_get_chara_profile_data(CharaId);

    static void UpdateNewProfile()
    {
        if (MngCharaData.FindCharaDetailData(CharaId)?.chara_profile_data.Any(ProfileEntry.IsUnseen) == true)
            Protocol.ClientProtocol.send_update_chara_profile(CharaId);
    }
}
