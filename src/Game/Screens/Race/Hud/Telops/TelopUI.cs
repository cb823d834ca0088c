namespace Velda.Race;

/// <summary>A caption across the screen, with its sounds.</summary>
public sealed class TelopUI : AnimatedOverlay
{
    /// <summary>Sounds whenever a clip asks for a sound.</summary>
    [SceneField] string mSeName = "";

    /// <summary>In its place: one after another.</summary>
    [SceneField] string[] mSeNames = [];
    int mSoundCount;

    [SceneField] public UIAnimatorEvent? AnimatorEvent { get; private set; }

    /// <param name="autoInactive">Else its last picture stays.</param>
    public void Play(Action? onCompleted, bool autoInactive = true)
    {
        SetUpSounds();
        if (Begin(null, onCompleted, autoInactive)) Animator.SetTrigger(PlayTrigger);
    }

    public void Play(string stateName, int stateId, Action? onCompleted, bool autoInactive = true)
    {
        SetUpSounds();
        if (Begin(stateId, onCompleted, autoInactive)) Animator.Play(stateName);
    }

    void SetUpSounds()
    {
        mSoundCount = 0;
        AnimatorEvent?.SetPlaySoundEvent(() =>
        {
            var cue = mSeNames.Length > 0 ? mSeNames.ElementAtOrDefault(mSoundCount++) : mSeName;
            if (!string.IsNullOrEmpty(cue)) MwSoundManager.PlaySound(cue);
        });
    }
}

/// <summary>The pictures under which a boss enters: its banner, and the light that runs over it.</summary>
public sealed class BossStartTelopUI : SceneComponent
{
    public const string LOAD_PATH = "Textures/Scenens/Race/BossStartTelop/";

    [SceneField] PictureWidget mMainTex = null!;
    [SceneField] PictureWidget mEffectTex = null!;

    /// <summary>Keeps the light within the banner.</summary>
    [SceneField] Panel mMaskTex = null!;
    [SceneField] Label? mName;

    public void LoadBossTexture(EnemyMst? mst, Action onCompleted)
    {
        mName.SetText(mst?.CharaName);
        if (mst?.BossTelopName is not { Length: > 0 } name)
        {
            onCompleted();
            return;
        }
        new MultiTask
        {
            ended => Load($"{name}/{name}_telop", banner => mMaskTex.ClipPicture = mMainTex.Texture = banner, ended),
            ended => Load($"{name}/{name}_ef", light => mEffectTex.Texture = light, ended),
        }.Play(onCompleted);
    }

    public void ReleaseTexture() => mMainTex.Texture = mEffectTex.Texture = mMaskTex.ClipPicture = null;

    void Load(string file, Action<Texture?> show, Action onEnded) => TextureLoader.LoadTexture(LOAD_PATH + file, picture =>
    {
        show(picture);
        onEnded();
    }).AddTo(this);
}
