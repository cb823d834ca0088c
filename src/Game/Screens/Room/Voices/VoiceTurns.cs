namespace Velda;

/// <summary>Which of a voice's lines comes next.</summary>
/// <param name="playsRareVoice">The slayer has raced in a full set of equipment: the call at the start has one line more.</param>
public sealed class VoiceTurns(VoiceTurns.VOICE_PLAY_ORDER order, bool playsRareVoice)
{
    public enum VOICE_PLAY_ORDER
    {
        Normal = 0,
        Random = 1,
    }

    const string RaceStartTitle = "レース開始ボイス";
    const int NoLine = -1;

    uint mSlectedVoiceId;
    int mVoiceIdx = NoLine;

    public VoiceDetailMst? Next(VoiceMst voice)
    {
        var lines = VoiceDetailMstTable.Instance.FindAll(line => line.VoiceDetailId == voice.VoiceDetailId);
        var count = voice.VoiceTitle == RaceStartTitle && !playsRareVoice ? lines.Count - 1 : lines.Count;
        if (voice.VoiceId != mSlectedVoiceId) (mSlectedVoiceId, mVoiceIdx) = (voice.VoiceId, NoLine);

        mVoiceIdx = count < 2 ? 0
            : order == VOICE_PLAY_ORDER.Normal ? (mVoiceIdx + 1) % count
            : RandomUtils.Random([.. Enumerable.Range(0, count).Where(index => index != mVoiceIdx)]);
        return lines.ElementAtOrDefault(mVoiceIdx);
    }
}
