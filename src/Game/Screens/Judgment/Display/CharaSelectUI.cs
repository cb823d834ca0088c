/*
 * Lets the player pick who fights the duel. SetUI orders the team, places and loads one slot for
 * each slayer, and shows the row only when the loads have ended. The first tap lights a slot, a
 * tap on another moves the light, and a second tap on the same slayer decides. The chosen one then
 * moves to the middle before mSelected and the completion callback run. CharaSelectSlot holds the
 * pictures and figures of one slayer, while the selection itself is kept in CharaSelectUI.
 */
namespace Velda.Judgment;

/// <summary>The team stands in a row: one tap lights a slayer, a second sends them.</summary>
public sealed class CharaSelectUI : CachableSceneComponent
{
    /// <summary>Told of the choice, right before it is complete.</summary>
    public Action<CharaDataWithMst>? mSelected;

    [SceneField] CharaSelectSlot[] mSlots = [];

    /// <summary>From one slayer of the row to the next.</summary>
    [SceneField] float mSpacing;
    [SceneField] Label mHintUI = null!;
    [SceneField] TweenBehaviour mTweener = null!;
    [SceneField] TweenSettings mMoveTweenSettings = new();
    [SceneField] JudgmentSettings mJudgmentSettings = null!;
    [SceneField] AdjustSlayerPosSetting? mCharaPosSetting;

    uint mSelectedCharaId;
    /// <summary>
    /// Set by the decision and not cleared here, so taps during the move to the middle are ignored.
    /// </summary>
    bool mIsSelectEnd;

    /// <param name="onCompleted">The player has decided.</param>
    public void SetUI(IReadOnlyList<CharaDataWithMst> candidates, Action onCompleted)
    {
        var row = InTeamOrder(candidates);
        var loads = new MultiTask();
        foreach (var (index, slot) in mSlots.Index())
        {
            slot.SetActive(index < row.Length);
            // A slot without a slayer stays hidden and adds no load to wait for.
            if (index >= row.Length) continue;
            // Three slayers stand at 0, -1 and 1 times the spacing in team order, two at -0.65 and
            // 0.65, and a single one at 0.
            slot.SetLocalPositionX(PlaceOf(index, row.Length) * mSpacing);
            loads.Add(ended => slot.Load(row[index], OffsetOf(row[index].CharaId), ended));
        }
        // Taps are wired only after the loads, so nobody can be chosen before the pictures are
        // there.
        loads.Play(() =>
        {
            Node.SetActive(true);
            mHintUI.SetText(SystemTextKey.Judgment_Choose);
            foreach (var (slot, chara) in mSlots.Zip(row)) slot.Button.OnClick(() => OnTap(slot, chara, onCompleted));
        });
    }

    /// <summary>The one who was sent fades, and the row is gone.</summary>
    public void PlayFade(float seconds, Action? onCompleted) =>
        Tween.Value(1f, 0f, seconds, alpha => mSlots.ForEach(slot => slot.SetAlpha(alpha))).OwnedBy(this).OnComplete(() =>
        {
            Node.SetActive(false);
            onCompleted.Call();
        });

    /// <summary>
    /// The team's places set the order, and a place whose slayer is not a candidate is skipped. A
    /// candidate without a place drops out too. A single candidate, or a team without places, keeps
    /// the given list.
    /// </summary>
    static CharaDataWithMst[] InTeamOrder(IReadOnlyList<CharaDataWithMst> candidates) =>
        candidates.Count > 1 && MngQuestData.SelectTeamData?.CharaPostionDatas is { } places && places.Any()
            ? [.. places.OrderBy(static place => place.position_id)
                .Select(place => candidates.FirstOrDefault(chara => chara.CharaId == place.chara_id)).NotNull()]
            : [.. candidates];

    /// <summary>Of three, the leader stands in the middle.</summary>
    static float PlaceOf(int index, int count) => (count, index) switch
    {
        (2, _) => (index - 0.5f) * 1.3f,
        (_, 1) => -1f,
        (_, 2) => 1f,
        _ => 0f,
    };

    /// <summary>
    /// The two corrections add up, and a missing setting counts as no shift.
    /// </summary>
    Vector3 OffsetOf(uint charaId) => (mJudgmentSettings.GetCharacterSetting(charaId)?.StandingAdjustmentPos ?? Vector3.Zero)
        + (mCharaPosSetting?.CharaAdjustOffset(charaId, AdjustSlayerPosSetting.TYPE.TextureNoneWeapon) ?? Vector3.Zero);

