namespace Gacha;

/// <summary>The reveal of a spirit card. The slayer of a rare one steps forward first, with name, line and voice.</summary>
public class GachaProductionCardFlip : GachaProductionFlip
{
    public delegate void SkipFade(bool forwards, bool immediately, Action? onComplete);

    public const string NameFolder = "Textures/Scenens/Gacha/CharaName/";

    [SceneField] CardInfo m_Card = null!;
    [SceneField] Transform m_CardLogoRoot = null!;
    [SceneField] PictureWidget m_CardLogoTexture = null!;
    /// <summary>A copy of the logo, which spreads as light.</summary>
    [SceneField] Transform m_CardLogoRootAdd = null!;
    [SceneField] PictureWidget m_CardLogoTextureAdd = null!;
    [SceneField] PictureWidget m_CardCloseUp = null!;
    [SceneField] PictureWidget m_CharaName = null!;
    /// <summary>Keeps the light that runs over the name within its letters.</summary>
    [SceneField] Panel m_CharaNameBrush = null!;
    /// <summary>Typed whenever a clip switches it on.</summary>
    [SceneField] Label m_CardTalk = null!;
    [SceneField] Animator m_RarityAnimator = null!;

    readonly StateWatch m_View = new();
    string m_VoiceName = "";

    public SkipFade? RequestPlayHiRaritySkipFade { get; set; }
    public Action<bool>? RequestDisplaySkipButton { get; set; }

    CardMst Card => Data.Data.Card!;

    public override void Init()
    {
        base.Init();
        m_RarityAnimator.Play("Init");
        m_RarityAnimator.ResetTrigger("GoNext");
        SetOnBoth("Skip", false);
    }

    public override bool PlayNext()
    {
        if (!base.PlayNext()) return false;
        if (!m_RarityAnimator.GetCurrentState().IsName("Standby")) m_RarityAnimator.SetTrigger("GoNext");
        return true;
    }

    /// <summary>A rare card that hasn't been seen yet takes the short way to its end.</summary>
    public override void Skip()
    {
        if (GachaProduction.CanSkipOpenSoul(Data) || CanEnd) base.Skip();
        else SetOnBoth("Skip", true);
    }

    protected override void LoadPictures(Action onComplete)
    {
        var entrance = GachaCardMstTable.FirstOrDefault(row => row.CardId == Card.SameCardId);
        m_VoiceName = entrance?.Voice ?? "";
        m_CardTalk.SetText(entrance?.Serif ?? "");
        ShowName(null);

        var loads = new MultiTask
        {
            ended => m_Card.SetUI(Card, PlaceLogo + ended),
            ended => Load(TextureLoader.PATH_CARD, Card.ImageId, m_CardCloseUp.SetTexture, ended),
        };
        if (entrance != null) loads.Add(ended => Load(NameFolder + "{0}", entrance.CharaNameTextureName, ShowName, ended));
        loads.Play(onComplete);
    }

    protected override void Begin()
    {
        base.Begin();
        m_RarityAnimator.Speed = 1f;
        m_RarityAnimator.Play("Standby");
        m_RarityAnimator.SetInteger("Real_Rarity", 0);
        m_RarityAnimator.ResetTrigger("GoNext");
        SetOnBoth("Skip", false);
        SetOnBoth("HasLogo", Card.LogoId != 0);
        m_View.Await(m_Animator, "A3_View", () =>
        {
            ShowRealRarity();
            m_RarityAnimator.SetInteger("Real_Rarity", (int)Data.RealRarity);
            // The rarest begin in the light that has just ended: a dark frame between the two would flash.
            m_RarityAnimator.Step(0f);
            RequestPlayHiRaritySkipFade?.Invoke(forwards: false, immediately: true, null);
        });
    }

    void Load(string pathFormat, string name, Action<Texture?> show, Action ended) => TextureLoader.LoadTexture(pathFormat, name, texture =>
    {
        show(texture);
        ended();
    }).AddTo(this);

    void ShowName(Texture? name)
    {
        m_CharaName.SetTexture(name);
        m_CharaNameBrush.ClipPicture = name;
        m_CharaNameBrush.SetActive(name != null);
    }

    /// <summary>The roots take the logo's place, so that it grows and shrinks around its own middle.</summary>
    void PlaceLogo()
    {
        var logo = m_CardLogoTexture.Transform;
        m_CardLogoRoot.LocalPosition = m_CardLogoRootAdd.LocalPosition = logo.LocalPosition;
        logo.LocalPosition = Vector3.Zero;
        m_CardLogoTextureAdd.SetTextureAndSnap(m_CardLogoTexture.Texture);
        m_CardLogoTextureAdd.Transform.LocalScale = logo.LocalScale;
    }

    void SetOnBoth(string name, bool value)
    {
        m_Animator.SetBool(name, value);
        m_RarityAnimator.SetBool(name, value);
    }

    // For the clips.
    protected override void PlayResultSE()
    {
        base.PlayResultSE();
        if (!Data.IsRareCard) return;
        MwSoundManager.StopJingle();
        SoundDataKey.JIN_0002.Play();
    }

    void PlayRareVoice() => MwSoundManager.PlayVoice(m_VoiceName, isOverride: true, ResumeAnimation);

    void StopRareVoice() => MwSoundManager.StopVoice(m_VoiceName);

    void WaitRareVoice()
    {
        if (MwSoundManager.IsPlaySound(m_VoiceName)) PauseAnimation();
    }

    void PlayHiRaritySkipFade()
    {
        PauseAnimation();
        RequestPlayHiRaritySkipFade?.Invoke(forwards: true, immediately: false, ResumeAnimation);
    }

    void PlaySound(string cue) => MwSoundManager.PlaySound(cue);
    void ShowSkipButton() => RequestDisplaySkipButton.Call(true);
    void HideSkipButton() => RequestDisplaySkipButton.Call(false);
    void PauseAnimation() => m_Animator.Speed = m_RarityAnimator.Speed = 0f;
    void ResumeAnimation() => m_Animator.Speed = m_RarityAnimator.Speed = 1f;
}
