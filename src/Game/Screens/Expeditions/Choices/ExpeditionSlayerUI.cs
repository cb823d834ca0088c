/*
 * Fills one row of the character list and decides whether it can be chosen. SetUI writes the
 * values, then asks FindReason for an obstacle, which takes the place of the values and switches
 * the button off. The click handler is bound once and reads mReleased, so the row can be filled
 * again for another character.
 */
using Common;

namespace Velda;

/// <summary>A character with its strength; or, grayed and deaf to taps, with the reason why it cannot go.</summary>
public class ExpeditionSlayerUI : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] CharacterBustupImage mCharaImage = null!;
    [SceneField] SceneNode mFavorite = null!;
    [SceneField] Label mName = null!;
    [SceneField] Label mRank = null!;
    [SceneField] Label mLevel = null!;
    [SceneField] SceneNode mValues = null!;
    [SceneField] Label mAttack = null!;
    [SceneField] Label mDefense = null!;
    [SceneField] Label mLuck = null!;
    [SceneField] SceneNode mFilter = null!;
    [SceneField] Label mReason = null!;

    Action? mReleased;

    public uint CharaId { get; private set; }

    public void SetUI(CharaDataWithMst chara, CharacterBustupImage? charaImage, Action onReleased)
    {
        (CharaId, mReleased) = (chara.CharaId, onReleased);
        var card = chara.ToCardData();
        mCharaImage.CopyCharaImage(charaImage);
        mFavorite.SetActive(chara.Favorite != 0);
        mName.SetText(chara.CharaName);
        mRank.SetText(SystemTextKey.Expedition_Slayer_Rank, chara.SlayerRank);
        // Level and luck come from the character's card and read 0 if there is none.
        mLevel.SetText(SystemTextKey.Expedition_Slayer_Level, card?.Level ?? 0);
        mAttack.SetText(chara.GetTotalAttack());
        mDefense.SetText(chara.GetTotalDefense());
        mLuck.SetText(card?.Luck ?? 0);

        var reason = FindReason(chara);
        // A character marked LEAVE can't go either, but has no reason to show: its row is grayed
        // while the values stay visible.
        var canGo = reason == null && chara.ReleaseFlag != IS_RELEASE_FLAG.LEAVE;
        mReason.SetText(reason);
        mValues.SetActive(reason == null);
        mFilter.SetActive(!canGo);
        mButton.SetEnableCollider(canGo);
    }

    protected override void OnWake() => mButton.OnClick(() => mReleased.Call());

    /// <summary>
    /// The first obstacle found wins, so a character who is both away and in a team is shown as
    /// away. Null means that nothing stands in the way.
    /// </summary>
    static string? FindReason(CharaDataWithMst chara)
    {
        if (MngExpeditionData.GetExpeditionDataMstToCharaId(chara.CharaId) is { } mission)
            return SystemTextKey.Expedition_Slayer_Away.ToText(mission.ExpeditionName);
        // A place in any of the teams counts, not only in one currently in use.
        if (MngTeamData.List.Any(team => team.CharaPostionDatas.Any(place => place.chara_id == chara.CharaId)))
            return SystemTextKey.Expedition_Slayer_InTeam.ToText();
        return chara.ConditionId != 0 ? SystemTextKey.Expedition_Slayer_Ill.ToText() : null;
    }
}
