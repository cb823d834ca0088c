/*
 * Opens the account list with 2 or 30 made-up players, or the deletion dialog with the first of
 * them. AccountAt builds each player from an index and the icon table, and whatever the list
 * reports back is written to a label.
 */
namespace Velda;

/// <summary>
/// A screen for developers, to see the dialogs that show players' accounts, with names as long and lists as full as they get.
/// </summary>
public class AccountsCheck : CheckScene
{
    const string LongestComment = "毎日少しずつ進めています。気軽にフレンド申請してくださいね。よろしくお願いします！！";

    [SceneField] UIButtonEvent m_two = null!;
    [SceneField] UIButtonEvent m_many = null!;
    [SceneField] UIButtonEvent m_delete = null!;
    [SceneField] Label m_chosen = null!;
    [SceneField] Q3IDLinkageListUI m_list = null!;
    [SceneField] DeleteUserDialog m_deleteDialog = null!;

    protected override void DoAwake()
    {
        m_two.OnClick(() => Choose(2));
        m_many.OnClick(() => Choose(30));
        m_delete.OnClick(() => m_deleteDialog.Open(AccountAt(0), static () => { }));
    }

    void Choose(int count) =>
        m_list.Open([.. Enumerable.Range(0, count).Select(AccountAt)], (result, data) => m_chosen.Text = $"{result} {data?.name}");

    static GDKeySelectUserData AccountAt(int index)
    {
        var icons = PlayerIconMstTable.Instance.Select(static icon => icon.IconId).ToList();
        // Every third player, from index 0 on, has the wide name and the longest comment, so even
        // the list of two shows both kinds.
        var (name, comment) = index % 3 == 0 ? ("ＷＷＷＷＷＷＷＷＷＷ", LongestComment) : ($"ミラ{index + 1}", "よろしく！");
        return new("", "", name, icons[index % icons.Count], index == 0 ? 999u : (uint)index,
            1_750_000_000u - (uint)index * 100_000u, comment);
    }
}
