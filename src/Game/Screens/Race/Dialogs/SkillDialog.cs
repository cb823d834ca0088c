namespace Velda.Race;

/// <summary>Lists the skills of the team.</summary>
public sealed class SkillDialog : BaseDialog
{
    [SceneField] SkillDialogItemUI[] mSkillItems = [];

    /// <summary>What each member takes of the window's height, and what it has besides.</summary>
    [SceneField] int mMemberHeight;
    [SceneField] int mFrameHeight;

    /// <param name="data">Null for a place of the team that is empty.</param>
    public void SetSkillItems(int index, CardDataWithMst? data, uint charaId)
    {
        mSkillItems[index].SetActive(data != null);
        if (data != null) mSkillItems[index].Setup(data, charaId);
    }

    protected override void OpenEvent() =>
        Frame!.Window.Height = mFrameHeight + mMemberHeight * mSkillItems.Count(static member => member.Node.ActiveSelf);
}

/// <summary>One member's card and its three skills.</summary>
public sealed class SkillDialogItemUI : SceneComponent
{
    [SceneField] PictureWidget mCardThumbnailUI = null!;
    [SceneField] UISkillDetailFrame[] mSkillDetailArray = [];

    public void Setup(CardDataWithMst data, uint charaId)
    {
        TextureLoader.LoadThumbnailTexture(data.GetThumbnailIdToChara(charaId), mCardThumbnailUI.SetTexture).AddTo(this);
        var skills = data.GetActiveSkilIdsToChara(charaId);
        for (var slot = 0; slot < mSkillDetailArray.Length; slot++)
            mSkillDetailArray[slot].SetUI(ActiveSkillMstTable.FindRow(skills.ElementAtOrDefault(slot)), effectDetail: false);
    }
}
