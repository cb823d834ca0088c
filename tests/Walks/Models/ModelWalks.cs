/*
 * Taps, drags and types its way through the scenes that show Puppet2D models, and judges the
 * outcome mainly by reading parameters and part opacities back from a model's controller. Models
 * load over several frames, so a walk waits with Until for a model, its ready callback or IsReady
 * before it acts on it. The steps of a Play build on each other: the scene keeps what earlier taps
 * have chosen, so moving a step can change what a later check finds.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>The viewer loads every model, and its lists, sliders and buttons act on the one that was chosen.</summary>
sealed class ModelViewer : Walk
{
    protected override string FirstScene => SceneName.Puppet2DMotionCheck2;

    /// <summary>
    /// Looked up again at each use, so it follows the viewer when another model is chosen; a kept
    /// reference would go on pointing to the former one.
    /// </summary>
    Puppet2DController Model => (Puppet2DController)Find<Puppet2DModel>().Controller;

    /// <summary>
    /// Inactive models count too, so one that was merely hidden instead of destroyed makes the
    /// checks on this number fail.
    /// </summary>
    static int Living => Scene.FindComponents<Puppet2DModel>(includeInactive: true).Length;

    protected override void Play()
    {
        TapText("イザウラ");
        Until(() => Living == 1);
        var first = Model;
        // Choosing the same name again must keep the loaded model. Assert.Same compares
        // references, so even an identical reloaded one would fail.
        TapText("イザウラ");
        Look("chosen");
        Assert.Same(first, Model);

        // The angle is checked from within the drag, because only the mode set in GlanceAtATap is
        // expected to hold the gaze after the finger has left.
        Drag(new Vector2(200, -100), new Vector2(260, -60), 1, () => Assert.InRange(Model.GetParameter("PARAM_ANGLE_X"), 10, 30));
        GlanceAtATap();

        TapText("表情");
        TapText("joy");
        // Both parameters have to reach their exact end values, so a face still blending in does
        // not pass.
        Until(() => Model.GetParameter("PARAM_EYE_L_OPEN") == 0 && Model.GetParameter("PARAM_EYE_SMILE") == 1, 1);
        TapText("モーション");
        TapText("successful");
        LookAtMotion("successful", 1.6f);

        TapText("アップ");
        TapText("角度");
        Drag("Sliders/MouthOpen/Thumb", 300, 0);
        Assert.Equal(1, Model.GetParameter("PARAM_MOUTH_OPEN_Y"));
        Look("close");
        Press(Key.R);
        Assert.Equal(0, Model.GetParameter("PARAM_MOUTH_OPEN_Y"));
        TapText("角度");
        TapText("アップ");

        TapText("ノエミア");
        UntilSays("光が消える");
        TapText("呼吸");
        TapText("Dokidoki");
        Look("effect", after: 3);
        // A second character has been chosen by now, so a count of one proves that the first model
        // was removed.
        Assert.Equal(1, Living);
        Assert.True(Shows("Lights"));
        TapText("光が消える");
        Assert.False(Shows("Lights"));
        Assert.Equal(1, Model.GetPartsOpacity("PARTS_UNWELL"));

        // One pass for each table row whose VariationId is 0. Waiting for zero models before
        // asking for the next matters: otherwise the search for a ready model could find the one
        // from the pass before.
        for (var i = 0; i < Puppet2dCharacterMstTable.Instance.Count(row => row.VariationId == 0); i++)
        {
            TapText("全て破棄");
            Until(() => Living == 0);
            TapText("順に生成");
            Until(() => Scene.FindComponent<Puppet2DModel>() is { IsReady: true });
            Assert.Equal(7, Model.GetColliderList().Count);
        }
    }

    /// <summary>In this mode the gaze stays on the place after the finger has left it.</summary>
    void GlanceAtATap()
    {
        var angles = Find<Puppet2DTouchAngleManager>();
        angles.DragChaseMode = false;
        TapAt(-270, -100);
        Wait(1);
        Assert.InRange(Model.GetParameter("PARAM_ANGLE_X"), -30, -15);
        // Puts the mode and the angle back, so that the steps after this glance start from the
        // usual behaviour.
        angles.DragChaseMode = true;
        angles.ResetAngle();
    }
}

/// <summary>Two models react together to buttons and typed names, and each by itself to a tap.</summary>
sealed class ModelReactions : Walk
{
    protected override string FirstScene => "Puppet2DMotionCheck";

    /// <summary>
    /// Sorted by X, so the left model comes first whatever order the search returns. Rounding to
    /// two decimals lets the checks compare exactly: 0.998 counts as 1.
    /// </summary>
    static float[] Values(string parameter) => [.. Scene.FindComponents<Puppet2DModel>().OrderBy(model => model.Transform.Position.X)
        .Select(model => MathF.Round(model.Controller.GetParameter(parameter), 2))];

    protected override void Play()
    {
        Until(() => Scene.FindComponents<Puppet2DModel>().Length == 2);
        Look("two");
        // The tap lies right of the centre, so only the second value, that of the right model, may
        // change.
        TapAt(128, 110);
        Wait(0.6f);
        Assert.Equal([0, 1], Values("PARAM_MOUTH_PUCKER"));

        TapText("怒り");
        Look("anger");
        Assert.Equal([-1, -1], Values("PARAM_BROW_ANGLE"));

        Tap("Expression");
        Type("cry");
        TapText("表情を変更");
        Wait(0.5f);
        Assert.Equal([1, 1], Values("PARAM_TEAR"));
    }
}

/// <summary>At home the leader's card greets. A model can take its place, and the balloon then moves its lips and sets its face.</summary>
sealed class ModelAtHome : Walk
{
    protected override void Play()
    {
        Look("card", after: 3);
        Find<HomeBackUIRoot>().SetCharacter("card_10202012", RARITY.RARE4, static () => { });
        Look("rare card", after: 1);
        var (isThere, taps) = (false, 0);
        Find<HomeBackUIRoot>().SetCharacterModel("10000002", () => isThere = true, () => taps++);
        // The model exists only once the callback has run; looking for it earlier could find
        // nothing.
        Until(() => isThere);
        var model = Find<Puppet2DModel>();
        model.Renderer.SortingOrder = 3;

        var balloon = Find<CharaSerifUI>();
        balloon.Setup(10000002, SCENE_TYPE.SLAYER_ROOM, model.Controller, isUseBadCdnSerif: false);
        balloon.Play(resetSerifIndex: true, isPlayVoice: true);
        Until(() => model.Controller.GetParameter("PARAM_MOUTH_OPEN_Y") > 0.25f, 1);
        LookAtMotion("speaking", 1.2f);
        // The tap waits for the speech to end. The count checked below must then be exactly one,
        // so a tap reported twice fails as well.
        Until(() => !((Puppet2DController)model.Controller).IsLipSync);
        TapAt(0, 190);
        Look("model");
        Assert.Equal(1, taps);

        balloon.Play(resetSerifIndex: false, isPlayVoice: false);
        var line = balloon.Node.GetComponentInChildren<TalkUIMultiple>()!;
        Tap(balloon);
        Wait(0.3f);
        Assert.True(line.IsComplete, "A tap has taken the line away in place of completing it");

        balloon.Hide(null);
        Wait(1);
        Assert.Equal("", balloon.Transform.Find("Text")!.GetComponent<Label>()!.Text);
    }
}

/// <summary>Who is unwell looks it, and who has no model is stood in for.</summary>
sealed class ModelChoices : Walk
{
    const uint WithoutModel = 20000008;

    protected override void Prepare(Player player, Holdings holdings)
    {
        // The second one's injury has passed since the last visit.
        (player.Characters[0].chara_condition, player.Characters[0].last_condition_time) = (1, int.MaxValue);
        (player.Characters[1].chara_condition, player.Characters[1].last_condition_time) = (1, 0);
    }

    protected override void Play()
    {
        var root = new SceneNode("Stage", Find<HomeBackUIRoot>().Transform) { Layer = Find<HomeBackUIRoot>().Node.Layer };
        root.Transform.LocalScale = new(512, 512, 1);
        var own = Stored.Characters[0].chara_id;

        Assert.Equal(0, Illness(Stage(own, condition: false)));
        Assert.Equal(1, Illness(Stage(own, condition: true)));
        Look("unwell");
        // The stored condition is 1 here as well, but its time is 0 instead of int.MaxValue, so
        // asking for the condition still has to give 0.
        Assert.Equal(0, Illness(Stage(Stored.Characters[1].chara_id, condition: true)));
        // Stage waits for a ready model, so this call fails if nothing is put in the place of the
        // missing one.
        Stage(WithoutModel, condition: false);
        Look("substitute");

        static float Illness(Puppet2DModel model) => ((Puppet2DController)model.Controller).GetPartsOpacity("PARTS_UNWELL");

        // Clears the models of the previous call, asks for a new one and waits until the callback
        // has delivered it and it is ready. The pattern is also false while the variable is null,
        // so it covers both waits.
        Puppet2DModel Stage(uint charaId, bool condition)
        {
            foreach (var last in root.GetComponentsInChildren<Puppet2DModel>()) SceneObject.Destroy(last.Node);
            Puppet2DModel? model = null;
            Puppet2DCreater.SetCharacterModel(charaId, root, isIdle: false, made => model = made, condition: condition);
            Until(() => model is { IsReady: true });
            model!.Renderer.SortingOrder = 3;
            return model;
        }
    }
}
