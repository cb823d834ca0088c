namespace Velda;

// The guides that explain a part of the game when the player comes there first.
public partial class NavigationUI
{
    static List<FirstNaviKey> ReadGuides => SaveDataManager.Instance.TutorialSaveData.m_CloudData!.m_ReadFirstNavi;

    public static bool IsRead(FirstNaviKey key) => ReadGuides.Contains(key);

    public static void SaveReadFirstNavi(FirstNaviKey key)
    {
        ReadGuides.Add(key);
        SaveDataManager.Instance.TutorialSaveData.Save();
    }

    /// <summary>Plays a guide that the player has not seen; makes the overlay when it has to.</summary>
    public static void PlayFirstNavi(FirstNaviKey key, Action? onCompleted)
    {
        if (IsRead(key))
        {
            onCompleted.Call();
            return;
        }
        new SingleTask
        {
            CreateInstance,
            () => m_instance!.BeginFade(),
            ended => m_instance!.PlayGuide(key, ended),
            ended => m_instance!.EndFade(ended),
            () => SaveReadFirstNavi(key),
        }.Play(onCompleted);
    }

    /// <summary>Plays those guides that the player has not seen, one after another on the same dimmed screen.</summary>
    public static void PlayFirstNavi(FirstNaviKey[]? keys, Action? onCompleted)
    {
        if (keys is not { Length: > 0 })
        {
            onCompleted.Call();
            return;
        }
        var isDimmed = false;
        var tasks = new SingleTask { CreateInstance };
        foreach (var key in keys)
        {
            tasks.Add(ended =>
            {
                if (IsRead(key))
                {
                    ended();
                    return;
                }
                if (!isDimmed) m_instance!.BeginFade();
                isDimmed = true;
                m_instance!.PlayGuide(key, () =>
                {
                    SaveReadFirstNavi(key);
                    ended();
                });
            });
        }
        tasks.Add(ended => m_instance!.EndFade(ended));
        tasks.Play(onCompleted);
    }

    /// <summary>On the dimmed screen, which stays so from one row to the next.</summary>
    void PlayGuide(FirstNaviKey key, Action onCompleted)
    {
        var rows = FirstNaviMstTable.Instance!.FindAll(row => row.FirstNaviKey == key.ToString());
        var tasks = new SingleTask();
        foreach (var row in rows) tasks.Add(ended => PlayGuideRow(row, ended));
        tasks.Play(() =>
        {
            m_MessageUI.Stop();
            onCompleted();
        });
    }

    /// <summary>A row has a message, which a tap ends, or pictures, or both, which then stay until the pictures are closed.</summary>
    void PlayGuideRow(FirstNaviMst row, Action onCompleted)
    {
        var message = NaviTextMstTable.Instance!.Find(text => text.NaviTextKey == row.NaviTextKey);
        var pictures = NaviTextureMstTable.Instance!.Find(set => set.NaviTextureKey == row.NaviTextureKey);
        if (message is not null)
            m_MessageUI.Play(message.CharaName, message.Text, PositionOf(message), isSeen: message.CharaSpriteName != "", null);
        if (pictures is not null) SetDispTextureOnly(EnumUtils.Parse<NaviTextureKey>(pictures.NaviTextureKey), onCompleted);
        else if (message is not null) BeginFade(onTap: onCompleted);
        else onCompleted();
    }
}
