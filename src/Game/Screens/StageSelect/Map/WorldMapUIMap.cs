/*
 * Holds the view of the world map: it sets up world and scroll area, shows and hides them, and
 * passes taps on to the delegates that its owner sets. Productions are collected with
 * AddProduction, made ready by PrepareProduction before Show, and played and forgotten by
 * PlayProduction. The button for the difficulty only reports a tap; the map then switches the rank
 * and sets the button's new look.
 */
namespace Velda;

/// <summary>The view of the world: its buttons, and the productions that wait for the player to enter.</summary>
public partial class WorldMapUIMap : SceneComponent
{
    /// <summary>
    /// Except for Tutorial_Overview, which is flown in code, the names are passed to the animator
    /// as text, so renaming one breaks its animation.
    /// </summary>
    public enum Animation
    {
        Tutorial_Overview = 0,
        Earthquake_Temples_Open = 1,
        Earthquake_DemonWorldGate_Open = 2,
    }

    /// <summary>Something that the map shows once: it is made ready before the map can be seen, and played after the notices.</summary>
    public sealed record Production(Action<Action> Prepare, Action<Action> Play, Production.Type Kind)
    {
        /// <summary>In the order in which they play.</summary>
        public enum Type { Stage, StageDialog, Event, EventDialog, Object, Other }
    }

    /// <summary>A hidden map stays active, since its markers go on with their animations.</summary>
    static readonly Vector3 OutOfSight = new(0f, 10 * ScreenSize.DEFAULT_HEIGHT, 0f);

    [SceneField] SceneNode m_UIRoot = null!;
    [SceneField] WorldMapUIQuestRank m_UIQuestRank = null!;
    [SceneField] UIButtonEvent m_UIEventQuest = null!;
    [SceneField] UIButtonEvent m_UIChallenge = null!;
    [SceneField] AnimatorHandler m_Animator = null!;

    readonly List<Production> m_ProductionList = [];
    /// <summary>
    /// What ActivateUI last asked for. Hide leaves it alone, so that Show brings the buttons back
    /// only if they were wanted.
    /// </summary>
    bool m_ActivatesUI = true;

    [SceneField("world")] public WorldMapUIWorld CurrentWorld { get; private set; } = null!;
    [SceneField] public WorldMapUISetting Setting { get; private set; } = null!;
    [SceneField] public SceneNode ScreenEffectRoot { get; private set; } = null!;

    public SceneNode WorldEffectRoot => CurrentWorld.EffectRoot;

    /// <summary>
    /// Called without a check for null, but read only at the tap, so it may be set after OnWake.
    /// </summary>
    public Action<uint, uint, QUEST_RANK> NotifySelectStage { get; set; } = null!;
    public Action<QUEST_RANK> NotifySelectCharReq { get; set; } = null!;
    public Action<uint> NotifySelectEvent { get; set; } = null!;
    public Action NotifySelectChallenge { get; set; } = null!;
    public Action<bool> RequestActivateExternalUI { get; set; } = null!;

    public void CreateWorld(WorldMapMst world, QUEST_RANK questRank, Action onComplete)
    {
        m_UIQuestRank.QuestRank = questRank;
        m_UIEventQuest.SetGrayoutInChildren(SUB_TUTORIAL_ID.EVENT.IsLock());
        m_UIChallenge.SetGrayoutInChildren(!SUB_TUTORIAL_ID.CHARA_CHALLENGE.IsUnlock());
        m_Scroll.Adapter.WorldSize = new Vector2(world.WorldSize[0], world.WorldSize[1]);
        m_Scroll.Adapter.WorldBorder = new Vector2(world.WorldBorder[0], world.WorldBorder[1]);
        m_Scroll.Adapter.Scale = Setting.MapScaleDefault;
        // Needs the size, border and scale set above: it derives the smallest scale from them and
        // clamps the current one. With a world 4096 wide and a border of 64 on each side, a screen
        // 1984 wide needs 1984 / 3968 = 0.5.
        m_Scroll.Fit();
        CurrentWorld.Create(world, questRank, () =>
        {
            // Waits for the world to be built, and uses the scale that Fit may have raised.
            CurrentWorld.AdjustCloud(Scale);
            onComplete();
        });
    }

