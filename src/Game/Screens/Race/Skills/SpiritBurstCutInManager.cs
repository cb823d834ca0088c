using Velda.Judgment;

namespace Velda.Race;

/// <summary>The pictures of one character's cut-in.</summary>
public sealed record SpiritBurstCutInData(Texture? Figure, Texture? Bust);

/// <summary>The cut-in of a spirit burst: three strips of a character cross the screen, then the whole figure stands there.</summary>
public sealed class SpiritBurstCutIn : SceneComponent
{
    [SceneField] SimpleAnimator mSimpleAnimator = null!;

    /// <summary>Together they show the bust.</summary>
    [SceneField] PictureWidget[] mStrips = [];

    /// <summary>The figure and its echoes.</summary>
    [SceneField] PictureWidget[] mCutInSpriteArray = [];

    public void SetupSpritBurst(SpiritBurstCutInData? data)
    {
        foreach (var strip in mStrips) strip.Texture = data?.Bust;
        foreach (var part in mCutInSpriteArray) part.Texture = data?.Figure;
    }

    public void PlaySpritBurst(Action? onCompleted) => mSimpleAnimator.Play(onCompleted);

    public void SetTimeScale(float time) => mSimpleAnimator.SetTimeScale(time);
}

/// <summary>Keeps the pictures of a team's spirit bursts at hand, and plays them.</summary>
public sealed class SpiritBurstCutInManager : SceneComponent
{
    readonly Dictionary<uint, SpiritBurstCutInData> mDataTable = [];

    [SceneField] SpiritBurstCutIn mCutInSystem = null!;

    public void LoadSpiritBurstData(IEnumerable<PlayerConfigData> team, Action? onCompleted) =>
        MultiTask.Play(team.SelectTask(member => ended => LoadData(member.CharaId, ended)), onCompleted);

    public void LoadData(uint charaId, Action onCompleted)
    {
        if (charaId == 0 || mDataTable.ContainsKey(charaId)) onCompleted();
        else TextureLoader.LoadCharaTexture(charaId, isAlpha: false, isBadCondition: false, LoadBust).AddTo(this);

        void LoadBust(Texture? figure) => TextureLoader.LoadCommonBustupCharaTexture(charaId, bust =>
        {
            mDataTable[charaId] = new SpiritBurstCutInData(figure, bust);
            onCompleted();
        }).AddTo(this);
    }

    public void Play(uint charaId, Action? onCompleted)
    {
        mCutInSystem.SetupSpritBurst(mDataTable.GetValueOrDefault(charaId));
        mCutInSystem.PlaySpritBurst(onCompleted);
    }

    /// <summary>Loads the picture first, if it has to.</summary>
    public void DelayPlay(uint charaId, Action? onCompleted) => LoadData(charaId, () => Play(charaId, onCompleted));

    public void AllRelease(uint charaId)
    {
        if (mDataTable.Remove(charaId)) mCutInSystem.SetupSpritBurst(null);
    }

    public void SetTimeScale(float time) => mCutInSystem.SetTimeScale(time);
}
