/*
 * Lists characters and answers a tap with either the reason for the lock or the chosen one's open
 * stories.
 */
namespace Velda;

/// <summary>The side characters, and the stories of one of them.</summary>
public class ViewSubEpisode : PickerEpisodeView
{
    [SceneField] SubSlayerSelectList mSlayerList = null!;
    [SceneField] EpisodeList m_List = null!;

    protected override void OnWake() => mSlayerList.OnSelect = OnSelectChara;

    protected override void FillPicker(Action onComp) => mSlayerList.SetUI(onComp);

    void OnSelectChara(CharaMst chara)
    {
        // The pattern asks for at least one entry in DetailData, so a missing group and an empty
        // list both end in the message.
        if (MngEpisodeData.GetSubEpisodeData(chara.CharaId) is not { DetailData: [_, ..] } group)
        {
            ExplainLock(SystemTextKey.Episode_SubEpisode_OpenCondition.ToText());
            return;
        }
        m_List.Title = SystemTextKey.Episode_SlayerEpisode_Title.ToText(chara.CharaName);
        ShowEpisodes(ended => m_List.Create(OpenOnes(group), Play, ended));
    }
}
