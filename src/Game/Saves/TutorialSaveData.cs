/*
 * Keeps the marks of shown guides in a cloud record stored under its own file name. Callers ask
 * for a mark before showing a guide and set it afterwards.
 */
namespace Velda;

/// <summary>Which guides were shown.</summary>
public class TutorialSaveData : CloudRecord<CloudTutorialSaveData>
{
    const string FILE_NAME = "TutorialData.data";

    protected override string FileName => FILE_NAME;

    public static TutorialSaveData? Load() => Load<TutorialSaveData>(FILE_NAME);

    public bool IsReadSubTutorial(SUB_TUTORIAL_ID id) => m_CloudData!.m_readSubTutorial.Contains(id);

    public void SetReadSubtutorialId(SUB_TUTORIAL_ID id)
    {
        // The check keeps an id from being listed twice. Only memory changes here, so the caller
        // has to save the record.
        if (!IsReadSubTutorial(id)) m_CloudData!.m_readSubTutorial.Add(id);
    }
}

/// <summary>The guides' marks, which follow the player to another device.</summary>
public class CloudTutorialSaveData
{
    public int m_Version = 1;
    public List<FirstNaviKey> m_ReadFirstNavi = [];
    public List<SUB_TUTORIAL_ID> m_readSubTutorial = [];
    public bool m_IsSubTutorialEnd;
}
