/*
 * Fills a row of buttons when the scene is shown, most of which open the detail of one fixed
 * reward. The others open the present box with a given number of made-up presents, which
 * OpenPresents builds at the tap and hands over before the box opens.
 */
namespace Velda;

/// <summary>
/// A screen for developers, which opens the detail of every kind of reward, and the present box with any number of presents.
/// </summary>
public class DetailsCheck : CheckScene
{
    const string LongMessage = "長いあいだ館を守ってくださったあなたへ、感謝をこめて。月の満ちる夜に、もういちど薔薇の庭でお会いしましょう。";

    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] HomePresentBoxDialog m_presents = null!;

    protected override void Show(Action onCompleted)
    {
        AddDetail("精霊", REWARD_TYPE.CARD, 10202011);
        AddDetail("覚醒した精霊", REWARD_TYPE.CARD, 10101012);
        AddDetail("合成用の精霊", REWARD_TYPE.CARD, 19901011);
        AddDetail("武器", REWARD_TYPE.EQUIP, 100003);
        AddDetail("セット装備", REWARD_TYPE.EQUIP, 400011);
        AddDetail("設計図", REWARD_TYPE.RECIPE, 100003);
        AddDetail("アイテム", REWARD_TYPE.ITEM, 4201001);
        AddDetail("素材", REWARD_TYPE.MATERIAL, 201004);
        AddDetail("贈り物", REWARD_TYPE.GIFT, 302003);
        AddDetail("称号", REWARD_TYPE.TITLE, 3);
        AddDetail("肖像", REWARD_TYPE.ICON, 2);
        AddDetail("スレイヤー", REWARD_TYPE.CHARACTER, 10000003);
        // Tries the empty box, a single present, and longer lists. Each pass has a count of its
        // own, so each button keeps its number.
        foreach (var count in (int[])[0, 1, 25, 1000]) m_buttons.Add($"プレゼント {count}", () => OpenPresents(count));
        onCompleted();
    }

    void AddDetail(string caption, REWARD_TYPE type, uint id) => m_buttons.Add(caption, () => DetailDialog.OpenSmartly(type, id, 3));

    void OpenPresents(int count)
    {
        (REWARD_TYPE Type, uint Id, uint Amount)[] things =
        [
            (REWARD_TYPE.MONEY, 0, 999_999_999), (REWARD_TYPE.CARD, 10202011, 1),
            (REWARD_TYPE.EQUIP, 400011, 1), (REWARD_TYPE.ITEM, 4404001, 10),
            (REWARD_TYPE.RECIPE, 100003, 1), (REWARD_TYPE.TITLE, 3, 1),
        ];
        // The kind repeats after six presents, the message after two and the limit after three, so
        // the whole pattern repeats after six. Present 3, for example, is an item with the long
        // message and a limit of 0. The index serves as id, which keeps the ids distinct.
        m_presents.SetPresentBoxList([.. Enumerable.Range(0, count).Select(i => new PresentBox
        {
            present_incid = (ulong)i, reward_type = (byte)things[i % things.Length].Type, detail_id = things[i % things.Length].Id,
            amount = things[i % things.Length].Amount, message = i % 2 == 0
                ? "イザウラより。"
                : LongMessage, limit_time = i % 3 == 0 ? 0 : 1_900_000_000u,
        })]);
        m_presents.Open();
    }
}
