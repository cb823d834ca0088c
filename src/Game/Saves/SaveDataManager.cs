/*
 * Loads the device's save records when the singleton is built; where a load gives null, a fresh
 * record is created and written at once. Other code reaches the records through the properties. A
 * clear puts a new object in the property instead of emptying the old one, so a reference kept
 * from before a clear no longer belongs to the manager. The static deletions are built from these
 * clears. The news marks have no file of their own here: they sit in the option record, and
 * changing them saves that record.
 */
using System.Globalization;

namespace Velda;

/// <summary>The save records of this device. Whoever changes one saves it.</summary>
public class SaveDataManager : SingletonTemplate<SaveDataManager>
{
    public const string DeleteTimeFormat = "yyyy/MM/dd HH:mm:ss";

    public SaveDataManager()
    {
        UserSaveData = UserSaveData.Load() ?? Saved(new UserSaveData(), static data => data.Save());
        OptionSaveData = OptionSaveData.Load() ?? Saved(OptionSaveData.Create(), static data => data.Save());
        OptionSaveData.SetStartCloudHash();
        AssetBundleSaveData = AssetBundleSaveData.Load() ?? Saved(new AssetBundleSaveData(), static data => data.Save());
        AssetBundleSaveData.LoadInit();
        QuestSaveData = QuestSaveData.Load() ?? Saved(new QuestSaveData(), static data => data.Save());
        QuestSaveData.SetStartCloudHash();
        ListMenuSaveData = ListMenuSaveData.Load() ?? Saved(new ListMenuSaveData(), static data => data.Save());
        ListMenuSaveData.Create();
        TutorialSaveData = TutorialSaveData.Load() ?? Saved(new TutorialSaveData(), static data => data.Save());
        TutorialSaveData.SetStartCloudHash();
    }

    public UserSaveData UserSaveData { get; private set; }
    public OptionSaveData OptionSaveData { get; private set; }
    public AssetBundleSaveData AssetBundleSaveData { get; private set; }
    public QuestSaveData QuestSaveData { get; private set; }
    public ListMenuSaveData ListMenuSaveData { get; private set; }
    public TutorialSaveData TutorialSaveData { get; private set; }

    /// <summary>
    /// Returns the object it was given, so creating, writing and assigning fit in one expression.
    /// If the save throws, the assignment never happens and the property keeps its earlier record.
    /// </summary>
    static T Saved<T>(T record, Action<T> save)
    {
        save(record);
        return record;
    }

    public void ClearUserData() => UserSaveData = Saved(new UserSaveData(), static data => data.Save());
    public void ClearOptionData() => OptionSaveData = Saved(OptionSaveData.Create(), static data => data.Save());
    public void ClearAssetBundleDLList() => AssetBundleSaveData = Saved(new AssetBundleSaveData(), static data => data.Save());
    public void ClearQuestData() => QuestSaveData = Saved(new QuestSaveData(), static data => data.Save());
    public void ClearListMenuData() => ListMenuSaveData = Saved(new ListMenuSaveData(), static data => data.Save());
    public void ClearTutorialData() => TutorialSaveData = Saved(new TutorialSaveData(), static data => data.Save());

    /// <summary>Everything but the list of what was downloaded.</summary>
    public static void DeleteGameSaveData()
    {
        Instance.ClearUserData();
        Instance.ClearOptionData();
        Instance.ClearQuestData();
        Instance.ClearListMenuData();
        Instance.ClearTutorialData();
    }

    /// <summary>After the account is gone only the device's own key stays, and what the player has seen of the films.</summary>
    public static void DeleteCharaUserData()
    {
        // Must be read before the deletion, which replaces the user record and its flag. A
        // tutorial id beyond PROLOGUE counts as seen even if the flag is false.
        var hasSeenFilms = MngTutorialData.TutorialId > TUTORIAL_ID.PROLOGUE || Instance.UserSaveData.m_IsPrologueMovieEnd;
        DeleteGameSaveData();
        // Set after the deletion, because a time put in the earlier option record would be lost
        // with it. The invariant culture keeps the separators and calendar the same whatever the
        // device's language; HH writes 7 in the evening as 19.
        Instance.OptionSaveData.m_DataDeleteTime = TimeManager.getNowDateTime().ToString(DeleteTimeFormat, CultureInfo.InvariantCulture);
        Instance.OptionSaveData.Save();
        // Fetched only now, so that it is the new record; the single save below covers the key and
        // both flags.
        var user = Instance.UserSaveData;
        user.m_Udkey = Q3IDManager.Instance.UdKey;
        user.m_IsOpMovieEnd = user.m_IsPrologueMovieEnd = hasSeenFilms;
        user.Save();
    }

    public static void DeleteAssetBundleDLListSaveData() => Instance.ClearAssetBundleDLList();

    public static int GetTargetFrameRate(bool isDefault) => isDefault ? 60 : 30;

    /// <summary>
    /// Looked up on each use, so after the options are cleared it leads to the new record. It
    /// relies on m_CloudData being set.
    /// </summary>
    NewsSaveData News => OptionSaveData.m_CloudData!.m_NewsSaveData;

    public void SaveNewsData(string fileName, string param, bool is_read)
    {
        News.AddParam(fileName, param, is_read);
        OptionSaveData.Save();
    }

    /// <summary>
    /// Also true when there are no marks at all.
    /// </summary>
    public bool IsAllReadNewsData() => News.ReadData.TrueForAll(data => data.IsRead);

    /// <summary>Keeps only the marks of pages that there still are.</summary>
    public List<NewsSaveData.NewsReadData> DeleteNewsDataIds(string fileName, string[] ids)
    {
        // ToList finishes the search before the first removal, so the list isn't changed while it
        // is being walked. With marks a, b and c and the ids a and c, only b is removed; with no
        // ids every mark is.
        foreach (var gone in News.ReadData.Where(data => !ids.Contains(data.Params)).ToList()) News.RemoveParam(fileName, gone.Params);
        OptionSaveData.Save();
        return News.ReadData;
    }

    public string ToNewsQueryParam() => News.ToQuery();

    public void ClearNewsData()
    {
        News.Clear();
        OptionSaveData.Save();
    }
}
