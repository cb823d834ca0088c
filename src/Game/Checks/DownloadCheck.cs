namespace Velda;

/// <summary>The download screen of a new player, with slides, as it looks on the way.</summary>
public class DownloadCheck : CheckScene
{
    /// <summary>Files that have come, and all.</summary>
    [SceneField] int m_now = 42;
    [SceneField] int m_max = 100;
    [SceneField] DL_TYPE m_look = DL_TYPE.FIRST;

    protected override void Show(Action onCompleted) =>
        DataDownLoadUIRoot.CallScene(m_look, m_now, m_max, bShow: true, bUsebg: true, null, onCompleted);

    /// <summary>That screen outlasts changes of scenes.</summary>
    protected override void DoOnDestroy() => DataDownLoadUIRoot.DestroyScene();
}
