/*
 * Stops the rush at fixed points to show messages, and lets it go on after each. SpawnWave starts
 * FirstTutorial, AnnounceWave and OnAppearBoss go through RushGaugeTutorial and BossTutorial, and
 * CrimsonEnd waits for EndTutorial. The middle two take the caller's next step as a callback,
 * which runs at once outside the lesson and after the last message within it. Say stops time and
 * EndLesson starts it again, so the two belong together.
 */
using System.Collections;
using Velda.Race;
using static Velda.NaviTextKey;

namespace CrimsonRush;

// The first rush stops four times to teach.
partial class CrimsonRushRoot
{
    const int LessonGroup = 120;
    const float FirstWaveSettles = 0.3f, PointsArrive = 0.9f;

    [SceneField] UIButtonEvent mRushEnergyBtn = null!;

    bool mIsSubTutorial;

    IEnumerator FirstTutorial(CrimsonRushAppearSettings group)
    {
        // SpawnWave gives the last crimson a delay of mMaxDelayTime, so with 1.5 the stop comes
        // after 1.8 seconds, when the whole wave has set out.
        yield return RaceWait.Seconds(group.mMaxDelayTime + FirstWaveSettles);
        HoldForLesson(true);
        if (SubTutorialTextureMstTable.Instance.Find(static row => row.SubTutorialId == SUB_TUTORIAL_ID.RACE_3) is { } picture)
            yield return RaceWait.For(ended => NavigationUI.SetDispTexture(picture.NaviTextureKey, ended));
        yield return Say(CrimsonRush0001, CrimsonRush0002, CrimsonRush0003, CrimsonRush0004, CrimsonRush0005);
        yield return EndLesson();
        NavigationUI.BeginCursor(NaviCursorUI.Anime.TUTORIAL_CRIMSONRUSH__ATTACK, isLoop: true, null);
    }

    void RushGaugeTutorial(Action onCompleted)
    {
        if (mIsSubTutorial && mWaveCount == 1) StartRoutine(Teach());
        else onCompleted();

        IEnumerator Teach()
        {
            // Say sets this too, but only after the wait. Until then it keeps OnEmptyCrimson from
            // spawning the second wave and UpdateSlash from reading the finger.
            mIsPause = true;
            NavigationUI.EndCursor();
            yield return RaceWait.Seconds(PointsArrive);
            yield return Say(CrimsonRush0006);
            NavigationUI.BeginFocusWithoutFade(mRushEnergyBtn, null);
            mRushEnergyBtn.SetEnableCollider(false);
            // Say has already begun the message and stopped time, so these only carry on.
            yield return SayMore(CrimsonRush0007, CrimsonRush0008, CrimsonRush0009, CrimsonRush0010);
            NavigationUI.EndFocusWithoutFade();
            yield return EndLesson();
            onCompleted();
        }
    }

    void BossTutorial(float enterTime, Action onCompleted)
    {
        if (mIsSubTutorial) StartRoutine(Teach());
        else onCompleted();

        IEnumerator Teach()
        {
            mIsPause = true;
            yield return RaceWait.Seconds(enterTime);
            yield return Say(CrimsonRush0011);
            yield return EndLesson();
            onCompleted();
        }
    }

    IEnumerator EndTutorial()
    {
        yield return Say(CrimsonRush0012, CrimsonRush0013);
        yield return EndLesson();
    }

    IEnumerator Say(NaviTextKey first, params NaviTextKey[] more)
    {
        HoldForLesson(true);
        yield return RaceWait.For(ended => NavigationUI.BeginMessage(first, ended));
        yield return SayMore(more);
    }

    static IEnumerator SayMore(params NaviTextKey[] keys)
    {
        foreach (var key in keys) yield return RaceWait.For(ended => NavigationUI.PlayMessage(key, ended));
    }

    IEnumerator EndLesson()
    {
        // Time stands still until the navigation has reported its end.
        yield return RaceWait.For(NavigationUI.End);
        HoldForLesson(false);
    }

    void HoldForLesson(bool isHeld)
    {
        mIsPause = isHeld;
        if (isHeld) RaceTimeManager.Instance.EventPause();
        else RaceTimeManager.Instance.EventResume();
    }
}
