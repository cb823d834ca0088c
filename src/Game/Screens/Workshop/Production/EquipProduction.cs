using UI;

namespace Workshop;

/// <summary>The forge: materials fly onto the anvil, the hammer falls, and a dialog shows the piece. Closing that ends it.</summary>
public abstract class EquipProduction<TSetting> : GrowthProduction<TSetting> where TSetting : class
{
    const int MaterialLayer = 1, AccentLayer = 2;

    [SceneField] AnimatorHandler m_Animation = null!;
    [SceneField] UIEquipIconBehaviour m_EquipIcon = null!;
    [SceneField] MaterialRing m_Materials = null!;

    [SceneField] protected EquipDetailDialog DetailDialog { get; private set; } = null!;

    protected override void DoStart() => DetailDialog.IsFadeBg = false;

    protected override void Confirm(Action ended)
    {
        HideSkipButton();
        DetailDialog.mClosedOnce = () =>
        {
            MwSoundManager.StopAll(MwSoundManager.SOUND_TYPE.SE, fadeout: true);
            ended();
        };
    }

    protected void LoadIcons(EquipDataWithMst piece, IEnumerable<(REWARD_TYPE Type, uint Id)> materials, Action onLoaded) =>
        new MultiTask { ended => m_EquipIcon.Setup(piece, ended), ended => m_Materials.Setup(materials, ended) }.Play(onLoaded);

    /// <summary>The work at the anvil, in a state that has another one for its end.</summary>
    protected void Forge(string state, Action onEnded)
    {
        SkipAction = () =>
        {
            MwSoundManager.StopAll(MwSoundManager.SOUND_TYPE.SE, fadeout: false);
            End();
        };
        m_Animation.SetInteger("Material_Count", m_Materials.Count);
        Play(state, End);
        m_Animation.Animator.Play("Material", MaterialLayer);

        void End()
        {
            SkipAction = null;
            Play($"{state}_End", null);
            m_Animation.Animator.Play("Material_End", MaterialLayer);
            onEnded();
        }
    }

    /// <summary>States share their clips; what is special to one is a state of its name on another layer.</summary>
    protected void Play(string state, Action? onLeft)
    {
        m_Animation.Play(state, onLeft);
        if (m_Animation.Animator.HasState(state, AccentLayer)) m_Animation.Animator.Play(state, AccentLayer);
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
