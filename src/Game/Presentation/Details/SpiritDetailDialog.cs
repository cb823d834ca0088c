namespace Velda;

/// <summary>
/// Shows a spirit card with its values and skills. Of the player's own cards the lock and the picture can be chosen here;
/// the server hears of it when the dialog is closed with its button.
/// </summary>
public class SpiritDetailDialog : StandardDialog
{
    /// <summary>How the card shows by itself. Each tap leads on to the next.</summary>
    enum SHOW_TYPE
    {
        NONE,
        NORMAL_SHOW,

        /// <summary>Without its frame.</summary>
        FULL_SHOW,

        /// <summary>Without its frame, over the whole screen.</summary>
        FIT_SHOW,
    }

    [SceneField] CardInfo m_CardImage = null!;
    [SceneField] SceneNode m_CardImageViewRoot = null!;
    [SceneField] CardInfo m_CardImageView = null!;
    [SceneField] float m_ViewScale = 1f;
    [SceneField] UISkillDetailFrame[] m_ActiveSkills = [];
    [SceneField] SpriteWidget m_ExpGauge = null!;
    [SceneField] SpriteWidget m_SprEvo = null!;
    [SceneField] UIButtonEvent m_BtnLock = null!;
    [SceneField] UIButtonEvent m_BtnChangeImage = null!;
    [SceneField] UIButtonEvent m_BtnSpecialStory = null!;
    [SceneField] UIButtonEvent m_BtnClose = null!;
    [SceneField] UIButtonEvent m_SkillDetailBtn = null!;
    [SceneField] UIButtonEvent m_SpiritEquipBtn = null!;
    [SceneField] UISkillDetailDialog m_SkillDetailDialog = null!;

    /// <summary>Whose card it is in the first place, when it shows several.</summary>
    [SceneField] SpriteWidget m_MainSlayerIcon = null!;
    [SceneField] Label m_LblCharaName = null!;
    [SceneField] Label m_LblNowLevel = null!;
    [SceneField] Label m_LblExp = null!;
    [SceneField] Label m_LblAttack = null!;
    [SceneField] Label m_LblDefense = null!;
    [SceneField] Label m_LblLimitBreak = null!;
    [SceneField] Label m_LblLuck = null!;
    [SceneField] Label m_LblAutoSkill = null!;
    [SceneField] Label m_LblChangeImage = null!;

    /// <summary>From skill to skill; the window is as high as the card has skills.</summary>
    [SceneField] int m_SkillInterval = 94;
    [SceneField] float m_ButtonInterval = 168f;

    CardDataWithMst? m_CardData;
    Action? m_OnTapSpiritEquipBtn;
    SHOW_TYPE m_CurentShowType;
    bool m_hasPicture;
    int? m_usualHeight;
    bool m_IsLocked;

    /// <summary>The picture is that of the awakened card.</summary>
    bool m_IsViewEvoCard;

    /// <param name="canLock">Only for cards that the player has.</param>
    /// <param name="charaId">Whose skills are shown, on a card of several characters; the first one's when there is none.</param>
    public void Open(CardDataWithMst card, bool canLock, uint charaId = 0, bool canChangeImg = true, Action? onTapSpiritEquipBtn = null)
    {
        (m_CardData, m_OnTapSpiritEquipBtn) = (card, onTapSpiritEquipBtn);
        (m_IsLocked, m_IsViewEvoCard) = (card.IsLock, card.IsViewEvoCard);
        Title = card.CardName;
        ShowStatus(card);
        ShowSkills(card, charaId);
        m_BtnLock.SetActive(canLock && MngCardData.FindAtCardUniqueId(card.CardUniqueId) != null);
        ShowLock();
        Enable(m_BtnChangeImage, canChangeImg && card.IsEvolved);
        ShowButtons(card);
        Enable(m_BtnSpecialStory, GetEpisodeData() != null);
        ShowImageView(SHOW_TYPE.NONE);
        ShowPicture();
        Open();

        static void Enable(UIButtonEvent button, bool value) => button.SetGrayoutInChildren(!value, isColliderEnable: value);
    }

