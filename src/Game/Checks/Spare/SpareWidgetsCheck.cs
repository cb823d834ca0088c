/*
 * Fills a feather and a character row as soon as the scene is set up, from master data and the
 * player's own characters, and adds two buttons, for a sale dialog and a support list, which
 * report to the log.
 */
namespace Velda.DebugCheck;

/// <summary>Widgets that no screen of the game has at present.</summary>
public class SpareWidgetsCheck : DeskScene
{
    [SceneField] UIFeather m_feather = null!;
    [SceneField] CharaSelectDialogItem m_charaItem = null!;
    [SceneField] SpiritSellRareDialogUI m_rareDialog = null!;

    protected override bool NeedsPlayer => true;

    protected override void SetUp()
    {
        var course = CourseMstTable.Instance.MaxBy(static row => row.JudgmentFlag == JUDGMENT_FLAG.APPEAR)!;
        m_feather.Setup(new CourseDataWithMst(new CourseData { course_id = course.CourseId }));

        // Taken by place, so the player must have at least one character that this list lets
        // through.
        var chara = MngCharaData.CharaList(SortFlag.Favorite, LeaveCharaFlag.WithIn)[0];
        m_charaItem.SetUI(chara);
        m_charaItem.Node.GetComponentInChildren<Label>()!.Text = CharaMstTable.Require(chara.CharaId).CharaName;
        m_charaItem.OnSelect = static id => Log.Info($"選択: {id}");

        Buttons.Add("レア売却", () => m_rareDialog.Open(static () => Log.Info("売却: はい")));
        Buttons.Add("仮サポート", static () =>
        {
            SpiritSupportDummyData.Initialize();
            Log.Info($"仮サポート: {string.Join(' ', SpiritSupportDummyData.List.Select(static entry => entry.card_uniqid))}");
        });
    }
}
