/*
 * Drives the developers' check scene for figures through its buttons and lists, and compares what
 * it shows with the live figures and effects. Play dresses one slayer, swaps its body by way of a
 * weapon, times its motions, turns to enemies and single effects, and ends with a clone and the
 * hidden lists. The steps share the scene's state: PlayMotions needs the sword that ChangeBodies
 * puts back, and each part starts from the menu that the last one left open. Figure, Figures and
 * Effects are read anew at each use, so they can serve as conditions to wait for.
 */
namespace Velda.Walks;

/// <summary>The developers' look at slayers, enemies and effects.</summary>
sealed class FigureCheck : Walk
{
    protected override string FirstScene => SceneName.ArmatCharacterCheck;

    /// <summary>
    /// Null until a slayer or an enemy has been chosen, so it is first read after DressASlayer has
    /// tapped one.
    /// </summary>
    static CharacterArmat Figure => ArmatCheckDataMgr.Instance.CharacterArmat!;

    static int Figures => Scene.FindComponents<CharacterArmat>().Length;

    static IEnumerable<string> Effects => Scene.FindComponents<EffectObject>().Select(effect => effect.Name);

    protected override void Play()
    {
        Look("nobody");
        Assert.False(CanTap("Motion"));
        DressASlayer();
        ChangeBodies();
        PlayMotions();
        MeetEnemies();
        CloneAndHide();
    }

    void DressASlayer()
    {
        Tap("Slayers");
        TapText("イザウラ");
        Tap("Costume");
        TapText("雪月のドレス");
        UntilSays("costume_10000201");
        Assert.Equal("costume_10000201", Figure.Body!.GetRendererMaterial().MainTexture!.Name);
        Look("costume");
        Tap("Equip");
        TapText("紅月の剣");
        UntilSays("equip_100003");
        Assert.Equal("equip_100003", Figure.Body.Renderer.GetSlotSprite(ArmatSlotName.SlotWeaponR)!.Name);
        Look("weapon");
        Tap("Own");
        TapText("weapon_10000001");
        UntilSays("デフォルト武器");
    }

    /// <summary>The sword that was forged for her takes both hands, and other effects.</summary>
    void ChangeBodies()
    {
        TapText("装備品");
        // Kept for comparison: the two-handed sword brings another CharacterArmat object, and a
        // changed reference shows that the swap is done.
        var usual = Figure;
        Choose("Weapons", "月下の剣・イザウラ");
        Until(() => Figure != usual);
        Look("both hands", 0.5f);
        Tap("Action");
        TapText("攻撃 1");
        Until(() => Effects.Any(static name => name.StartsWith("ef_attack_axe_01")));
        LookAtMotion("heavy blows", 1.2f, 12);
        Wait(1);
        Tap("Equip");
        var heavy = Figure;
        TapText("紅月の剣");
        // The one-handed sword replaces the object once more; PlayMotions then expects sword
        // effects instead of axe effects.
        Until(() => Figure != heavy);
        Wait(0.2f);
    }

    void PlayMotions()
    {
        Tap("Action");
        TapText("攻撃 1");
        Until(() => Effects.Any(name => name.StartsWith("ef_attack_sword_01")));
        LookAtMotion("combo", 1.2f, 18);
        Assert.Equal("attack03", Figure.GetMainSkeleton()!.MotionName);
        Wait(1);
        var frames = Text("Timer/Frames");
        Wait(0.5f);
        // Two equal readings half a second apart show that the counter stops with the combo.
        Assert.Equal(frames, Text("Timer/Frames"));
        // Turns the frame text into seconds: at a target of 60 frames, 96F would be 1.6 and pass.
        Assert.InRange(int.Parse(frames.TrimEnd('F')) / (float)Clock.TargetFrameRate, 1.5f, 1.8f);

        Tap("Loop");
        TapText("走る");
        Wait(3);
        // After three seconds the counter is still within one second's frames, so it must start
        // again with each round of the loop.
        Assert.InRange(int.Parse(Text("Timer/Frames").TrimEnd('F')), 0, Clock.TargetFrameRate);
        Look("running");
        Tap("Loop");
    }

    void MeetEnemies()
    {
        Tap("Equip");
        Tap("Back");
        Tap("Enemies");
        Choose("EnemiesList", "ささやく影");
        UntilSays("モーション一覧");
        Assert.False(CanTap("Equip") || CanTap("Costume"));
        Look("waiting", 1);
        // Single also fails when a second effect is present, so the next enemy's check proves that
        // this miasma was removed.
        Assert.StartsWith("ef_enemy_miasma", Assert.Single(Effects));
        Choose("EnemiesList", "灯籠の亡霊");
        Look("haunted", 1);
        Assert.StartsWith("ef_enemy_flame", Assert.Single(Effects));

        Choose("EnemiesList", "紅蓮の竜");
        Tap("Action");
        Choose("Motions", "溜め始め");
        Until(() => Effects.Any(name => name.StartsWith("ef_charge_start")));
        Look("boss", 0.1f);

        Tap("Back");
        Tap("Effects");
        TapText("ef_attack_axe_01");
        Until(() => Effects.Any(name => name.StartsWith("ef_attack_axe_01")));
    }

    void CloneAndHide()
    {
        Tap("Back");
        Tap("Slayers");
        Tap("Clone");
        TapText("コルヴィン");
        Until(() => Figures == 2);
        Tap("Clone");
        Until(() => Figures == 1);
        Choose("SlayersList", "フィンレイ");
        Tap("Hide");
        // The lists are hidden but the motion's row still answers a tap; the second Hide brings
        // the lists back for Choose.
        Until(() => !Shows("SlayersList"));
        TapText("攻撃 1");
        Look("bow", 0.4f);
        Tap("Hide");
        Choose("SlayersList", "リーゼル");
        Look("archivist", 0.5f);
    }

    /// <summary>Scrolls down to a row.</summary>
    void Choose(string list, string row)
    {
        // Each drag goes the same way, so a row that lies above the window is not brought back.
        Until(() => Find(list).GetComponentsInChildren<Label>().Any(IsInView), meanwhile: () => Drag(list, 0, 80, 1));
        Wait(0.5f);
        TapText(row);
        Wait(0.5f);

        // The window lies a little below the list's own position: with the list at 0, a label
        // counts from -103 to 67. Rows at the edges are refused, so that the tap doesn't miss.
        bool IsInView(Label label) => label.Text == row && MathF.Abs(PlaceOf(label.Node).Y - PlaceOf(list).Y + 18) < 85;
    }
}
