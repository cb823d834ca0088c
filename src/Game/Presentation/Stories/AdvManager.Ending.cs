namespace Velda;

// How a script ends: by its last line, or by a skip.
public partial class AdvManager
{
    /// <summary>Before the first line, during a skip and after the last line there is nothing to skip.</summary>
    bool m_isBetweenScripts = true;
    bool m_isEnding;
    int m_interludes;

    /// <summary>A film, a card or a picture has the screen: no skip until the result is called.</summary>
    public static Action BeginInterlude()
    {
        var story = mInstance!;
        story.m_interludes++;
        return () => story.m_interludes--;
    }

    /// <summary>Brings the frame back, from behind the log too; with the frame in sight, skips the story.</summary>
    void OnBackKey()
    {
        if (mUIManager.MainUI.ActiveSelf) Skip();
        else mUIController.ShowFrame();
    }

    void Skip()
    {
        if (m_isBetweenScripts || m_interludes > 0) return;
        mUIController.ShowFrame();
        if (CurrentScriptIndex + 1 < ScriptNameList.Count) SkipToNextScript();
        else EndStory();
    }

    void SkipToNextScript()
    {
        var jump = mScriptController.GetJumpIndex(CurrentScriptIndex);
        Halt();
        new SingleTask
        {
            static ended => FadeManager.FadeOut(ended),
            ended => PassOver(jump, ended),
            () =>
            {
                mScriptController.JumpScript(jump);
                mScriptController.StarScript();
            },
            static ended => FadeManager.FadeIn(ended),
        }.Play(() => m_isBetweenScripts = m_isEnding);
    }

    void EndStory()
    {
        if (m_isEnding) return;
        m_isEnding = true;
        Halt();
        new SingleTask
        {
            ended => new MultiTask { static faded => FadeManager.FadeOut(faded), FadeMusic }.Play(ended),
            ended => PassOver(int.MaxValue, ended),
            static () => MwSoundManager.RemoveAllCueSheet(ignore_bgm: true),
            MwSoundManager.ResetDefaultBgmFadeTime,
            mCharacterManager.ReleaseModel,
        }.Play(() =>
        {
            m_isEnding = false;
            (Take(ref s_addEndAct) ?? (static () => SceneLoader.LoadScene(SceneName.Home)))();
            FadeManager.FadeIn();
        });
    }

    void Halt()
    {
        m_isBetweenScripts = true;
        mScriptController.StopScript();
        MwSoundManager.StopAllVoice();
    }

    static void FadeMusic(Action ended)
    {
        // The long fade between the pieces of a story would keep the player waiting in the dark.
        MwSoundManager.ResetDefaultBgmFadeTime();
        if (IsInvokeStopBGM || MwSoundManager.Instance == null) ended();
        else MwSoundManager.StopFadeBGM("", ended);
    }

    /// <summary>In the dark: gives up what runs, and shows the dialogs up to a line, which no skip may lose.</summary>
    void PassOver(int line, Action ended)
    {
        mScriptController.CommandController.ExeCommandForceEnd();
        MwSoundManager.StopSe();
        mUIController.SetFadeColor(Color.Black);
        mUIController.ClearStage();
        var count = mScriptController.DialogShowIndexListCount(line);
        var dialogs = new SingleTask();
        // The system's cover lies over dialogs; the story's own keeps the screen black.
        if (count > 0) dialogs.Add(static faded => FadeManager.FadeIn(faded));
        for (var i = 0; i < count; i++) dialogs.Add(mScriptController.ShowNextDialog);
        if (count > 0) dialogs.Add(static faded => FadeManager.FadeOut(faded));
        dialogs.Play(ended);
    }
}
