/*
 * Fills one row of the challenge list and passes its taps on. SetItem replaces the two stored
 * callbacks, while the button handlers are registered once in OnWake and read those fields at each
 * tap, so a row can be set again without registering twice.
 */
namespace Velda;

/// <summary>A challenge in a list: what it asks for, and how far it is.</summary>
public class SlayerRoomChallengeItem : ScrollItemBehaviour
{
    [SceneField] ProgressBar m_ProgressBar = null!;
    [SceneField] SceneNode m_Cleared = null!;
    [SceneField] UIButtonEvent m_Button = null!;
    [SceneField] SpriteWidget m_Icon = null!;
    [SceneField] Label m_Title = null!;
    [SceneField] Label m_Progress = null!;
    [SceneField] Label m_ButtonLabel = null!;

    Action? m_OnSelect;
    Action<bool>? m_OnEnableInput;

    public void SetItem(CharaChallengeData data, CharaChallengeMst mst, bool canSelect, Action onSelect, Action<bool> onEnableInput)
    {
        (m_OnSelect, m_OnEnableInput) = (onSelect, onEnableInput);
        var isCleared = data.is_clear_flag != 0;
        m_Cleared.SetActive(isCleared);
        m_Title.SetText(mst.Title);
        ShowProgress(data, mst, isCleared);
        AdjustIconScale(mst);
        m_ButtonLabel.SetText(isCleared ? SystemTextKey.SlayerRoom_ChallengeComplete : SystemTextKey.SlayerRoom_ChallengeTry);
        m_Button.Node.SetActive(canSelect && !isCleared);
    }

    protected override void OnWake()
    {
        // Nothing here turns input on again; that is left to whatever handles the selection.
        m_Button.OnBeginClick(() => m_OnEnableInput?.Invoke(false));
        m_Button.OnClick(() => m_OnSelect.Call());
    }

    void ShowProgress(CharaChallengeData data, CharaChallengeMst mst, bool isCleared)
    {
        // Ranks begin at 1, counts at 0.
        var (start, now) = mst.ChallengeType == CHALLENGE_TYPE.SLAYER_RANK
            ? (1f, isCleared ? data.goal_count : MngCharaData.FindAtCharaId(mst.CharaId)?.SlayerRank ?? 1)
            : (0f, Math.Min(data.now_count, data.goal_count));
        m_Progress.SetText($"{now:N0}/{data.goal_count:N0}");
        // Rank 3 with goal 5 fills (3 - 1) / (5 - 1) = 0.5 of the bar; a count of 30 with goal 40
        // fills 0.75. Testing now against the goal first also avoids a division by zero when the
        // goal equals the start.
        m_ProgressBar.Value = isCleared || now >= data.goal_count ? 1f : (now - start) / (data.goal_count - start);
    }

    void AdjustIconScale(CharaChallengeMst mst)
    {
        m_Icon.SetAtlasSprite(mst.IconAtlasName, mst.IconSpriteName, snap: false, null);
        // The rate is in percent: 80 gives a scale of 0.8.
        m_Icon.Transform.LocalScale = new Vector3(mst.IconScaleRate / 100f, mst.IconScaleRate / 100f, 1f);
    }
}
