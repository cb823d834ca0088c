namespace Velda.Race;

/// <summary>A line that tells what has happened to whom.</summary>
public sealed class AnnounceStatusUI : AnnounceBaseUI
{
    [SceneField] SpriteWidget mCharaSprite = null!;
    [SceneField] SpriteWidget mArrowSprite = null!;
    [SceneField] Label mStatusLabel = null!;
    [SceneField] SpriteWidget mRankTopLabel = null!;

    /// <param name="isUp">Adds an arrow.</param>
    public void SetSprite(uint charaId, string text, bool? isUp = null)
    {
        mCharaSprite.SetFace(charaId);
        mStatusLabel.Text = text;
        mRankTopLabel.SetActive(false);
        mArrowSprite.SetActive(isUp != null);
        mArrowSprite.SetSpriteName(isUp == false ? "icon_announce_status_arrow_down" : "icon_announce_status_arrow_up");
    }

    public void SetRankSprite(uint charaId, string text)
    {
        SetSprite(charaId, text);
        mRankTopLabel.SetActive(true);
    }
}

/// <summary>The banner that comments on the race.</summary>
public sealed class AnnounceCommentaryUI : AnnounceBaseUI
{
    [SceneField] SceneNode mCharacter = null!;
    [SceneField] SpriteWidget mIcon = null!;
    [SceneField] SpriteWidget mName = null!;
    [SceneField] SpriteWidget mCommentOnCharacter = null!;
    [SceneField] SpriteWidget mComment = null!;

    public enum ANNOUNCE_TYPE { GOAL_SOON = 1, GOAL_ANOTHER, BOSS_TOP_EFFECT, LAST_SPURT, HP_WARNING, BOSS_SOON = 10 }

    /// <param name="charaId">0 when it is about nobody.</param>
    public void SetText(ANNOUNCE_TYPE type, uint charaId)
    {
        mCharacter.SetActive(charaId != 0);
        mComment.SetActive(charaId == 0);
        (charaId == 0 ? mComment : mCommentOnCharacter).SetSpriteName($"race_announce_commentary_text_{(int)type}");
        if (charaId == 0) return;

        mIcon.SetFace(charaId);
        mName.SetSpriteName(CharaImageMstTable.Require(charaId).RaceAnnounceSpriteName);
    }
}

/// <summary>A new rank, which pops up beside a runner or its marker.</summary>
public sealed class AnnounceRankUI : AnnounceBaseUI
{
    [SceneField] SpriteWidget mRankSpriteUI = null!;
    [SceneField] SpriteWidget mUpDownSpriteUI = null!;
    [SceneField] SpriteWidget mFaceSpriteUI = null!;

    /// <summary>It stays this near to the middle: whole while it pops up, and clear of the markers at the edge.</summary>
    [SceneField] float mFarthest = 205f;

    /// <summary>How low and how high it may stand: a zoom moves runners behind the panel and the plates.</summary>
    [SceneField] Vector2 mHeights = new(-260f, 205f);
    Transform? mParentTrans;
    Vector3 mOffsetPos;

    /// <param name="charaId">Whose face stands beside it, where it may be taken for the rank of another; else 0.</param>
    public void SetSprite(Transform parent, Vector3 offset, uint charaId, int rankNum, bool isUp, Action? onEnded)
    {
        (mParentTrans, mOffsetPos) = (parent, offset);
        mFaceSpriteUI.SetActive(charaId != 0);
        if (charaId != 0) mFaceSpriteUI.SetFace(charaId);
        mRankSpriteUI.SetSpriteName($"race_announce_rank_{rankNum}");
        mUpDownSpriteUI.SetSpriteName(isUp ? "race_announce_rank_arrow_up" : "race_announce_rank_arrow_down");
        PlayAnimation(isUp ? "Announce_Rank_Up" : "Announce_Rank_Down", onEnded);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (mParentTrans == null) return;
        var place = Transform.Parent!.ToLocal(mParentTrans.ToWorld(mOffsetPos));
        this.SetLocalPosition(Math.Clamp(place.X, -mFarthest, mFarthest), Math.Clamp(place.Y, mHeights.X, mHeights.Y));
    }
}
