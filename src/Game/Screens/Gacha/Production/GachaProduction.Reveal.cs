/*
 * Plays the reveal: Produce opens the backdrop, downloads the cards, fills the entries, drops the
 * souls and then opens them one by one. During a phase m_GoNextAction holds what a tap does and
 * m_DirectResultAction what the skip button does, and EndPhase clears both. Once m_SkipsToResult
 * is set, the souls still to come are passed over, except rare cards, which are shown in a short
 * form.
 */
namespace Gacha;

// The temple opens, the souls fall, and one after another shows what it is.
public partial class GachaProduction
{
    /// <summary>
    /// Null counts as skippable, since the pattern refuses only an existing result that is a rare
    /// card.
    /// </summary>
    public static bool CanSkipOpenSoul(GachaProductionResultData? result) => result is not { IsRareCard: true };

    void Produce(Action onComplete)
    {
        var tasks = new SingleTask
        {
            () => MwSoundManager.StopJingle(),
            () => SoundDataKey.JIN_0004.Play(),
            m_Bg.PlayFromStartToDownloading,
            Download,
            SetupResult,
            SetupVCache,
            () => m_DirectResultButton.SetActive(true),
            DropSouls,
        };
        foreach (var soul in m_SoulRoot.List) tasks.Add(ended => OpenSoul(soul, ended));
        Play(tasks, () =>
        {
            m_DirectResultButton.SetActive(false);
            onComplete();
        });
    }

    void Download(Action onComplete) => DataDownLoadUIRoot.DownLoadCards(
        [.. Results.Where(static result => result.IsCard).Select(static card => card.Data.DetailId)], onComplete);

    void SetupResult(Action onComplete)
    {
        m_SoulRoot.Setup(Results);
        // False sorts before true and OrderBy is stable, so item, card, item becomes item, item,
        // card, with each kind still in the order of the reveal.
        Fill(m_ResultRoot.List, Results.OrderBy(static result => result.IsCard), onComplete);
    }

    void SetupVCache(Action onComplete)
    {
        for (var i = 0; i < m_VCacheList.Length; i++) m_VCacheList[i].SetActive(i < Results.Count);
        Fill(m_VCacheList, Results, onComplete);
    }

    /// <summary>
    /// Zip ends with the shorter side, so entries beyond the number of results are not set up.
    /// </summary>
    void Fill(IEnumerable<GachaProductionResult> entries, IEnumerable<GachaProductionResultData> results, Action onComplete) =>
        MultiTask.Play(entries.Zip(results).SelectTask(pair => ended => pair.First.Setup(pair.Second, IsSingle, ended)), onComplete);

    void DropSouls(Action onComplete)
    {
        MwSoundManager.StopJingle(fadeout: true);
        SoundDataKey.JIN_0005.Play();
        // A tap and the skip button do the same here. The action clears both fields first, so it
        // can't run twice.
        m_GoNextAction = m_DirectResultAction = () =>
        {
            m_GoNextAction = m_DirectResultAction = null;
            m_SoulRoot.Skip();
            m_Bg.Skip();
        };
        new MultiTask
        {
            ended => m_SoulRoot.Play(Results.Count, ended),
            ended => m_Bg.PlayFromDownloadingToLoading(Results.Max(static result => result.FakeRarity), ended),
        }.Play(() => EndPhase(onComplete));
    }

    void OpenSoul(GachaProductionSoul soul, Action onComplete)
    {
        // A soul without data is passed over in any case, one with data only while skipping.
        // Calling onComplete keeps the queue going.
        if (soul.Data is not { } result || m_SkipsToResult && CanSkipOpenSoul(result))
        {
            soul.Init();
            onComplete();
            return;
        }

        HideFlips();
        IGachaProductionFlip flip = result.IsCard ? m_CardFlip : m_ItemFlip;
        m_PlayOut = flip.PlayOut;
        // Set before the queue starts, so that a skip also works while the flip is loading.
        m_DirectResultAction = () =>
        {
            soul.SkipAppeal();
            soul.Init();
            m_Bg.PlayEnd();
            flip.Skip();
        };
        Play(new SingleTask
        {
            RoutineUtils.CallWaitForOneFrame,
            ended => flip.Load(result, IsSingle, ended),
            ended => UnlessSkipping(soul.Appeal, ended),
            ended => (m_SkipsToResult ? (Action<Action>)FlipInShort : FlipInFull)(ended),
            ended => UnlessSkipping(Leave, ended),
        }, () => EndPhase(onComplete));

        void FlipInFull(Action ended)
        {
            soul.Move(Vector3.Zero, soul.Init);
            m_Bg.PlayFlip(result.RealRarity, result.FakeRarity, result.IsCard, null);
            // The flip decides whether a tap counts; only when PlayNext returns true are the
            // backdrop and the soul's move cut short too.
            m_GoNextAction = () =>
            {
                if (!flip.PlayNext()) return;
                m_Bg.Skip();
                soul.SkipMove();
            };
            flip.Play(ended);
        }

        void FlipInShort(Action ended)
        {
            soul.Init();
            m_GoNextAction = () => flip.PlayNext();
            // The flip has to be started before it can be skipped; this order also hands it the
            // callback that continues the queue.
            flip.Play(ended);
            flip.Skip();
        }

        // The one result of a single draw stays on the screen.
        void Leave(Action ended)
        {
            if (IsSingle) ended();
            else flip.PlayOut(ended);
        }
    }

    /// <summary>
    /// The flag is read when the step is due, not when the queue is built, so a skip in the middle
    /// of a soul already affects its later steps.
    /// </summary>
    void UnlessSkipping(Action<Action> step, Action ended)
    {
        if (m_SkipsToResult) ended();
        else step(ended);
    }

    void EndPhase(Action next)
    {
        // Cleared before next is called, because next may start the following phase, which sets
        // actions of its own.
        m_GoNextAction = m_DirectResultAction = null;
        next();
    }
}
