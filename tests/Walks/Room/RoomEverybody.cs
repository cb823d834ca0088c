namespace Velda.Walks;

/// <summary>The room of every slayer, in which each has something to say.</summary>
sealed class RoomEverybody : RoomWalk
{
    protected override Who Player => Who.Veteran;

    protected override void Play()
    {
        OpenSelection();
        foreach (var slayer in Stored.Characters.Select(slayer => slayer.chara_id))
        {
            var list = PlaceOf("SlayerSelect/View");
            Until(() => CanTap(IconOf(slayer)), 30, () => Drag(list, list with { X = -110f }, 0.3f, Settle));
            EnterRoom(slayer);
            Look($"{slayer}", 1.5f);
            Assert.NotEqual("", Text("Menu/Talk/Text"));
            Back();
            UntilFree("SlayerSelect/Foot/Decide");
        }
    }
}

/// <summary>A slayer who is away cannot be visited; one whose two endings have been read is shown by a logo.</summary>
sealed class RoomEndings : RoomWalk
{
    const uint Valenka = 10000024, Light = 10224121, Shadow = 10224221;

    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.AddCharacter(Valenka);
        (player.Episodes[Light], player.Episodes[Shadow]) = (true, true);
        var journey = player.Expeditions[0];
        (journey.chara_id, journey.expedition_id) = (Corvin, Tables.Expeditions.First().ExpeditionId);
        journey.expedition_start_time = (uint)WalkClock.Beginning.ToUnixTimeSeconds();
        player.NewIcons.Clear();
    }

    protected override void Play()
    {
        OpenSelection();
        Assert.False(CanTap(IconOf(Corvin)));
        Assert.Equal(Isaura, Find<SlayerSelectMain>().SelectedCharaId);
        Tap(IconOf(Valenka));
        Until("SlayerSelect/Logo");
        Look("away, and a logo");

        // The map puts the footer's lights out, and leads to the room past the footer.
        SceneLoader.LoadScene(SceneName.StageSelect);
        UntilScreen(SceneName.StageSelect);
        SceneLoader.LoadScene(SceneName.SlayerRoom);
        UntilScreen(SceneName.SlayerRoom);
        var button = HeaderFooterManager.Instance.GetButton(FooterMenu.Button.SlayerRoom)!;
        Assert.Equal(AtlasConst.CommonUI.home_btn_menu_on, button.UISprite!.SpriteName);

        foreach (var ending in (uint[])[10201121, 10201221, 10202121, 10202221, Light, Shadow])
        {
            Open(Tables.Episodes.First(row => row.EpisodeId == ending).ScriptName);
            ReadTo("。");
            Look($"{ending}");
            UntilOver(Read);
        }
    }
}
