/*
 * Adds one button for each case: short, long and unbreakable texts, a box without buttons, several
 * errors at once, and each dialog that the scene lists in m_dialogs. The boxes are created at the
 * tap, and as creation may give null, each is opened only if it exists. The scene's own dialogs
 * already exist and are just opened.
 */
namespace Velda;

/// <summary>
/// A screen for developers, which opens the message boxes and the dialogs of its scene, with the shortest and the longest texts.
/// </summary>
public class DialogCheck : CheckScene
{
    const string Sentence = "月の満ちる夜、薔薇の庭にひとりの少女が目を覚ます。";

    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] StandardDialog[] m_dialogs = [];
    [SceneField] SortDialog m_sort = null!;

    protected override void Show(Action onCompleted)
    {
        m_buttons.Add("短い文", static () => Dialog.CreateCloseDialog("", "はい。", null, isFade: true)?.Open());
        m_buttons.Add("二択", static () => Dialog.CreateYesNoDialog("確認", "よろしいですか？", null, static () => { }, isFade: true)?.Open());
        m_buttons.Add("ボタンなし", ShowProgress);
        m_buttons.Add("長い文", static () => Dialog.CreateCloseDialog("お知らせ", Repeat(Sentence, 8), null, isFade: true)?.Open());
        m_buttons.Add("長すぎる文", static () => Dialog.CreateDialog(
            Repeat("とても長い題名", 5), Repeat(Sentence + "\n", 40), "とても長いボタンの名前", null,
            Repeat("もっと長い名前", 3), static () => { }, isFade: true)?.Open());
        m_buttons.Add("切れない語", static () => Dialog.CreateCloseDialog("Error", Repeat("UnbreakableWord", 12), null, isFade: false)?.Open());
        m_buttons.Add("エラー三件", ShowErrors);
        // Opens nothing itself; it logs an error, to see what the game makes of it.
        m_buttons.Add("故障", static () => Log.Error("A check of the error dialog"));
        m_buttons.Add("並べ替え", () => m_sort.Open(null, static _ => { }, []));
        m_buttons.Add("並べ替え 2", () => m_sort.Open(null, static _ => { }, [SORT_CRITERION.RANK, SORT_CRITERION.CHARACTER]));
        foreach (var dialog in m_dialogs) m_buttons.Add(dialog.Name, dialog.Open);
        // Done once here, because the buttons above only open these dialogs and give them no
        // texts.
        foreach (var error in m_dialogs.OfType<RequestErrorDialog>()) (error.Message, error.ButtonLabel) = (Repeat(Sentence, 6), "もう一度");
        onCompleted();
    }

    /// <summary>Nobody can close it, so it closes by itself.</summary>
    static void ShowProgress()
    {
        if (Dialog.CreateNonButtonDialog("", "しばらくお待ちください。", isFade: true) is not { } dialog) return;
        // Set before Open, so that the opening is not missed; the two seconds count from there.
        dialog.mOpenedOnce = () => RoutineUtils.CallWaitForSeconds(2f, () => dialog.Close());
        dialog.Open();
    }

    static void ShowErrors()
    {
        // All three are opened without waiting for one to close. Their texts hold 2, 4 and 6
        // sentences, which tells them apart.
        for (var i = 1; i <= 3; i++) Dialog.CreateErrorDialog($"エラー {i}", Repeat(Sentence, i * 2), null, isFade: true)?.Open();
    }

    static string Repeat(string text, int times) => string.Concat(Enumerable.Repeat(text, times));
}
