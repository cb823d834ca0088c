/*
 * Exercises the sound engine directly through a row of buttons: registering the settings, listing
 * a sheet's cues on screen and in the log, playing, and downloading with logged progress. The Play
 * routine runs its steps one after another, through the mixer, through a SoundSource in the scene,
 * and with a stop after one frame, then by a fixed cue name.
 */
using System.Collections;

namespace Velda.Test.Moxel;

/// <summary>Lists the cues of a sheet, and plays some in each of the ways that the engine has, past the game's sound manager.</summary>
public class MwTest : DeskScene
{
    const string ListHeading = "Cue List --------------------------------------------";

    [SceneField] TextList mText = null!;
    [SceneField] string mAcfName = "DemoProj", mAcbName = "DemoProj", m_lastCueName = "bgm_01";
    bool registAct;

    /// <summary>
    /// Each read calls AddCueSheet again, so Play reads it once and hands the result to the steps
    /// that take a sheet.
    /// </summary>
    CueSheet Sheet => MwSoundManager.Instance!.AddCueSheet(mAcbName, bWithAWB: 0, builtin: true)!;

    protected override void SetUp()
    {
        // A Windows working directory has backslashes, which are turned into the slashes of a URL.
        SoundUtility.SetDataServerUrl(Directory.GetCurrentDirectory().Replace('\\', '/') + "/Assets/AssetsForNotAssetBundle");
        Buttons.Add(nameof(RegisterAcf), RegisterAcf);
        Buttons.Add(nameof(ShowCueSheet), ShowCueSheet);
        Buttons.Add(nameof(Play), () => StartRoutine(Play(static () => Log.Info("Play end"))));
        Buttons.Add("Progress", static () => Fetch("common.acb"));
    }

    protected override void DoOnDestroy() => SoundUtility.UnregistAcf();

    static IProgress<float> CreateProgress(string fileName) => new LoggedProgress(fileName);

    /// <summary>
    /// The content is dropped on arrival; only the progress and a failure's message reach the log.
    /// </summary>
    static void Fetch(string fileName) => Download.Get($"{Protocol.ResourcesUrl(isCachingUrl: true)}Sounds/Android/{fileName}",
        TimeSpan.FromMinutes(1), CreateProgress(fileName), static _ => { }, static error => Log.Info(error.Message));

    void RegisterAcf()
    {
        // The flag is never reset, so the settings are registered at most once for each instance
        // of this scene.
        if (registAct) return;
        registAct = true;
        SoundUtility.RegistAcf(mAcfName);
        Log.Info($"{SoundUtility.RegisteredAcf}");
    }

    void ShowCueSheet()
    {
        foreach (var line in Sheet.Cues.Select(static cue => cue.Name).Prepend(ListHeading))
        {
            mText.Add(line);
            Log.Info(line);
        }
    }

    IEnumerator Play(Action onCompleted)
    {
        // The sheet needs at least two cues, or First or ElementAt(1) throws and the rest doesn't
        // play.
        var sheet = Sheet;
        yield return PlayFromScript(sheet, sheet.Cues.First().Name);
        yield return PlayFromAtomSource(mAcbName, sheet.Cues.ElementAt(1).Name);
        yield return PlayImmediateDispose();
        yield return PlayFromScript(sheet, m_lastCueName);
        onCompleted();
    }

    static Playback Start(Cue cue) => SoundSystem.Mixer.Start(cue, SoundSystem.Category(cue.Category));

    IEnumerator PlayFromScript(CueSheet sheet, string cueName)
    {
        // An unknown name ends only this step, and Play goes on with the next.
        if (sheet.Find(cueName) is not { } cue) yield break;
        var player = Start(cue);
        // The using stops the player when the routine finishes; AddTo ties the same stop to the
        // scene, for when it goes away while the cue still plays.
        using var release = Disposable.Create(() => player.Stop()).AddTo(this);
        while (player.Status == SoundStatus.Playing) yield return null;
    }

    IEnumerator PlayFromAtomSource(string sheetName, string cueName)
    {
        var source = new SceneNode("AudioSource", Transform).AddComponent<SoundSource>();
        (source.SheetName, source.CueName) = (sheetName, cueName);
        source.Play();
        while (source.Status == SoundStatus.Playing) yield return null;
        // The node was made for this one cue, so it goes once the source has stopped playing.
        Destroy(source.Node);
    }

    IEnumerator PlayImmediateDispose()
    {
        var player = Start(Sheet.Cues.First());
        // Lets one frame pass, so that the stop meets a cue that has already been started.
        yield return null;
        player.Stop();
    }

    sealed class LoggedProgress(string fileName) : IProgress<float>
    {
        public void Report(float value) => Log.Info($"{fileName} = {value}");
    }
}
