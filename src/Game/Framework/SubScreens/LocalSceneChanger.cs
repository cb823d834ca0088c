/*
 * Moves between two sub-screens in two tweens, one for leaving and one for entering, with a task
 * list between them. ChangeScene plays the leaving and then calls change_local_scene, which waits
 * for the old screen to terminate, swaps the active nodes, initializes the new screen and hands
 * over to Enter. The tweens are static, so a new change stops an earlier tween of the same kind.
 */
namespace Velda;

/// <summary>Goes from one sub-screen to another: the old one leaves, then the new one enters. No button reacts meanwhile.</summary>
public static class LocalSceneChanger
{
    static Tween? mTweenerLeave;
    static Tween? mTweenerEnter;

    /// <param name="sceneFrom">None for the first sub-screen.</param>
    /// <param name="easeSec">The time for leaving, and again for entering.</param>
    public static void ChangeScene(LocalSceneBase? sceneFrom, LocalSceneBase sceneTo, Ease easeType, float easeSec, Action? onCompleted)
    {
        if (sceneFrom == null)
        {
            change_local_scene(null, sceneTo, easeType, easeSec, onCompleted);
            return;
        }
        mTweenerLeave?.Kill();
        sceneFrom.onLocalSceneBeginLeave(sceneTo);
        sceneFrom.onLocalSceneLeave(sceneTo, 0f);
        mTweenerLeave = Tween.Value(0f, 1f, easeSec, ratio => sceneFrom.onLocalSceneLeave(sceneTo, ratio));
        mTweenerLeave.Ease = easeType;
        mTweenerLeave.OnComplete(() => change_local_scene(sceneFrom, sceneTo, easeType, easeSec, onCompleted));
        UIButtonEvent.AlwaysInputEnable = false;
    }

    /// <summary>The same without the leaving.</summary>
    public static void change_local_scene(LocalSceneBase? sceneFrom, LocalSceneBase sceneTo, Ease easeType, float easeSec, Action? onCompleted)
    {
        var tasks = new SingleTask();
        // The old node stays active until this step calls back, since the next step switches it
        // off.
        if (sceneFrom != null) tasks.Add(sceneFrom.onLocalSceneTerminate);
        tasks.Add(ended =>
        {
            if (sceneFrom != null)
            {
                sceneFrom.Node.SetActive(false);
                sceneFrom.onLocalSceneEndLeave(sceneTo);
            }
            sceneTo.Node.SetActive(true);
            // This step ends only with the entering tween. If sceneTo never calls back, the list
            // stops here and buttons that were switched off stay off.
            sceneTo.onLocalSceneInitialize(() => Enter(sceneFrom, sceneTo, easeType, easeSec, ended));
        });
        tasks.Play(onCompleted);
    }

    static void Enter(LocalSceneBase? sceneFrom, LocalSceneBase sceneTo, Ease easeType, float easeSec, Action ended)
    {
        sceneTo.onLocalSceneBeginEnter(sceneFrom);
        sceneTo.onLocalSceneEnter(sceneFrom, 0f);
        mTweenerEnter?.Kill();
        mTweenerEnter = Tween.Value(0f, 1f, easeSec, ratio => sceneTo.onLocalSceneEnter(sceneFrom, ratio));
        mTweenerEnter.Ease = easeType;
        mTweenerEnter.OnComplete(() =>
        {
            // Runs the last step of the list at once, so onCompleted comes before
            // onLocalSceneEndEnter and before the input flag is set again.
            ended();
            sceneTo.onLocalSceneEndEnter(sceneFrom);
            UIButtonEvent.AlwaysInputEnable = true;
        });
    }
}
