/*
 * Fills the stores with an invented player and offers a button for each list or dialog to try.
 * Show makes up the player first, since the button handlers read MngCardData and MngCharaData when
 * they are clicked. The data reaches those stores as protocol answers, written and dispatched by
 * Tell. ShowPage switches between the buttons and the two full pages, while the dialogs open
 * without it.
 */
namespace Velda;

/// <summary>
/// A screen for developers, which shows the lists and dialogs of cards, characters and teams with a player who is made up.
/// </summary>
public class CardsCheck : CheckScene
{
    const int MostCards = 300;
    const uint Slayers = 24, Team = 1;

    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] CardGrid m_grid = null!;
    [SceneField] SceneNode m_page = null!;
    [SceneField] UIButtonEvent m_back = null!;
    [SceneField] CardSortDialogUI m_sort = null!;
    [SceneField] SpiritImageDialog m_image = null!;
    [SceneField] UISkillDetailDialog m_skills = null!;
    [SceneField] CharaSelectDialog m_charas = null!;
    [SceneField] StaminaRecoveryOrbDialog m_rest = null!;
    [SceneField] RecommendPartyDialogUI m_recommend = null!;
    [SceneField] RecommendPartyResultDialogUI m_recommended = null!;
    [SceneField] SceneNode m_pictures = null!;
    [SceneField] CharacterImage m_body = null!;
    [SceneField] CharacterImage m_hurt = null!;
    [SceneField] CharacterBustupImageCache m_cache = null!;
    [SceneField] EventEpisodeEpisodeItem[] m_episodes = [];

    protected override void Show(Action onCompleted)
    {
        MakeUpPlayer();
        m_back.OnClick(() => ShowPage(null));
        m_grid.OnTap = cell => m_image.Open(cell.Data!);
        // Stands in for the request to a server: the chosen party is announced to the stores
        // before success is reported, so whatever reads the team afterwards finds the new one.
        m_recommend.SendParty = (party, ended) =>
        {
            Tell(answer => answer.CharaTeamNotify([TeamOf(party.chara_id)]));
            ended(RESULT_CODE.SUCCESS);
        };
        // Hands the party from before the change on to the result dialog, which opens for the same
        // team.
        m_recommend.mCompleted = before => m_recommended.Open(Team, before);
        foreach (var count in (int[])[0, 1, MostCards]) m_buttons.Add($"精霊 {count}", () => ShowCards(count));
        foreach (var mode in Enum.GetValues<CardSortDialogUI.MODE>()) m_buttons.Add($"並べ替え {(int)mode}", () => m_sort.Open([], mode));
        m_buttons.Add("スキル 一人", () => m_skills.Open(MngCardData.List[0]));
        m_buttons.Add("スキル 数人", () => m_skills.Open(MngCardData.List.MaxBy(static card => card.CharaIds.Length)!));
        m_buttons.Add("選択 能力", () => m_charas.Open(CharaScrollItemUI.TYPE.Status));
        m_buttons.Add("選択 称号", () => m_charas.Open(CharaScrollItemUI.TYPE.CharaTitle));
        m_buttons.Add("立ち絵と物語", ShowPictures);
        m_buttons.Add("オーブで回復", () => m_rest.Open(static close => close()));
        m_buttons.Add("おまかせ編成", () => m_recommend.Open(Team));
        // Opens the result without a recommendation before it, with a single character as the
        // earlier party.
        m_buttons.Add("おまかせ結果", () => m_recommended.Open(Team, [MngCharaData.List[^2]]));
        ShowPage(null);
        onCompleted();
    }

    /// <summary>The stores hear what a server would say. The last slayer has left, and the fourth is a favourite.</summary>
    static void MakeUpPlayer()
    {
        var rows = CardMstTable.Instance.ToArray();
        // The table's rows repeat until there are 300 cards. Values follow from the index: i = 30
        // gives id 31, level 1 again and luck 31, while every seventh card, from i = 0 on, is
        // locked.
        var cards = Enumerable.Range(0, MostCards).Select(i => new CardData(new CardDataWithMst(rows[i % rows.Length]).Data)
        {
            card_uniqid = (ulong)i + 1,
            card_level = (uint)i % 30 + 1,
            card_luck = (uint)i % 99 + 1,
            card_lock = (byte)(i % 7 == 0 ? 1 : 0),
        }).ToArray();
        // Takes 24 consecutive ids from CInitValue.CHARA on. Each needs a card of its own among
        // those made above, or First throws. Ranks run from 1 to 24, and titles start again at 1
        // after GRAND_SLAYER_ID.
        var charas = Enumerable.Range(CInitValue.CHARA, (int)Slayers).Select((id, i) => new CharaData
        {
            chara_id = (uint)id,
            slayer_rank = (uint)i + 1,
            title_id = (uint)i % CCharaTitle.GRAND_SLAYER_ID + 1,
            card_uniqid = cards.First(card => card.chara_id == id).card_uniqid,
            favorite_flag = i == 3 ? 1u : 0,
            release_flag = (byte)(i == Slayers - 1 ? IS_RELEASE_FLAG.LEAVE : IS_RELEASE_FLAG.NONE),
        }).ToArray();
        Tell(answer =>
        {
            // One more than the number of cards made up, so 301.
            answer.InventoryNotify([new((int)INVENTORY_TYPE.CARD, MostCards + 1)]);
            answer.CharaListNotify(charas);
            answer.CardListNotify(cards);
            answer.CharaTeamNotify([TeamOf(charas[0].chara_id, charas[1].chara_id)]);
        });
    }

    /// <summary>
    /// Positions count from 1 in the order of the arguments: two members get positions 1 and 2.
    /// </summary>
    static CharaTeamData TeamOf(params uint[] members) =>
        new(Team, 1, [.. members.Select(static (id, index) => new CharaPostionData((uint)index + 1, id))]);

    static void Tell(Action<AnswerWriter> write)
    {
        var answer = new AnswerWriter();
        write(answer);
        // Dispatched as the answer to LOAD, so the stores are filled by the protocol's own
        // handling and not set by hand.
        Protocol.ClientProtocol.dispatch(answer.Text.ToArray(), (int)FUNCTIONS.LOAD, null);
    }

    /// <summary>
    /// Null stands for the menu: the buttons show and the back button hides. With a page it is the
    /// other way round, and the other page is switched off.
    /// </summary>
    void ShowPage(SceneNode? page)
    {
        m_buttons.SetActive(page == null);
        m_back.SetActive(page != null);
        foreach (var other in (SceneNode[])[m_page, m_pictures]) other.SetActive(other == page);
    }

    void ShowCards(int count)
    {
        ShowPage(m_page);
        // Take gives fewer cards if the list is shorter, and none for 0, which tries the empty
        // grid.
        m_grid.Show(MngCardData.List.Take(count), null);
    }

    void ShowPictures()
    {
        ShowPage(m_pictures);
        // One character for each episode row. The two images below use the first two, so at least
        // two rows and two characters are needed.
        uint[] cast = [.. MngCharaData.List.Take(m_episodes.Length).Select(static chara => chara.CharaId)];
        m_body.SetCharaImage(cast[0], CharacterImage.VIEW_PATTERN.SMILE, null);
        m_hurt.SetSelectCharaImage(cast[1], isBadCondition: true, null);
        // The rows are filled only in the callback, because GetAll needs the pictures that Create
        // loads.
        m_cache.Create(cast, () =>
        {
            foreach (var (i, row) in m_episodes.Index())
            {
                // Only the last row is locked and can be unlocked; the others get the state 1.
                var isLocked = i == m_episodes.Length - 1;
                row.SetUI(new(new(EpisodeMstTable.Instance.ElementAt(i).EpisodeId, (byte)(isLocked ? 0 : 1), 0)),
                    canUnLock: isLocked, canSelect: true);
                // The casts grow by row: the first shows one character, the third shows three.
                row.SetCharaTexture(m_cache.GetAll(cast.Take(i + 1)));
            }
        });
    }
}
