/*
 * Plays the awakening of a card as a scene of its own, between two states of that card. Begin
 * takes a Setting, which the steps read through Current. Setup loads both cards, the profile and
 * the material icons; Produce runs Change for the transformation, then ShowStatus for the rising
 * values and the voice; Confirm tells of an opened episode ahead of the base confirmation. Change
 * and ShowStatus each put their own skip into SkipAction, so a skip acts on the step that is
 * running.
 */
namespace Velda;

/// <summary>The materials enter the card, which breaks into its awakened form; its values rise, and its slayer speaks.</summary>
public class SpiritAwake : GrowthProduction<SpiritAwake.Setting>
{
    const string Voice = "100260";

    /// <param name="OpenEpisodes">The special episodes that the awakening has opened.</param>
    public sealed record Setting(CardDataWithMst CardBefore, CardDataWithMst CardAfter, EpisodeDataWithMst[] OpenEpisodes,
        bool IsTutorial = false);

    [SceneField] CardInfo m_BaseBefore = null!;
    [SceneField] CardInfo m_BaseAfter = null!;
    [SceneField] AnimatorController m_BaseAnimation = null!;
    [SceneField] SpiritProfile m_BaseProfile = null!;
    [SceneField] ItemIconUI[] m_MaterialList = [];
    [SceneField] AnimatorController m_MaterialAnimation = null!;
    [SceneField] AnimatorController m_TelopAnimation = null!;
    /// <summary>
    /// Turns the skip frame into seconds: with the defaults, 352 / 60 is about 5.87 seconds.
    /// </summary>
    [SceneField] float m_AnimationSampleRate = 60f;

    /// <summary>The frame at which the card changes: a skip leads there.</summary>
    [SceneField] float m_AnimationFirstSkipTime = 352f;
    int m_MaterialCount;

    protected override string ScenePath => SceneName.SpiritAwake;
    protected override string MissingSetting => "スピリット覚醒演出用データ不足";

    public static void Begin(Setting setting, Action? onStart, Action? onComplete) =>
        Begin(SceneName.SpiritAwake, setting, onStart, onComplete);

    protected override void Setup(Action ended)
    {
        var materials = SpiritAwakeRecipe.GetMaterials(Current.CardAfter);
        m_MaterialCount = materials.Count;
        var loads = new MultiTask
        {
            done => m_BaseBefore.SetUI(Current.CardBefore, done),
            done => m_BaseAfter.SetUI(Current.CardAfter, done),
            done => m_BaseProfile.Setup(Current.CardBefore, done),
        };
        foreach (var (i, icon) in m_MaterialList.Index())
        {
            // The icon's parent is what is switched, so an unused slot goes with its surroundings
            // and adds nothing to the loads.
            icon.GetParent().SetActive(i < materials.Count);
            if (i < materials.Count) loads.Add(done => icon.SetUI(materials[i].Material, 0, ItemIconUI.ItemIconDisplay, done));
        }
        loads.Play(ended);
    }

    protected override void Produce(Action ended) => new SingleTask { Change, ShowStatus }.Play(ended);

    /// <summary>The lesson goes on with a film, out of the dark.</summary>
    protected override void Confirm(Action ended) =>
        AnnounceEpisode(() => base.Confirm(Current.IsTutorial ? () => FadeManager.FadeOutForce(ended) : ended));

    void Change(Action ended)
    {
        m_BaseAnimation.Play(ended);
        m_MaterialAnimation.Play(null);
        m_MaterialAnimation.Animator!.SetInteger("Material_Count", m_MaterialCount);
        m_TelopAnimation.Play(null);
        // This skip doesn't call ended: it only moves the clip forward, and the step still ends
        // through the callback given to Play.
        SkipAction = () =>
        {
            // When the jump is refused, the materials, sounds and telop must stay as they are;
            // otherwise they would no longer match the card.
            if (!m_BaseAnimation.SkipToSec(m_AnimationFirstSkipTime / m_AnimationSampleRate)) return;
            m_MaterialAnimation.Hide();
            MwSoundManager.StopAll(MwSoundManager.SOUND_TYPE.SE, fadeout: false);
            m_TelopAnimation.Animator!.Play("Telop_Awake");
        };
    }

    /// <summary>A skip doesn't wait for the slayer, who speaks on.</summary>
    void ShowStatus(Action ended)
    {
        // Two ways lead to the end: a skip calls ended directly, and the tasks below still call it
        // when the voice has finished. Once lets only the first through, so the production can't
        // go on twice.
        ended = MultiTask.Once(ended);
        SkipAction = () =>
        {
            m_BaseProfile.Skip();
            ended();
        };
        SoundDataKey.SE0208.Play();
        new MultiTask
        {
            done => m_BaseProfile.StartAwake(Current.CardAfter, done),
            done => SpiritProfile.Speak(Current.CardAfter, Voice, done),
        }.Play(ended);
    }

    static void AnnounceEpisode(Action ended)
    {
        // Flattens the groups and takes the first episode, so one dialog appears even if several
        // have opened. With none, the flow goes straight on.
        if (Current.OpenEpisodes.SelectMany(static group => group.DetailData).FirstOrDefault() is not { } episode)
        {
            ended();
            return;
        }
        var slayer = CharaMstTable.FindRow(Current.CardAfter.MainCharaId)?.CharaName ?? "";
        Dialog.Tell(SystemTextKey.Episode_UnlockEpisode_Title.ToText(),
            SystemTextKey.SpiritAwake_DialogText_OpenSpecialEpisode.ToText(slayer, episode.EpisodeName), ended);
    }
}

/// <summary>The sounds that the clips of an awakening call for.</summary>
public class SpiritAwakeAnimationSound : SceneComponent
{
    public void PlayCardTransformAwakeSE() => SoundDataKey.SE0207.Play();

    public void PlayMaterialTransformSE() => SoundDataKey.SE0211.Play();
}
