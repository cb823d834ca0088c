namespace Velda.Brindle;

/// <summary>The buttons of the sub menu, which only write to the log.</summary>
public class MenuTestScene : DeskScene
{
    protected override void SetUp()
    {
        foreach (var name in (string[])["戻る", "オプション", "連動", "プロフィール", "フレンド", "秘密の言葉", "コレクション棚", "ヘルプ", "タイトルへ"])
            Buttons.Add(name, () => Log.Info($"{name}ボタン"));
    }
}

/// <summary>One button, which writes a warning.</summary>
public class WgtTestScene : DeskScene
{
    protected override void SetUp() => Buttons.Add("Log", static () => Log.Warning("Wgtテスト用ログ"));
}

/// <summary>The list and the notices of a shop, which only write to the log.</summary>
public class ShopMenuTestScene : DeskScene
{
    [SceneField] CheckList m_scrollUI = null!;
    [SceneField] int m_itemNum = 10;

    protected override void SetUp()
    {
        m_scrollUI.Show(Enumerable.Range(0, m_itemNum), static index => $"{index}", static index => Log.Info($"{index}:ショップメニューテストアイテム"));
        Log.Info("スクロール作成完了");
        foreach (var name in (string[])["戻る", "特定商取引法", "利用規約", "資金決済法"]) Buttons.Add(name, () => Log.Info($"{name}ボタンクリック"));
    }
}
