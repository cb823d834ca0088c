namespace Velda;

// After the log-in: what is missing is downloaded, and the design tables come into memory.
public partial class TitleUIRoot
{
    /// <summary>One run of the loading.</summary>
    sealed class LoadingRun
    {
        public List<FilePathInfo> mwDlList = [];
        public List<string> assetList = [];
        public int firstDlCount;

        public int LaterCount => mwDlList.Count + assetList.Count;
        public int allDlCount => firstDlCount + LaterCount;
    }

    static bool IsBeyondCharacterChoice => MngTutorialData.TutorialId > TUTORIAL_ID.CHARA_SELECET;

    void LoadAssetBundle()
    {
        var run = new LoadingRun();
        var tasks = new SyncTaskList(ExitScene);
        tasks.AddTask(ended => Plan(run, ended));
        if (MngTutorialData.TutorialId == TUTORIAL_ID.PROLOGUE) AddFirstRun(tasks, run);
        else AddUsualRun(tasks, run);
        tasks.Start();
    }

    static void Plan(LoadingRun run, Action ended)
    {
        var isEnd = MngTutorialData.IsEnd;
        var bundles = isEnd ? null : TutorialLoadAssetbundleMstTable.Instance.Where(static row => row.Enebled == 1)
            .Select(static row => row.AssetbundleName).ToArray();
        DataDownLoadUtil.DataDownLoadCheck(isEnd ? DL_TYPE.NORMAL : DL_TYPE.FIRST, null, false, bundles,
            !isEnd, isShowDlg: true, (files, assets) =>
        {
            (run.mwDlList, run.assetList) = (files, assets);
            ended();
        });
    }

    /// <summary>The player waits at the download screen until everything is there.</summary>
    void AddUsualRun(SyncTaskList tasks, LoadingRun run)
    {
        tasks.AddTask(FadeManager.FadeOut);
        tasks.AddTask(ended =>
        {
            LoadingManager.ActiveSmall();
            FirstLoadData(IsBeyondCharacterChoice ? DL_TYPE.NORMAL : DL_TYPE.SIMPLE, run.LaterCount, count =>
            {
                run.firstDlCount = count;
                // The download screen tells more, and the mark would lie over its texts.
                if (run.allDlCount != 0) LoadingManager.SmallLoadingForceHide();
            }, () =>
            {
                if (run.allDlCount == 0) LoadingManager.DeactiveSmall();
                ended();
            });
        });
        tasks.AddTask(ended => DataDownLoad(isSimple: false, useBg: true, run, ended));
        tasks.AddTask(ended =>
        {
            var isThere = DataDownLoadUIRoot.WaitingForDownload(() =>
            {
                m_DowonLoadEnd.Value = true;
                ended();
            });
            if (!isThere) LocalSoundDataKey.BGM_MAP_ALT2.PlayBgm();
        });
    }

    /// <summary>What everything else needs: the fixed set of files, and then the tables in them.</summary>
    /// <param name="dlCount">Files that will follow.</param>
    /// <param name="onWaitCheck">Told, once the download screen is up, how many files this step fetches.</param>
    /// <param name="onComplete">Told after that, when the tables are there: the next step may use the screen.</param>
    static void FirstLoadData(DL_TYPE type, int dlCount, Action<int> onWaitCheck, Action onComplete)
    {
        var onReady = RoutineUtils.CallOfCountsFromDelegate(2, onComplete);
        DataDownLoadUtil.FirstDownLoad(
            count => DataDownLoadUIRoot.CallScene(
                type, 0, dlCount, bShow: true, bUsebg: MngTutorialData.TutorialId != TUTORIAL_ID.PROLOGUE, null, () =>
                {
                    onWaitCheck(count);
                    onReady();
                }),
            () => MasterDataLoader.LoadAssetbundle(onReady));
    }

    /// <param name="complete">Told when the screen shows it.</param>
    static void DataDownLoad(bool isSimple, bool useBg, LoadingRun run, Action complete)
    {
        DataDownLoadUtil.DownLoad([.. run.mwDlList], [.. run.assetList], null);
        var type = isSimple ? DL_TYPE.SIMPLE : IsBeyondCharacterChoice ? DL_TYPE.NORMAL : DL_TYPE.FIRST;
        DataDownLoadUIRoot.CallScene(type, run.firstDlCount, 0, bShow: true, useBg, null, complete);
    }
}
