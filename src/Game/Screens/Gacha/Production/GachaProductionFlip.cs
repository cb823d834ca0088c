/*
 * Runs the reveal of one result from load to exit. Load keeps the data and lets the subclass fetch
 * its pictures, Play starts the animator through Begin and waits for "End", and PlayOut waits for
 * "Out_End". Load must come before Play, because Begin reads Data. Both waits share m_Watch, so
 * starting one discards a completion still pending from the other.
 */
namespace Gacha;

/// <summary>Turns a soul into what it stands for.</summary>
public interface IGachaProductionFlip
{
    /// <summary>It disappears.</summary>
    void Init();

    void Load(GachaProductionResultData data, bool isSingleGacha, Action onComplete);

    void Play(Action onComplete);

    /// <summary>The player's tap; false when it can't be hurried just now.</summary>
    bool PlayNext();

    void PlayOut(Action onComplete);

    /// <summary>Cuts the reveal short.</summary>
    void Skip();
}

/// <summary>What the flips of cards and of things share. In states tagged "CanSkip" a tap goes on, in "CanEnd" it ends the flip.</summary>
public abstract class GachaProductionFlip : SceneComponent, IGachaProductionFlip
{
    [SceneField] protected Animator m_Animator = null!;
    [SceneField] RarityTint m_Light = null!;
    [SceneField] SceneNode m_NewMark = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    readonly StateWatch m_Watch = new();
    bool m_IsSingleGacha;

    public Action<GachaResultDataWithMst>? RequestOpenDetailDialog { get; set; }

    /// <summary>The result that was loaded last.</summary>
    protected GachaProductionResultData Data { get; private set; } = null!;

    /// <summary>
    /// Asks the animator afresh each time, so the answer holds only for the state it is in at that
    /// moment.
    /// </summary>
    protected bool CanEnd => m_Animator.GetCurrentState().HasTag("CanEnd");

    public virtual void Init()
    {
        m_Animator.Play("Init");
        m_Animator.ResetTrigger("GoNext");
        m_Animator.SetBool("GoEnd", false);
    }

    public void Load(GachaProductionResultData data, bool isSingleGacha, Action onComplete)
    {
        (Data, m_IsSingleGacha) = (data, isSingleGacha);
        m_NewMark.SetActive(data.IsNew);
        LoadPictures(onComplete);
    }

    /// <summary>
    /// Begin is handed over as the action to play, so the watch already listens when the animator
    /// starts and can't miss "End".
    /// </summary>
    public void Play(Action onComplete) => m_Watch.Await(m_Animator, "End", onComplete, Begin);

    public virtual bool PlayNext()
    {
        // A tap in a "CanEnd" state sets GoEnd and then GoNext as well; one in "CanSkip" sets
        // GoNext alone. In other states nothing is set, so that no trigger waits there to fire
        // later.
        if (CanEnd) m_Animator.SetBool("GoEnd", true);
        else if (!m_Animator.GetCurrentState().HasTag("CanSkip")) return false;
        m_Animator.SetTrigger("GoNext");
        return true;
    }

    public void PlayOut(Action onComplete) => m_Watch.Await(m_Animator, "Out_End", onComplete, () =>
    {
        m_Animator.Play("Out");
        m_Animator.ResetTrigger("GoNext");
    });

    public virtual void Skip()
    {
        // Reset first, complete second: the completion may load and play the next result on this
        // same flip, which a later Init would wipe out.
        Init();
        OnPlayComplete();
    }

    protected abstract void LoadPictures(Action onComplete);

    protected virtual void Begin()
    {
        // The light starts with the pretended rarity; a clip or a subclass calls ShowRealRarity
        // when the truth comes out.
        m_Light.Rarity = Data.FakeRarity;
        m_Animator.Speed = 1f;
        m_Animator.Play("Standby");
        m_Animator.SetInteger("Fake_Rarity", (int)Data.FakeRarity);
        m_Animator.SetInteger("Real_Rarity", (int)Data.RealRarity);
        m_Animator.ResetTrigger("GoNext");
        // A single draw has GoEnd set from the start, as others get it only by a tap in a "CanEnd"
        // state.
        m_Animator.SetBool("GoEnd", m_IsSingleGacha);
    }

    /// <summary>
    /// Data is read at the click and not here, so one registration serves each result loaded later.
    /// </summary>
    protected override void OnWake() => m_Button.OnClick(() => RequestOpenDetailDialog.Call(Data.Data));

    // For the clips.
    protected virtual void PlayResultSE() => SoundDataKey.SE0302.Play();
    protected void ShowRealRarity() => m_Light.Rarity = Data.RealRarity;
    void PlayAppearSE() => SoundDataKey.SE0301.Play();
    void PlayChangeRaritySE() => SoundDataKey.SE0306.Play();
    void OnPlayComplete() => m_Watch.Complete();
}

/// <summary>The reveal of equipment and of all other things.</summary>
public class GachaProductionItemFlip : GachaProductionFlip
{
    [SceneField] RewardIcon m_Icon = null!;
    [SceneField] Label m_Name = null!;

    /// <summary>
    /// Nothing is waited for here, so onComplete runs before Load returns.
    /// </summary>
    protected override void LoadPictures(Action onComplete)
    {
        var (type, id) = (Data.Data.RewardType, Data.Data.DetailId);
        m_Icon.SetIcon(type, id, amount: 0, null, null, null);
        m_Name.SetText(RewardUtils.GetRewardName(type, id, isSupplement: false));
        onComplete();
    }
}