    void OnTap(CharaSelectSlot slot, CharaDataWithMst chara, Action onCompleted)
    {
        if (mIsSelectEnd) return;
        LocalSoundDataKey.SE0002.Play();
        // The comparison is by slayer id, so only a repeated tap on the one who is lit decides.
        if (mSelectedCharaId == chara.CharaId) OnDecide(slot, chara, onCompleted);
        else OnSelect(slot, chara);
    }

    void OnSelect(CharaSelectSlot chosen, CharaDataWithMst chara)
    {
        mSelectedCharaId = chara.CharaId;
        mHintUI.SetText(SystemTextKey.Judgment_Confirm, chara.CharaName);
        // Each slot is set anew, which puts out the light of the slayer chosen before.
        foreach (var slot in mSlots) slot.SetLit(slot == chosen);
    }

    void OnDecide(CharaSelectSlot chosen, CharaDataWithMst chara, Action onCompleted)
    {
        // Raised before anything moves, or a further tap would start the decision again.
        mIsSelectEnd = true;
        mHintUI.SetText(SystemTextKey.Judgment_Chosen, chara.CharaName);
        foreach (var slot in mSlots) slot.SetActive(slot == chosen);
        chosen.StepForward();
        MoveCharaImg(chosen, () =>
        {
            // The listener goes first, so the scene has its slayer, card and foe before the
            // completion callback moves on. It is then dropped, so that it hears of one choice
            // only.
            mSelected?.Invoke(chara);
            mSelected = null;
            onCompleted();
        });
    }

    void MoveCharaImg(CharaSelectSlot slot, Action onArrived)
    {
        var startX = slot.Transform.LocalPosition.X;
        // The leader of three and a lone slayer are in the middle already, so the tween is skipped
        // and the callback comes at once.
        if (startX == 0f)
        {
            onArrived();
            return;
        }
        mTweener.SetValues(mMoveTweenSettings);
        // The share runs from the starting place to 0: from -65, a share of 0.5 gives -32.5.
        mTweener.mOnUpdate = share => slot.SetLocalPositionX(float.Lerp(startX, 0f, share));
        mTweener.mOnCompleted = onArrived;
        mTweener.Play();
    }
}

/// <summary>One slayer of that row.</summary>
public sealed class CharaSelectSlot : CachableSceneComponent
{
    const string PATH_CHARA_EFFECT = "Slayer/Judgment/Common/Individually/{0}_ef/{0}_ef";

    /// <summary>The lit one stands before the others.</summary>
    const int LitDepth = 10;

    [SceneField] Panel mPanel = null!;
    [SceneField] SceneNode mFigure = null!;
    [SceneField] CharacterImage mCharacterImg = null!;

    /// <summary>The echo that rises from the one who is sent.</summary>
    [SceneField] CharacterImage mAfterCharacterImg = null!;
    [SceneField] PictureWidget mEffectImg = null!;
    [SceneField] SceneNode mLight = null!;
    [SceneField] SimpleAnimator mAnimator = null!;
    [SceneField] Label mName = null!, mHp = null!, mAttack = null!;

    [SceneField] public UIButtonEvent Button { get; private set; } = null!;

    public void Load(CharaDataWithMst chara, Vector3 offset, Action onCompleted)
    {
        // The offset is added to the place that the figure has now, so loading the same slot twice
        // would shift it twice.
        mFigure.Transform.LocalPosition += offset;
        mName.Text = chara.CharaName;
        // Health above the maximum is shown as the maximum.
        mHp.SetText(Math.Min(chara.Hp, chara.MaxHp));
        mAttack.SetText(chara.Attack);
        // The effect picture loads on its own: onCompleted is handed to the character image alone,
        // so the row does not wait for this one.
        TextureLoader.CreateCharaStream(PATH_CHARA_EFFECT, chara.CharaId, shape => mEffectImg.Texture = shape).Subscribe().AddTo(this);
        mCharacterImg.SetCharaImage(chara.CharaId, CharacterImage.VIEW_PATTERN.JUDGMENT, onCompleted);
    }

    public void SetLit(bool isLit)
    {
        mLight.SetActive(isLit);
        mEffectImg.SetActive(isLit);
        mCharacterImg.AllEnableGrayout(!isLit);
        // The depth goes back to 1 when the light goes out, so that a slayer lit later is not
        // covered.
        mPanel.Depth = isLit ? LitDepth : 1;
    }

    public void SetAlpha(float alpha) => mPanel.Alpha = alpha;

    public void StepForward()
    {
        // The echo must have the picture before the animation shows it.
        mAfterCharacterImg.CopyCharaImage(mCharacterImg);
        mAnimator.PlayStop(onCompleted: null);
    }
}
