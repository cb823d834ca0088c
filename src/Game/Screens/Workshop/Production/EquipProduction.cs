using UI;

namespace Workshop;

/// <summary>The forge, as a scene over whoever calls it: materials fly onto the anvil, the hammer falls, and a dialog shows the piece.</summary>
public abstract class EquipProduction : SceneBase
{
    const int MaterialLayer = 1, AccentLayer = 2;

    [SceneField] AnimatorHandler m_Animation = null!;
    [SceneField] UIEquipIconBehaviour m_EquipIcon = null!;
    [SceneField] MaterialRing m_Materials = null!;
    [SceneField] BackButton m_SkipButton = null!;

    /// <summary>Ends the present phase early.</summary>
    Action? m_SkipAction;

    [SceneField] protected EquipDetailDialog DetailDialog { get; private set; } = null!;

    /// <summary>Loads the scene, plays it, and unloads it again.</summary>
    protected static void Begin<T>(string path, Func<T, SingleTask> phases, Action? onStart, Action? onComplete) where T : EquipProduction =>
        SceneLoader.LoadOver(path, () =>
        {
            phases(Scene.FindComponent<T>()!).Play(() =>
            {
                onComplete.Call();
                Unload(path);
            });
            onStart.Call();
        });

    protected static void Unload(string path)
    {
        LevelLoader.UnLoad(path, null);
        Global.ResourcesUnload(immediately: false, null);
    }

    protected override void DoAwake()
    {
        DetailDialog.IsFadeBg = false;
        m_SkipButton.OnClick(() => m_SkipAction.Call());
    }

    protected void LoadIcons(EquipDataWithMst piece, IEnumerable<(REWARD_TYPE Type, uint Id)> materials, Action onLoaded) =>
        new MultiTask { ended => m_EquipIcon.Setup(piece, ended), ended => m_Materials.Setup(materials, ended) }.Play(onLoaded);

    /// <summary>The work at the anvil, in a state that has another one for its end.</summary>
    protected void Forge(string state, Action onEnded)
    {
        var end = Skippable(() =>
        {
            Play($"{state}_End", null);
            m_Animation.Animator.Play("Material_End", MaterialLayer);
            onEnded();
        });
        m_SkipAction = () =>
        {
            MwSoundManager.StopAll(MwSoundManager.SOUND_TYPE.SE, fadeout: false);
            end();
        };
        m_Animation.SetInteger("Material_Count", m_Materials.Count);
        Play(state, end);
        m_Animation.Animator.Play("Material", MaterialLayer);
    }

    /// <summary>States share their clips; what is special to one is a state of its name on another layer.</summary>
    protected void Play(string state, Action? onLeft)
    {
        m_Animation.Play(state, onLeft);
        if (m_Animation.Animator.HasState(state, AccentLayer)) m_Animation.Animator.Play(state, AccentLayer);
    }

    /// <summary>Makes the end of a phase what the skip button does. It happens once, whoever calls it first.</summary>
    protected Action Skippable(Action end) => m_SkipAction = MultiTask.Once(end);

    /// <summary>Nothing is left to skip: the player ends the production by closing the dialog.</summary>
    protected void AwaitClosing(Action onClosed)
    {
        m_SkipButton.SetActive(false);
        DetailDialog.mClosedOnce = () =>
        {
            MwSoundManager.StopAll(MwSoundManager.SOUND_TYPE.SE, fadeout: true);
            onClosed();
        };
    }
}

/// <summary>The sounds that the clips of both productions call for.</summary>
public class EquipProductionSound : SceneComponent
{
    public void PlayMaterialAppearSE() => SoundDataKey.SE0250.Play();

    public void PlayMaterialMoveSE() => SoundDataKey.SE0255.Play();

    public void PlayEquipAppearSE() => SoundDataKey.SE0254.Play();

    public void PlayCombineCompleteSE() => SoundDataKey.SE0256.Play();
}
