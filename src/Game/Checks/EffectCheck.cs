/*
 * Shows attribute lights on weapon marks in several rows, the marks of slayers, and a bag that
 * sucks in reward icons. Show fills the rows, and DoAwake ties the buttons to the bag, the touch
 * effects and the hiding of a row. The slayers come from a server answer made up by ReceiveSlayers
 * and sent through the client protocol. The touch effects are set on a manager outside the scene,
 * so DoOnDestroy sets them back.
 */
namespace Velda;

/// <summary>The mark of a weapon, as other widgets hold it.</summary>
public class WeaponMark : SceneComponent
{
    [SceneField("icon")] public WeaponIconUI Icon { get; private set; } = new();
}

/// <summary>A screen for developers, to try the lights among widgets: within lists, behind other panels, and under the finger.</summary>
public class EffectCheck : CheckScene
{
    const int TrailFrames = 6;

    /// <summary>
    /// Attributes without a sprite name are left out, as there would be nothing to show.
    /// </summary>
    static readonly ATTRIBUTE_TYPE[] s_attributes = [.. Enum.GetValues<ATTRIBUTE_TYPE>().Where(static type => type.ToSpriteName() != "")];

    static readonly (REWARD_TYPE Type, uint Id, uint Amount)[] s_rewards =
    [
        (REWARD_TYPE.MONEY, 0, 1_234_567), (REWARD_TYPE.BILLING_POINT, 0, 50),
        (REWARD_TYPE.CARD, 10202011, 1), (REWARD_TYPE.EQUIP, 100003, 1),
        (REWARD_TYPE.MATERIAL, 201004, 12), (REWARD_TYPE.ITEM, 4201002, 3), (REWARD_TYPE.GIFT, 301010, 5), (REWARD_TYPE.TITLE, 3, 0),
    ];

    [SceneField] UIButtonEvent m_fill = null!;
    [SceneField] UIButtonEvent m_skip = null!;
    [SceneField] RewardIcon m_reward = null!;
    [SceneField] Transform m_rewards = null!;
    [SceneField] Transform m_bagPlace = null!;
    [SceneField] UIButtonEvent m_race = null!;
    [SceneField] UIButtonEvent m_trail = null!;
    [SceneField] UIButtonEvent m_hide = null!;
    [SceneField] Transform m_attributes = null!;
    [SceneField] Transform m_slayers = null!;
    [SceneField] Transform m_list = null!;
    [SceneField] Transform m_hidden = null!;
    [SceneField] WeaponMark m_mark = null!;

    /// <summary>
    /// Never set back to null by hand: once its node is destroyed it compares as null, which lets
    /// the bag be filled again.
    /// </summary>
    SuctionBag? m_bag;
    bool m_isRace;
    bool m_hasTrail;

    protected override void DoAwake()
    {
        m_fill.OnClick(FillBag);
        m_skip.OnClick(() =>
        {
            if (m_bag != null) m_bag.SkipSuck();
        });
        // The flag turns over within the argument, so the first tap chooses Race and the second
        // Normal.
        m_race.OnClick(() => TapEffectManager.SetCurrentTapEffect(
            (m_isRace = !m_isRace) ? TapEffectManager.TapEffectType.Race : TapEffectManager.TapEffectType.Normal));
        // Starts from no trail: the first tap turns it on, the next one off.
        m_trail.OnClick(() => TapEffectManager.SetCurrentSwipeEffect(
            (m_hasTrail = !m_hasTrail) ? TapEffectManager.TapEffectType.Normal : TapEffectManager.TapEffectType.None, TrailFrames));
        m_hide.OnClick(() => m_attributes.SetActive(!m_attributes.GetActive()));
    }

    protected override void DoOnDestroy()
    {
        // Without this, the effects chosen here would stay on after the scene is left.
        TapEffectManager.SetCurrentTapEffect(TapEffectManager.TapEffectType.Normal);
        TapEffectManager.SetCurrentSwipeEffect(TapEffectManager.TapEffectType.None, TrailFrames);
    }

