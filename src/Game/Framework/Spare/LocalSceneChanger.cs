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
        mTweenerLeave = Play(sceneFrom, easeType, easeSec, ratio => sceneFrom.onLocalSceneLeave(sceneTo, ratio),
            () => change_local_scene(sceneFrom, sceneTo, easeType, easeSec, onCompleted));
        UIButtonEvent.AlwaysInputEnable = false;
    }

    /// <summary>The same without the leaving.</summary>
    public static void change_local_scene(LocalSceneBase? sceneFrom, LocalSceneBase sceneTo, Ease easeType,
        float easeSec, Action? onCompleted)
    {
        var tasks = new SingleTask();
        if (sceneFrom != null) tasks.Add(sceneFrom.onLocalSceneTerminate);
        tasks.Add(ended =>
        {
            if (sceneFrom != null)
            {
                sceneFrom.Node.SetActive(false);
                sceneFrom.onLocalSceneEndLeave(sceneTo);
            }
            sceneTo.Node.SetActive(true);
            sceneTo.onLocalSceneInitialize(() => Enter(sceneFrom, sceneTo, easeType, easeSec, ended));
        });
        tasks.Play(onCompleted);
    }

    static void Enter(LocalSceneBase? sceneFrom, LocalSceneBase sceneTo, Ease easeType, float easeSec, Action ended)
    {
        mTweenerEnter?.Kill();
        sceneTo.onLocalSceneBeginEnter(sceneFrom);
        mTweenerEnter = Play(sceneTo, easeType, easeSec, ratio => sceneTo.onLocalSceneEnter(sceneFrom, ratio), () =>
        {
            ended();
            sceneTo.onLocalSceneEndEnter(sceneFrom);
            UIButtonEvent.AlwaysInputEnable = true;
        });
    }

    /// <summary>A sub-screen that is destroyed on its way takes the change with it, and gives the buttons back.</summary>
    static Tween Play(LocalSceneBase scene, Ease easeType, float easeSec, Action<float> onMoved, Action onCompleted)
    {
        onMoved(0f);
        return Tween.Value(0f, 1f, easeSec, ratio =>
        {
            if (scene != null) onMoved(ratio);
        }).With(easeType).OnComplete(() =>
        {
            if (scene != null) onCompleted();
            else UIButtonEvent.AlwaysInputEnable = true;
        });
    }
}
