/*
 * Drives the ritual scene, where a victim is woken by holds on the middle of the screen, by four
 * ways in. One walk loads the scene directly for slayer after slayer and measures the lips against
 * the mark; two reach it through a won judgment, the second with an empty text table; the last
 * replays it from the debug viewer. The judgment walks pass Strike, and the viewer its own ReadOn,
 * as the thing to do while waiting for the next picture. A hold must come only after its prompt or
 * mark is seen, and the dialog that follows must be closed before the walk can go on.
 */
using System.Numerics;
using Velda.DebugMenu;
using Velda.Judgment;

namespace Velda.Walks;

/// <summary>Every slayer's lips lie under the mark, and one without a setting would be framed and touched like the others.</summary>
sealed class RitualEverySlayer : Walk
{
    protected override void Play()
    {
        foreach (var slayer in CharaMstTable.Instance!.Where(static row => row.CharaType == CHARA_TYPE.MAIN))
        {
            // The slayer is built from the id alone, so those whom the player doesn't own are
            // checked too.
            var chara = new CharaDataWithMst(new CharaData { chara_id = slayer.CharaId });
            RevivalRitualScene.LoadLevel(chara, chara, null, SceneName.Home);
            Until("Lights/Prompt");
            var mouth = Find("MOUTH").GetComponent<Puppet2DCollider>()!;
            // The centre of the mouth's box is turned from local into world space before the mark
            // is subtracted. An offset of (0.015, 0.010) has the length 0.018 and passes; (0.015,
            // 0.015) has 0.021 and fails.
            var away = mouth.Transform.ToWorld(mouth.BoxCollider.mCenter) - Find("Prompt/Mark").Transform.Position;
            Assert.True(away.Length() < 0.02f, $"the lips of {slayer.CharaName} are {away} from the mark");
            // Only ids that leave 1 when divided by 3 get a picture, which keeps the set small:
            // 10000024 does, 10000001 leaves 2 and doesn't. The measurement above is made for all.
            if (slayer.CharaId % 3 == 1) Look(slayer.CharaName, 0.8f);
            SceneLoader.LoadScene(SceneName.Home);
            // Home must stand before the next turn, or the wait for the prompt could be met by the
            // scene that is going.
            UntilScreen(SceneName.Home);
        }

        JudgmentSettings? settings = null;
        Loader.Load<JudgmentSettings>("DataAssets/Settings/Judgment/JudgmentSettings", loaded => settings = loaded);
        // The asset comes through a callback, so the settings may be read only after this wait.
        Until(() => settings != null);
        // The id 999 plays the slayer without a setting. Its height may differ from the known one
        // by 0.05 at most, and its mouse area not at all.
        var (known, unknown) = (settings!.GetRitualSetting(10000001), settings.GetRitualSetting(999));
        Assert.InRange(Vector3.Distance(known.Puppet2dHeightPos, unknown.Puppet2dHeightPos), 0f, 0.05f);
        Assert.Equal((known.MouseWidth, known.MouseHeight), (unknown.MouseWidth, unknown.MouseHeight));
    }
}

/// <summary>A won judgment claims a victim, who is woken by two holds and rises with what the server has granted.</summary>
sealed class RitualAfterJudgment : JudgmentWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        base.Prepare(player, holdings);
        // Everybody stands one victim short of the costume, so whoever claims this victim reaches
        // the number, and the costume dialog must follow.
        player.Characters.ForEach(static character => character.love_victim_num = JudgmentRules.VictimsForCostume - 1);
    }

    protected override void Play()
    {
        Summon(isVictim: true);
        Send("Second");
        UntilFight();
        Wound(Foe, 0);
        Until("Words/Slayer", 90, Strike);
        Look("shield", 1.5f);
        UntilSays("――っ！", meanwhile: Strike);
        LookAtMotion("struck", 1, 6);
        Until("Victim/Still", 30, Strike);
        LookAtMotion("picture", 4, 6);
        Until("Words/Slayer");
        Look("last words");
        Until("Words/Narration", 60, Strike);
        Look("narrator", 2);
        Until("Lights/Prompt", 60, Strike);
        Look("asleep", 1);

        // This hold lies 200 to the side and must not count, though it is the longest of the
        // three.
        Drag(new Vector2(200, 0), new(201, 0), 4);
        Drag(Vector2.Zero, Vector2.UnitX, 2, () => Look("held", 0));
        Look("let go", 6);
        Assert.True(Shows("Screen/Night"));
        // Two seconds alone left the night standing, yet 1.1 more end it: the time held before
        // letting go is expected to count, 3.1 seconds in all.
        Drag(Vector2.Zero, Vector2.UnitX, 1.1f);
        Assert.False(Shows("Screen/Night"));
        Until("Screen/Message");
        Look("awake", 6);

        Until("StatusUp/Frame", 30, Strike);
        Look("stronger");
        // Single also proves that exactly one slayer gained a victim, since all began one short.
        var slayer = Stored.Characters.Single(static character => character.love_victim_num == JudgmentRules.VictimsForCostume);
        Assert.Equal(slayer.love_victim_hp, Number("Hp/After") - Number("Hp/Before"));
        Assert.Equal(slayer.love_victim_attack, Number("Attack/After") - Number("Attack/Before"));
        Back();
        Until("Costume/Dialog");
        Look("costume", 1);
        Tap("Dialog/Frame/Window/Ok");
        UntilScreen(SceneName.QuestResult);
        Look("result", 2);
    }

    /// <summary>
    /// Drops the thousands separators, so "1,234" gives 1234; a text that isn't a number throws.
    /// </summary>
    uint Number(string path) => uint.Parse(Text(path).Replace(",", ""));
}

