/*
 * Drives the search list in two settings. The first walk hides the episode scene's own view, has a
 * list made under its screen and fills that one list twice through Search: with what the search
 * finds for scrap, then with a single course. What the player picks comes back through a callback
 * into a local variable, which the waits read. The second walk starts in a scene of buttons and
 * checks the texts that each opens, going back before the next.
 */
namespace Velda.Walks;

/// <summary>The search list for a material, with its courses and expeditions, and for a solo course.</summary>
sealed class SearchForMaterial : LibraryWalk
{
    const uint Scrap = 201001, GrandBoss = 1090201;

    protected override Who Player => Who.Veteran;

    protected override void Play()
    {
        Enter();
        Find<EpisodeUIRoot>().SetActiveView(false);
        SearchListUI? list = null;
        // The list is handed over through the callback, possibly some frames later, so the walk
        // waits for the variable instead of using a result.
        new OnDemand<SearchListUI>(SearchListUI.DefaultBlueprintPath).Get(Find("Episode/Screen").Transform, made => list = made);
        Until(() => list != null);

        var courses = TransitionSearch.SearchCourseFromItem(REWARD_TYPE.MATERIAL, Scrap);
        var expeditions = TransitionSearch.SearchExpeditionFromItem(REWARD_TYPE.MATERIAL, Scrap);
        Assert.DoesNotContain(1010001u, courses);
        // Courses and expeditions write to the same variable. After the course is tapped it holds
        // a course id, so the later wait passes only once it holds an id out of expeditions.
        var chosen = 0u;
        Search(list!, courses, expeditions, id => chosen = id);
        Look("courses");
        Tap("Courses/Detail");
        Until(() => DialogBehaviour.ExistsActiveDialog);
        Look("detail");
        CloseDialog();
        Tap("Courses/Body");
        Until(() => courses.Contains(chosen));
        Tap("ExpeditionTab");
        Look("expeditions");
        Tap(Find<SearchListExpeditionScrollItem>().GetBaseButton()!);
        Until(() => expeditions.Contains(chosen));

        StageSelectSceneData.Instance.CourseId = GrandBoss;
        Search(list!, [GrandBoss], [], null);
        Tap("Courses/Body");
        UntilSays("グランドスレイヤーだけ");
        CloseDialog();
        // The whole party becomes one slayer built from the first one's data. With him alone the
        // same tap asks for consent, where the full party was refused.
        MngCharaData.SetCharaData([new(MngCharaData.List[0].Data) { title_id = 10 }]);
        Tap("Courses/Body");
        UntilSays("覚悟はよろしいですか");
        Look("solo");
        TapText("いいえ");
        Tap("ExpeditionTab");
        UntilSays("遠征では手に入りません");
    }

    /// <summary>
    /// Works in a chain: the course data is fetched, then the list is filled, then shown, and only
    /// the end of the showing sets isUp. Returning earlier would let the caller tap a list that
    /// isn't up yet.
    /// </summary>
    void Search(SearchListUI list, uint[] courses, uint[] expeditions, Action<uint>? onChosen)
    {
        var isUp = false;
        MngQuestData.SendGetCourseData(courses, () => list.SetSearchList(SearchListUI.SearchType.EquipMaterial, REWARD_TYPE.MATERIAL, Scrap,
            "鉄くず", 0, 0, courses, expeditions, SearchListUI.TabType.Cource, onChosen, onChosen, () => list.Show(true, () => isUp = true)));
        Until(() => isUp);
    }
}

/// <summary>The kinds of search that only the developers' scene asks for.</summary>
sealed class SearchCheckScene : Walk
{
    protected override string FirstScene => "Checks/Search";

    protected override void Play()
    {
        TapText("アイテム");
        UntilSays("レースでは手に入りません");
        Look("item");
        Assert.False(Says("売却価格"));
        Back();
        TapText("覚醒の素材");
        UntilSays("売却価格");
        Look("material");
        Back();
        TapText("プロフィール");
        UntilSays("またひとつ知りました");
        Look("profile");
    }
}
