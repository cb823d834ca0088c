using System.Globalization;

namespace Velda;

// What the player learns on arrival: the news, new titles and icons, new places for expeditions.
public partial class HomeUIRoot
{
    /// <summary>The news were shown in this run of the game.</summary>
    static bool m_IsStartTodayNews;

    [SceneField] HomeNoticeDialog m_StartNoticeDialog = null!;
    [SceneField] HomeGetConfirmDialog m_GetConfirmDialog = null!;

    static string Today => UNIXTime.NowDateTime.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Every page once in a run of the game, but for those that were ticked today.</summary>
    void NewsDialogTask(Action onComplete)
    {
        ShowNewsMark();
        ForgetOldNews();
        var pages = new SingleTask();
        for (var i = 0; i < m_NewsData.Length; i++)
        {
            var index = i;
            if (IsNewsDue(index)) pages.Add(ended => ShowNews(index, ended));
        }
        m_IsStartTodayNews = true;
        pages.Play(onComplete);
    }

    void ShowNewsMark()
    {
        if (!Options.m_IsNewNewsFlg)
        {
            Options.m_IsNewNewsFlg = m_NewsNotice || !SaveDataManager.Instance.IsAllReadNewsData();
            Options.Save();
        }
        mNoticeIcon.SetIconActive(Options.m_IsNewNewsFlg);
    }

    /// <summary>The ticks belong to the pages of the last time; with other pages they mean nothing.</summary>
    void ForgetOldNews()
    {
        var names = m_NewsData.Select(static news => news.news_filename).ToArray();
        if (Options.m_NewsTodayDate.Length == names.Length && Options.m_NewsName.SequenceEqual(names)) return;
        Options.m_NewsName = names;
        Options.m_NewsTodayDate = [.. names.Select(static _ => "")];
        Options.m_NewsTodayCancelFlg = new bool[names.Length];
    }

    static bool IsNewsDue(int index) =>
        Options.m_NewsTodayCancelFlg[index] ? Options.m_NewsTodayDate[index] != Today : !m_IsStartTodayNews;

    void ShowNews(int index, Action ended)
    {
        // The news can wait while something is wrong.
        if (ErrorDialogManager.Instance.IsOpened())
        {
            ended();
            return;
        }
        m_StartNoticeDialog.URL = m_NewsData[index].ToNewsUrl();
        m_StartNoticeDialog.SetCheckBoc(Options.m_NewsTodayCancelFlg[index]);
        m_StartNoticeDialog.mClosedOnce = () =>
        {
            (Options.m_NewsTodayCancelFlg[index], Options.m_NewsTodayDate[index]) = (m_StartNoticeDialog.GetCheckBox, Today);
            Options.Save();
            ended();
        };
        m_StartNoticeDialog.Open();
    }

    void GetTitleAndIconDialogTask(Action onComplete)
    {
        var notices = new SingleTask();
        foreach (var id in m_GetTitleIds.OrderBy(static id => PlayerTitleMstTable.FindRow(id)?.SortId)) Add(REWARD_TYPE.TITLE, id, 0);
        foreach (var id in m_GetIconIds.OrderBy(static id => PlayerIconMstTable.FindRow(id)?.SortId)) Add(REWARD_TYPE.ICON, id, 0);
        if (MngUserData.GetExpeditionBonusNum() is var bonus and > 0) Add(REWARD_TYPE.MONEY, 0, bonus);
        m_GetTitleIds = m_GetIconIds = [];
        notices.Play(onComplete);

        void Add(REWARD_TYPE type, uint id, uint amount) => notices.Add(ended => m_GetConfirmDialog.Open(type, id, amount, ended));
    }

    /// <summary>One word, however many there are.</summary>
    static void NewMissionDialogTask(Action onComplete)
    {
        var isNew = m_PlayerMissionAddNewNotice;
        m_PlayerMissionAddNewNotice = false;
        if (isNew) PlayerMissionDialog.AddNewPlayerMissionDialog(onComplete);
        else onComplete();
    }

    /// <summary>One word as well: with the workshop several open at once.</summary>
    void ExpeditionDialogTask(Action onComplete)
    {
        var places = m_NewExpeditionFieldList.Select(ExpeditionMstTable.FindRow).NotNull().ToArray();
        if (places.Length == 0)
        {
            onComplete();
            return;
        }
        var courses = places.Select(static row => CourseMstTable.FindRow(row.CourseId)?.CourseName).NotNull().Distinct();
        var text = SystemTextKey.Home_NewExpedition.ToText(
            string.Join("」\n「", courses), string.Join("\n――", places.Select(static row => row.ExpeditionName)));
        Dialog.Tell(SystemTextKey.Home_NewExpeditionTitle.ToText(), text, onComplete);
    }
}