/// <summary>A victim for whom nobody has written a line is woken all the same.</summary>
sealed class RitualUnwritten : JudgmentWalk
{
    protected override void Play()
    {
        Summon(isVictim: true);
        Send("Second");
        UntilFight();
        // The table is emptied once the fight stands and before the foe is wounded, so the scenes
        // after the victory find no lines.
        JudgmentTextMstTable.Deseriaize(JudgmentTextMstTable.Pack(new([])), null);
        Wound(Foe, 0);
        Until("Lights/Prompt", 120, Strike);
        // One unbroken hold, a little longer than the two of RitualAfterJudgment together.
        Drag(Vector2.Zero, Vector2.UnitX, 3.2f);
        Until("StatusUp/Frame");
        Tap("StatusUp/Frame/Window/Ok");
        UntilScreen(SceneName.QuestResult);
    }
}

/// <summary>The viewer plays both blows, also for a slayer who hasn't joined, and changes nothing of the player.</summary>
sealed class RitualViewer : Walk
{
    protected override bool IsDeveloper => true;

    protected override void Play()
    {
        // The whole stored player as text; whatever the three rituals below change in it fails the
        // comparison at the end.
        var before = Stored.ToText();
        Find<DebugMenuRoot>().Open("Checks/Judgment/LoveVictimViewer");
        Tap("Chara/Open");
        Look("slayers");
        TapText("バルドゥイン");
        Tap("Kind/Open");
        TapText("石化");
        TapText("Play");
        UntilSays("どいとれ", 60);
        Look("shield", 1);
        UntilSays("彫り物", 60, ReadOn);
        Tap("Buttons/Menu");
        Look("menu");
        Tap("Buttons/Hide");
        Look("picture alone");
        Tap("Words/Show");
        Tap("Buttons/Close");
        // The line awaited before the menu was opened must still stand: hiding and showing the
        // words may not turn the page.
        Assert.True(Says("彫り物"));
        Until("Lights/Prompt", 90, ReadOn);
        Wake("stone");
        // The viewer must come back with the choices of the last play. The next round relies on
        // it, and changes only the kind.
        Assert.Equal(("バルドゥイン", "石化"), (Text("Chara/Choice"), Text("Kind/Choice")));

        Tap("Kind/Open");
        TapText("矢");
        TapText("Play");
        UntilSays("おまえさんを守る", 60, ReadOn);
        Look("arrow");
        Until("Lights/Prompt", 90, ReadOn);
        Wake("arrow");
        TapText("簡素な儀式");
        Until("Mark");
        Wake("plain");
        Assert.Equal(before, Stored.ToText());
    }

    /// <summary>
    /// Needs the prompt or the mark on screen. It holds for 2 and then 1.2 seconds, and returns
    /// only when the viewer's own controls can be tapped again, so another play can be chosen at
    /// once.
    /// </summary>
    void Wake(string name)
    {
        Drag(Vector2.Zero, Vector2.UnitX, 2, () => Look($"{name} held", 0));
        Drag(Vector2.Zero, Vector2.UnitX, 1.2f);
        Until("StatusUp/Frame", 30, ReadOn);
        Look(name);
        Tap("StatusUp/Frame/Window/Ok");
        Until(() => CanTap("Chara/Open"));
    }

    void ReadOn()
    {
        TapAt(0, -200);
        Wait(0.4f);
    }
}
