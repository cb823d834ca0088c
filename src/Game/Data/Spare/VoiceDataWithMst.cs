namespace Common;

/// <summary>A voice of a character that the player can hear.</summary>
public sealed class VoiceDataWithMst(CharaVoiceData data) : IJoinedRecord<CharaVoiceData>
{
    readonly VoiceMst mMst = VoiceMstTable.Require(data.voice_id);

    public CharaVoiceData Data { get; private set; } = data;

    public void Set(CharaVoiceData data) => Data = data;

    public uint CharaId => Data.chara_id;
    public uint VoiceId => Data.voice_id;
    public bool IsPlayed => Data.is_read_flag == 1;
    public uint VoiceDetailId => mMst.VoiceDetailId;

    /// <summary>Nothing has to be paid for it.</summary>
    public bool OpenFlag => mMst.OpenFlag == 1;
    public string MotionName => mMst.MotionName;
    public string ExpressionsName => mMst.ExpressionsName;
}
