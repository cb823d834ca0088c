/*
 * Exercises two holders directly in code, without a screen: the pool that lends out effects, and
 * the object that loads, dresses and animates a menu figure. UseThePool records callbacks in one
 * list and lent effects in another, and compares both after loading, replaying, pausing and
 * cutting off. HoldAFigure builds its holder from a small inline scene and counts finished
 * callbacks in steps. Loading is asynchronous in both, so each check waits for its callbacks
 * first.
 */
namespace Velda.Walks;

/// <summary>The pool of effects and the figure of the menus, with what the servers deliver.</summary>
sealed class FigureHolders : Walk
{
    const uint Hit = 21020001, ChargeShot = 24030002, Poison = 2001;

    protected override void Play()
    {
        UseThePool(new SceneNode("Effects").AddComponent<EffectManager>());
        HoldAFigure();
    }

    void UseThePool(EffectManager pool)
    {
        var (played, told) = (new List<EffectObject>(), new List<string>());
        pool.LoadEffect(Hit, null);
        // The doubled id and 99 must still lead to one single callback, by which time Hit can be
        // lent.
        pool.AllLoadEffect([Hit, Hit, 99], () => told.Add($"loaded {pool.GetPoolEffectObject(Hit) != null}"));
        for (var i = 0; i < 2; i++) pool.DelayGetPoolEffectObject(Hit, effect => Start(effect!));
        // One message for loading and one for the end of each of the two effects.
        Until(() => told.Count == 3);
        Assert.Equal(["loaded True", "ended", "ended"], told);
        Assert.NotSame(played[0], played[1]);
        // Both have ended, so the pool lends the first again; while it was running, the second
        // request got another object.
        Assert.Same(played[0], pool.GetPoolEffectObject(Hit));

        // Its events open and close the window for a tap, each time that it is used, and not while it is held.
        for (var round = 0; round < 2; round++)
        {
            told.Clear();
            played.Clear();
            pool.DelayGetPoolEffectObject(ChargeShot, effect => Start(effect!));
            Until(() => told.Count == 1);
            // Held after its first event, the effect must stay at one message for two seconds;
            // released, it adds the second event and the end. The second round shows that a hold
            // leaves nothing behind in the pooled object.
            played[0].StopSwitch(true);
            Wait(2);
            Assert.Equal(["next"], told);
            played[0].StopSwitch(false);
            Wait(2);
            Assert.Equal(["next", "next", "ended"], told);
        }

        foreach (var row in EffectMstTable.Instance.Where(row => row.Filename.Contains("_hit_") || row.Filename.EndsWith("_start")))
            pool.DelayGetPoolEffectObject(row.Key, effect => Start(effect!));
        pool.DelayGetPoolEffectObject(Poison, effect => pool.AddTempList(Start(effect!)));
        Until(() => pool.TemporarilyList.Count == 1);
        Wait(4);
        // After four seconds the hits and starts have run out and only the poison in the temporary
        // list still runs. Distinct is needed because the pool may lend one object several times,
        // which puts it into played more than once.
        Assert.Equal(pool.TemporarilyList, played.Where(effect => effect.IsRunning).Distinct());
        pool.AllEndTempList();
        Assert.DoesNotContain(played, effect => effect.IsRunning);

        told.Clear();
        var cutOff = Start(pool.GetPoolEffectObject(Hit)!);
        pool.AllDeactive();
        Wait(2);
        Assert.False(cutOff.Node.ActiveSelf);
        // AllDeactive cuts an effect off without its end callback, even after the time in which it
        // would have ended.
        Assert.Empty(told);

        // Hands the effect back so that a call can pass it straight on to AddTempList.
        EffectObject Start(EffectObject effect)
        {
            effect.SetNextEvent(() => told.Add("next"));
            effect.Play(default, null, () => told.Add("ended"));
            played.Add(effect);
            return effect;
        }
    }

    void HoldAFigure()
    {
        // One node carries both components and refers to itself as manager and root. With a single
        // name for each kind of motion, the random choice is certain.
        var scene = new SceneXml(static _ => null).ReadScene("""
            <scene><node name="Holder" id="holder">
              <CharacterArmatManager/>
              <ArmatRootUI armatManager="@holder" charaRoot="@holder" loopMotionNames="wait" singleMotionNames="joy"/>
            </node></scene>
            """, "holder");
        var holder = SceneObject.Instantiate(SceneBuilder.Build(scene)[0]).GetComponent<ArmatRootUI>()!;
        var (chara, steps) = (MngCharaData.List[0], 0);
        // No figure exists yet, but the callback must still come; with the one from Create it
        // makes two steps.
        holder.UpdateWeapon(() => steps++);
        holder.Load(chara.CharaId, () => holder.Create(() => steps++));
        Until(() => steps == 2);
        // Fetched once and used to the end, so the weapon changes below have to keep this same
        // body.
        var body = holder.Node.GetComponentInChildren<CharacterArmat>()!.Body!;
        Assert.NotNull(body.Renderer.GetSlotSprite(ArmatSlotName.SlotWeaponR));

        holder.PlayRandomMotion();
        Assert.Equal("joy", body.Animation.MotionName);
        Until(() => body.Animation.MotionName == "wait");

        var bow = EquipMstTable.Instance.First(equip => equip.WeaponType == WEAPON_TYPE.BOW);
        holder.RemoveEquipWeaponSprite(0, 0);
        holder.LoadWeapon(bow, () => holder.ChangeWeapon(bow));
        Until(() => body.Renderer.GetSlotSprite(ArmatSlotName.SlotWeaponL) != null);
        // The bow sits in the left slot, and the sword's picture must not remain in the right one.
        Assert.Null(body.Renderer.GetSlotSprite(ArmatSlotName.SlotWeaponR));

        holder.UpdateWeapon(() => steps++);
        // The second update starts while the first may still be loading; both callbacks are due,
        // which takes steps from 2 to 4, and the slayer's own weapon returns.
        holder.UpdateWeapon(() => steps++);
        Until(() => steps == 4);
        Assert.Null(body.Renderer.GetSlotSprite(ArmatSlotName.SlotWeaponL));
        Assert.NotNull(body.Renderer.GetSlotSprite(ArmatSlotName.SlotWeaponR));
    }
}
