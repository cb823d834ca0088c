/*
 * Checks how a figure plays motions, flashes, sorts its parts and changes costume, on a tiny
 * skeleton written as text. Part builds a scene from markup, resolves its resources from the
 * constants below and returns a component of a fresh instance. The constructor gives each test a
 * figure with such a part as its body. Play records the callbacks in m_told, whose order the tests
 * compare.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class CharacterArmatTests : GameTest
{
    /// <summary>
    /// A step lasts half a second, and run is the same motion under another name, so ends fall at
    /// 0.5 and 1.0.
    /// </summary>
    const string Rig = """
        bone root - 0 0
        motion step
        0: root 0
        0.5: root 10
        motion run like step
        """;

    const string Graph = """
        <animator>
          <clip name="Rise" length="1"><track field="position.y" keys="0 0, 1 100" line="true"/></clip>
          <state name="Rise" clip="Rise"/>
        </animator>
        """;

    readonly CharacterArmat m_figure;
    readonly List<string> m_told = [];

    public CharacterArmatTests()
    {
        m_figure = new SceneNode().AddComponent<CharacterArmat>();
        m_figure.AddParts(ARMAT_PARTS_TYPE.BODY, Part());
    }

    static ArmatControllerSkeleton Part() => Part<ArmatControllerSkeleton>("");

    static T Part<T>(string fields) where T : ArmatControllerBase
    {
        // The markup names the game's components by class, so the catalog must know them before
        // the scene is built.
        ClassCatalog.Add(typeof(GameAssembly).Assembly);
        var scene = new SceneXml(static _ => null).ReadScene($"""
            <scene><node name="Part" id="part">
              <SkeletonAnimation data="rig"/><SkeletonRenderer sheet="sheet"/><Animator/>
              <{typeof(T).Name} skeletonCntroller="@part" armatMeshRenderer="@part" {fields}/>
            </node></scene>
            """, "part");
        // Whatever is neither rig nor graph gets a white sheet, which the costume test relies on.
        var template = SceneBuilder.Build(scene, (_, name) => name switch
        {
            "rig" => SkeletonReader.Read(Rig, name),
            "graph" => AnimatorXml.Read(Graph, name, name),
            _ => new SkeletonSheet(Texture.White, []),
        })[0];
        return SceneObject.Instantiate(template).GetComponent<T>()!;
    }

    /// <summary>
    /// The record is made before the follow-up runs, so a motion started there appears after its
    /// predecessor's end.
    /// </summary>
    void Play(string motion, bool isLoop = false, Action? then = null) =>
        m_figure.PlayBody(motion, isLoop, (() => m_told.Add($"{motion} completed")) + then, () => m_told.Add($"{motion} killed"));

    [Fact]
    public void Of_blows_in_quick_succession_only_the_first_flashes_fully()
    {
        float[] blows = [.. new[] { 1f, 0.17f, 0.17f, 0.17f, 0.4f, 0.3f }.Select(Flash)];
        // The gap to the last blow decides, not the gap to the last full flash: the fourth comes
        // 0.51 seconds after the first and is still weak, while a pause of 0.4 seconds is enough.
        Assert.Equal([true, false, false, false, true, false], blows.Select(white => white > 0.5f));
        Assert.All(blows, white => Assert.True(white > 0f));

        float Flash(float secondsLater)
        {
            Loop.Run(secondsLater);
            m_figure.SetFlash(ARMAT_PARTS_TYPE.BODY, true);
            var white = m_figure.Body!.Renderer.FlashColor.A;
            m_figure.SetFlash(ARMAT_PARTS_TYPE.BODY, false);
            return white;
        }
    }

    [Fact]
    public void A_motion_is_killed_once_by_the_next_or_by_its_first_end()
    {
        Play("step");
        Play("run", isLoop: true);
        Loop.Run(1.2f);

        // The loop ends twice in 1.2 seconds but is killed only at its first end.
        Assert.Equal(["step killed", "run completed", "run killed", "run completed"], m_told);
    }

    [Fact]
    public void A_motion_that_is_started_at_the_end_of_another_lives_on()
    {
        Play("step", then: () => Play("run"));
        Loop.Run(0.7f);

        // Run has played for 0.2 seconds by now. Were the kill at the end of step to reach the
        // motion just started, run would be listed here too.
        Assert.Equal(["step completed", "step killed"], m_told);
    }

    [Fact]
    public void A_continued_motion_keeps_the_time_at_both_speeds_multiplied()
    {
        Play("step", isLoop: true);
        m_figure.SetTimeScale(4f);
        m_figure.SetWorldTimeScale(0.5f);
        Loop.Run(0.2f);
        m_figure.ContinuePlayBody("run", isLoop: true);

        // 0.2 seconds at 4 times 0.5 make 0.4, still short of the end at 0.5, so no loop blurs the
        // result.
        Assert.Equal(0.4f, m_figure.Body!.GetPlayTime(), 0.001f);
    }

    [Fact]
    public void A_part_with_a_graph_is_moved_by_its_animator()
    {
        var part = Part<ArmatControllerAnimGraph>("runtimeAnimatorController=\"graph\"");
        Loop.Run(0.5f);

        // The clip rises evenly to 100 in one second, so half a second gives about 50.
        Assert.InRange(part.Transform.LocalPosition.Y, 40f, 55f);
    }

    [Fact]
    public void Parts_keep_their_places_in_the_order_and_a_costume_is_the_figures_own()
    {
        var hat = Part();
        m_figure.AddParts(ARMAT_PARTS_TYPE.ACC_HEAD, hat);
        m_figure.SetSortOrder(3, "Front");
        Loop.Run(0.1f);
        m_figure.SetupChangeCostume();
        m_figure.ChangeCostume(Texture.Missing);

        var body = m_figure.Body!;
        // Order 3 makes 300, to which the body adds 5 and the head accessory 6.
        Assert.Equal((305, 306, "Front"), (body.Renderer.SortingOrder, hat.Renderer.SortingOrder, hat.SortingLayer));
        // The renderer shows the new texture while the base material keeps the white one, so other
        // figures with that material aren't changed.
        Assert.Equal((Texture.Missing, Texture.White), (body.GetRendererMaterial().MainTexture, body.GetBaseMaterialKey().MainTexture));
    }
}
