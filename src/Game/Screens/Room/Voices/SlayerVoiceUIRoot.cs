/*
 * Lets the player hear a slayer's voices or open locked ones. A tap on a row ends in PlayVoice or
 * in the unlock dialog; after the dialog, OnReleaseVoice asks the server, ShowUnlocked plays the
 * effect, and the voice is then played as if tapped. m_turns picks the line, and
 * mVoiceList.Playing marks the row that sounds.
 */
namespace Velda;

/// <summary>The slayer's voices. An open one plays its lines in turn; a locked one is opened with quartz.</summary>
public class SlayerVoiceUIRoot : RoomScreen
{
    public const string ASSET_PATH = "UI/Scenens/Slayer/Voice/Voice.blueprint";

    [SceneField] SlayerVoiceList mVoiceList = null!;
    [SceneField] TalkUIMultiple mTalkUI = null!;
    [SceneField] EffectObject mUnLockEff = null!;
    [SceneField] SlayerVoiceUnLockDialog mUnLockDlg = null!;
    [SceneField] VoiceTurns.VOICE_PLAY_ORDER m_voicePlayOrder;

    /// <summary>
    /// Made anew by Fill, so the turns start over whenever the screen is filled.
    /// </summary>
    VoiceTurns m_turns = null!;

    /// <summary>Tells the end of the last line from that of one which it has interrupted.</summary>
    int m_linesPlayed;

    protected override void Fill(Action ended)
    {
        m_turns = new VoiceTurns(m_voicePlayOrder, SaveDataManager.Instance.OptionSaveData.IsPlayedRaceWithEquipSet(CharaId));
        InitPuppet2DMot();
        mVoiceList.SetupVoice(CharaId, OnSelectVoice, ended);
    }

    protected override void Leave(Action ended)
    {
        InitPuppet2DMot();
        ended();
    }

    void InitPuppet2DMot()
    {
        Room.Model.PlayMotion(Puppet2DConst.Motion_Idle, Puppet2DConst.Expression_Base);
        Room.Model.StopLipSync();
        MwSoundManager.StopAllVoice();
        mTalkUI.SetActive(false);
    }

    void OnSelectVoice(VoiceMst voice)
    {
        // The mark goes at the first tap, even on a locked voice, and before Refresh so that the
        // rows are drawn without it.
        NewVoiceMarks.Clear(voice);
        mVoiceList.Refresh();
        if (SlayerVoiceList.HasVoice(voice)) PlayVoice(voice);
        else mUnLockDlg.Begin(voice, () => OnReleaseVoice(voice));
    }

    void PlayVoice(VoiceMst voice)
    {
        // Leaves before anything is touched, so a line that is still sounding goes on.
        if (m_turns.Next(voice) is not { } line) return;

        var turn = ++m_linesPlayed;
        mTalkUI.SetActive(true);
        mTalkUI.Talk([.. new[] { line.Serif1, line.Serif2, line.Serif3 }.Where(static text => text != "")], "");
        var isSounding = MwSoundManager.PlayVoice(line.VoiceName, isOverride: true, () =>
        {
            if (this != null && turn == m_linesPlayed) mVoiceList.Playing = null;
        });
        mVoiceList.Playing = isSounding ? voice : null;
        Room.Model.PlayMotion(voice.MotionName, voice.ExpressionsName);
        Room.Model.LipSync(line.VoiceName);
    }

    void OnReleaseVoice(VoiceMst voice)
    {
        // Input stays off through the answer and the effect; ShowUnlocked gives it back at the
        // effect's end, or the dialog's other callback does.
        Room.EnableInput(false);
        Protocol.ClientProtocol
            .Recv_update_voice_open_r_completed_once(answer =>
                Dialog.ResultCodeDialog(answer.ResultCode, () => ShowUnlocked(voice), () => Room.EnableInput(true)))
            .send_update_voice_open(CharaId, voice.VoiceId);
    }

    void ShowUnlocked(VoiceMst voice)
    {
        mVoiceList.Refresh();
        SoundDataKey.SE0119.Play();
        // PlaceOf falls back to the list's own position when the voice has no row at present.
        mUnLockEff.Transform.Position = mVoiceList.PlaceOf(voice);
        mUnLockEff.Play(Vector3.Zero, null, () =>
        {
            Room.EnableInput(true);
            PlayVoice(voice);
        });
    }
}