    protected override void Show(Action onCompleted)
    {
        // The list stands here twice on purpose of the loop, so each attribute gives it two marks
        // and the other rows one.
        foreach (var attribute in s_attributes)
            foreach (var row in new[] { m_attributes, m_list, m_hidden, m_list }) AddMark(row, attribute);
        foreach (var slayer in ReceiveSlayers()) AddMark(m_slayers).Icon.SetIcon(slayer);
        ShowRewards();
        onCompleted();
    }

    void FillBag()
    {
        // While a bag is there, another tap does nothing.
        if (m_bag != null) return;
        Loader.Load<SceneNode>(SuctionBag.DefaultBlueprintPath, template =>
        {
            var bag = m_bag = SceneNodeUtils.InstantiateWithoutCloneFitParent<SuctionBag>(template!, m_bagPlace)!;
            var rewards = m_rewards.Node.GetComponentsInChildren<RewardIcon>();
            // Each step starts when the one before has ended: the bag appears, sucks in the icons,
            // and hides. Only then is it destroyed and the rewards laid out anew.
            bag.Show(() => bag.SuckReward(rewards, () => bag.Hide(() =>
            {
                Destroy(bag.Node);
                ShowRewards();
            })));
        });
    }

    void ShowRewards()
    {
        foreach (var (type, id, amount) in s_rewards)
        {
            var icon = Instantiate(m_reward, m_rewards);
            // The copy is switched on by hand, so the template itself can stay hidden in the
            // scene.
            icon.SetActive(true);
            icon.SetIcon(type, id, amount, static () => { }, null, null);
        }
        // Asked once after the loop, when all icons are in place.
        m_rewards.GetComponent<Grid>()!.RequestReposition();
    }

    void AddMark(Transform row, ATTRIBUTE_TYPE attribute)
    {
        var mark = AddMark(row);
        mark.Icon.SetIcon(attribute.ToWeaponMarkSpriteName(WEAPON_TYPE.SWORD));
        var light = mark.Node.GetComponentInChildren<AttributeIconEffect>()!;
        // The attribute is set only when the effect has loaded, since it applies to that effect.
        light.LoadEquipSetEffect(_ => light.SetAttributeType((int)attribute));
    }

    /// <summary>
    /// The row must carry a Grid, which is asked to lay out its marks again after each new one.
    /// </summary>
    WeaponMark AddMark(Transform row)
    {
        var mark = Instantiate(m_mark, row);
        mark.SetActive(true);
        row.GetComponent<Grid>()!.RequestReposition();
        return mark;
    }

    /// <summary>The server tells of everyone for whom there is a set, and of their weapons.</summary>
    static IReadOnlyList<CharaDataWithMst> ReceiveSlayers()
    {
        // This list sets the order for all that follow: weapon, slayer and card with the same
        // index belong together.
        var weapons = EquipMstTable.Instance.Where(static equip => equip is { EquipType: EQUIP_TYPE.WEAPON, SetId: > 0 }).ToList();
        var charas = weapons.Select(static weapon => EquipSetMstTable.Require(weapon.SetId).CharaId).ToList();
        // Takes the first card whose first slayer matches; First throws if there is none.
        var cards = charas.Select(static chara => CardMstTable.Instance.First(card => card.CharaId[0] == chara)).ToList();
        var answer = new AnswerWriter();
        // The unique ids are the index plus one, here and in the two lists below. Slayer 0 thus
        // holds card 1, and weapon 0 has the unique id 1 and the id of slayer 0.
        answer.CardListNotify(
            [.. cards.Select(static (card, i) =>
                new CardData { card_uniqid = (ulong)i + 1, card_id = card.CardId, card_rarity = (uint)card.Rarity })]);
        answer.CharaListNotify([.. charas.Select(static (chara, i) => new CharaData { chara_id = chara, card_uniqid = (ulong)i + 1 })]);
        answer.EquipListNotify(
            [.. weapons.Select((weapon, i) =>
                new CharaEquipData { equip_uniqid = (ulong)i + 1, equip_id = weapon.EquipId, chara_id = charas[i] })]);
        // The made-up answer takes the way of a received one, and the list is read only after
        // that.
        Protocol.ClientProtocol.dispatch(answer.Text, 0, null);
        return MngCharaData.List;
    }
}