    public void ReleaseResource()
    {
        m_CardImage.ReleaseResource();
        m_CardImageView.ReleaseResource();
    }

    /// <summary>From the picture the key leads back to the values.</summary>
    public override bool CloseByAndroidBackKey()
    {
        if (m_CurentShowType == SHOW_TYPE.NONE) return base.CloseByAndroidBackKey();
        ShowImageView(SHOW_TYPE.NONE);
        return true;
    }

    protected override void SetUp()
    {
        m_BtnClose.OnClick(() => SendChoices(() => Close()));
        m_BtnSpecialStory.OnClick(OpenSpecialEpisode);
        m_SkillDetailBtn.OnClick(() => m_SkillDetailDialog.Open(m_CardData!));
        m_SpiritEquipBtn.OnClick(Equip);
        m_BtnLock.OnClick(() =>
        {
            m_IsLocked = !m_IsLocked;
            ShowLock();
        });
        m_BtnChangeImage.OnClick(() =>
        {
            m_IsViewEvoCard = !m_IsViewEvoCard;
            ShowPicture();
        });
    }

    /// <summary>Those that the card has stand side by side, in the middle.</summary>
    void ShowButtons(CardDataWithMst card)
    {
        var slayer = MngCharaData.FindAtCharaId(card.MainCharaId);
        m_SkillDetailBtn.SetActive(!card.IsConmbinMtl);
        m_SpiritEquipBtn.SetActive(m_OnTapSpiritEquipBtn != null && !card.IsConmbinMtl && slayer is { ReleaseFlag: IS_RELEASE_FLAG.NONE });
        m_SpiritEquipBtn.SetGrayoutInChildren(card.ToCharaData() is { IsExpedition: true });
        var shown = Array.FindAll([m_BtnClose, m_SkillDetailBtn, m_SpiritEquipBtn], static button => button.Node.ActiveSelf);
        foreach (var (place, button) in shown.Index())
        {
            var anchor = button.GetComponent<Anchor>()!;
            anchor.Offset = anchor.Offset with { X = (place - (shown.Length - 1) / 2f) * m_ButtonInterval };
        }
    }

    void Equip()
    {
        if (m_CardData!.ToCharaData() is not { IsExpedition: true } away) Close(m_OnTapSpiritEquipBtn);
        else Dialog.Tell(SystemTextKey.CharaDetail_ExpeditionBlock_Dialog_Title.ToText(),
            SystemTextKey.CharaDetail_ExpeditionBlock_Dialog_Message_Spirit.ToText(away.CharaName));
    }

    /// <summary>The story that belongs to the card's awakened form, once the player has opened it.</summary>
    EpisodeDetailDataWithMst? GetEpisodeData() => MngEpisodeData.GetSpecialEpisodeData(m_CardData!.CharaIds.FirstOrDefault())?.DetailData
        .FirstOrDefault(episode => episode.IsOpen && episode.Mst.OpenCondition.Contains(m_CardData.GetAfterEvoCardId()));

    /// <summary>The story covers the screen by itself; dialogs lie above it, and have to give way.</summary>
    void OpenSpecialEpisode()
    {
        var dialogs = ActiveStack.Select(static dialog => dialog.Node).ToList();
        AdvManager.PlayOver([GetEpisodeData()!.ScriptName], isShown => dialogs.ForEach(dialog => dialog.SetActive(isShown)),
            static () => SoundDataKey.BGM_MENU.PlayBgm(), keepsMusic: true);
    }

    void ShowLock() => m_BtnLock.GetComponent<SpriteWidget>()
        .SetSpriteName(m_IsLocked ? AtlasConst.CommonUI.spirit_icon_lock_on : AtlasConst.CommonUI.spirit_icon_lock_off);