    public void SwitchQuestRank(QUEST_RANK questRank, Action onComplete)
    {
        m_UIQuestRank.QuestRank = questRank;
        CurrentWorld.SwitchQuestRank(questRank, onComplete);
    }

    public void Show()
    {
        Transform.LocalPosition = Vector3.Zero;
        CurrentWorld.Show();
        m_UIRoot.SetActive(m_ActivatesUI);
    }

    public void Hide()
    {
        Transform.LocalPosition = OutOfSight;
        CurrentWorld.Hide();
        m_UIRoot.SetActive(false);
    }

    /// <summary>The map's own buttons, and all else that lies over it.</summary>
    public void ActivateUI(bool activates)
    {
        m_UIRoot.SetActive(m_ActivatesUI = activates);
        RequestActivateExternalUI(activates);
    }

    /// <summary>
    /// World and rank come from the world on show, so the caller needs to know only the stage.
    /// </summary>
    public void SelectStage(uint stageId) => NotifySelectStage(CurrentWorld.WorldId, stageId, CurrentWorld.QuestRank);

    public void PlayMapAnimation(Animation animation, Action? onComplete)
    {
        if (animation == Animation.Tutorial_Overview) PlayTutorialOverview(onComplete);
        else m_Animator.Play(animation.ToString(), onComplete);
    }

    public void AddProduction(Production production) => m_ProductionList.Add(production);

    /// <summary>
    /// Keeps the list, since PlayProduction needs the same entries later. A production must be
    /// added before this to be prepared.
    /// </summary>
    public void PrepareProduction(Action onComplete) => InOrder(static production => production.Prepare).Play(onComplete);

    public void PlayProduction(Action onComplete)
    {
        var tasks = InOrder(static production => production.Play);
        // The tasks are already collected, so clearing loses none of them, and a production that
        // is added while they play stays for the next time.
        m_ProductionList.Clear();
        tasks.Play(onComplete);
    }

    protected override void OnWake()
    {
        m_UIEventQuest.OnClick(() => NotifySelectEvent(0));
        m_UIChallenge.OnClick(() => NotifySelectChallenge());
        m_UIQuestRank.NotifyClick = rank =>
        {
            // Keeps a second tap from starting another switch before this one has ended.
            m_UIQuestRank.EnableTouch = false;
            SwitchQuestRank(rank, () => m_UIQuestRank.EnableTouch = true);
        };
    }

    /// <summary>
    /// Sorts by the order of Production.Type; the sort is stable, so equal kinds keep the order in
    /// which they were added. Event A, Stage B, Event C become B, A, C. Nothing runs until the
    /// caller plays the result.
    /// </summary>
    SingleTask InOrder(Func<Production, Action<Action>> step)
    {
        var tasks = new SingleTask();
        foreach (var production in m_ProductionList.OrderBy(static production => production.Kind)) tasks.Add(step(production));
        return tasks;
    }
}

/// <summary>The button that switches the map between the normal and the hard races.</summary>
public class WorldMapUIQuestRank : SceneComponent
{
    [SceneField] SpriteWidget m_Sprite = null!;
    [SceneField] Label m_Text = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    public Action<QUEST_RANK>? NotifyClick { get; set; }

    public bool EnableTouch { set => m_Button.SetEnableCollider(value); }

    /// <summary>
    /// Setting it changes only picture and text and doesn't call NotifyClick, so the map can set it
    /// in answer to a tap without a loop. All ranks but NORMAL share the second picture.
    /// </summary>
    public QUEST_RANK QuestRank
    {
        get;
        set
        {
            field = value;
            m_Sprite.SetSpriteName(value == QUEST_RANK.NORMAL ? "quest_btn_difficulty_1" : "quest_btn_difficulty_2");
            m_Text.SetText(value.ToName());
        }
    }

    /// <summary>
    /// Reports the rank to switch to and leaves its own as it is until the map sets it. NORMAL and
    /// HARD swap; another rank reports itself.
    /// </summary>
    protected override void OnWake() => m_Button.OnClick(() => NotifyClick?.Invoke(QuestRank switch
    {
        QUEST_RANK.NORMAL => QUEST_RANK.HARD,
        QUEST_RANK.HARD => QUEST_RANK.NORMAL,
        var other => other,
    }));
}