    /// <summary>Nothing waits for it: while a dialog is open, nobody would ask the player about a download that fails.</summary>
    void ShowPicture()
    {
        m_hasPicture = false;
        var card = m_CardData!;
        var shown = (m_IsViewEvoCard ? card.GetAfterEvoCardMst() : card.GetBeforeEvoCardMst()) ?? card.CardMst;
        m_LblChangeImage.SetText(SystemTextKey.SpiritDetail_ChangeImage,
            (m_IsViewEvoCard ? SystemTextKey.SpiritDetail_Before : SystemTextKey.SpiritDetail_After).ToText());
        new MultiTask
        {
            ended => m_CardImage.SetUI(shown, ended, onClick: _ => ShowImageView(m_hasPicture ? SHOW_TYPE.NORMAL_SHOW : SHOW_TYPE.NONE)),
            ended => m_CardImageView.SetUI(shown, ended,
                onClick: _ => ShowImageView(m_CurentShowType == SHOW_TYPE.FIT_SHOW ? SHOW_TYPE.NONE : m_CurentShowType + 1)),
        }.Play(() => m_hasPicture = true);
    }

    void ShowImageView(SHOW_TYPE type)
    {
        m_CurentShowType = type;
        Frame!.Window.SetActive(type == SHOW_TYPE.NONE);
        m_CardImageViewRoot.SetActive(type != SHOW_TYPE.NONE);
        m_CardImageView.SetActiveFrame(type == SHOW_TYPE.NORMAL_SHOW);
        m_CardImageView.Transform.LocalScale = new Vector3(m_ViewScale);
        if (type == SHOW_TYPE.FIT_SHOW) m_CardImageView.FitScreen();
        else m_CardImageView.ResetSize();
    }

    void ShowStatus(CardDataWithMst card)
    {
        // Spirits that only make others stronger belong to nobody.
        m_LblCharaName.SetActive(!card.IsConmbinMtl);
        m_SprEvo.SetActive(!card.IsConmbinMtl);
        m_LblCharaName.SetText(string.Join("・", card.CharaIds.Select(static id => CharaMstTable.FindRow(id)?.CharaName)));
        m_MainSlayerIcon.SetActive(card.CharaIds.Length > 1);
        if (card.CharaIds.Length > 1 && CharaImageMstTable.FindRow(card.MainCharaId) is { } face)
            m_MainSlayerIcon.SetAtlasSprite("CharaIconMini", face.RaceSubSpriteName, snap: false, null);
        m_SprEvo.SetSpriteName(
            card.IsEvolved ? AtlasConst.CommonUI.spirit_icon_awakening_on : AtlasConst.CommonUI.spirit_icon_awakening_off);
        m_LblNowLevel.SetText($"{card.Level}/{card.MaxLevel}");
        m_LblAttack.SetText(card.Attack);
        m_LblDefense.SetText(card.Defense);
        m_LblLimitBreak.SetText(card.LimitBreakNum);
        m_LblLuck.SetText(card.Luck);

        long step = card.NextLevelLocalNeedExp, missing = Math.Max((long)card.NextLevelTotalNeedExp - card.Exp, 0);
        var gained = Math.Max(step - missing, 0);
        m_LblExp.SetText(gained);
        m_ExpGauge.SetFillAmount(step == 0 || card.Exp == 0 || card.Level == card.MaxLevel ? 0f : (float)gained / step);
    }

    void ShowSkills(CardDataWithMst card, uint charaId)
    {
        UISkillDetailFrame.Fill(m_ActiveSkills, card.GetActiveSkilIdsToChara(charaId));
        m_usualHeight ??= Frame!.Window.Height;
        Frame!.Window.Height = m_usualHeight.Value - m_SkillInterval * m_ActiveSkills.Count(static skill => !skill.Node.ActiveSelf);
        m_LblAutoSkill.SetText(card.AutoSkillMsts.FirstOrDefault()?.AutoSkillName ?? SystemTextKey.AutoSkill_None.ToText());
    }

    /// <summary>The dialog closes whether or not the server agrees.</summary>
    void SendChoices(Action onEnded)
    {
        var card = m_CardData!;
        var isMine = MngCardData.FindAtCardUniqueId(card.CardUniqueId) != null;
        if (!isMine || (card.IsLock == m_IsLocked && card.IsViewEvoCard == m_IsViewEvoCard)) onEnded();
        else MngCardData.SendDetailCard(card, (byte)(m_IsLocked ? 1 : 0), (byte)(m_IsViewEvoCard ? 1 : 0),
            result => Dialog.ResultCodeDialog(result, onEnded, onEnded));
    }
}
