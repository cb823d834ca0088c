/*
 * Composes 480 by 360 pictures from two tables of text and glyphs. All passes each row of Tutorial
 * and Later to Of, which derives the asset path from a folder and the row's name and supplies a
 * drawing callback. The canvas work sits wholly in that callback, which captures its row. Since
 * the layout is common to all rows, a new picture needs only a new row, while a change in Of
 * alters every picture.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>The pictures that explain a part of the game when it is first met: a heading and two signs.</summary>
static class Lessons
{
    /// <summary>
    /// Name becomes part of the asset path, so two rows with the same name would claim the same
    /// path. Mood goes unchanged to Backdrops.Scene; the rows use 0 to 7. The table holds its glyph
    /// paths for as long as the program runs and the callbacks read them when they draw, so drawing
    /// code must not dispose of them.
    /// </summary>
    static readonly (string Name, string Heading, string Line, int Mood, SKPath First, SKPath Second)[] Tutorial =
    [
        ("tutorialrace0001_1", "夜を駆けよう", "ひとりでに走ります。一着をめざしましょう。", 5, Glyphs.Flag, Glyphs.Wing),
        ("tutorialrace0001_2", "タップで攻撃", "敵の前で続けてタップすると、三連撃。", 1, Glyphs.Finger, Glyphs.CrossedSwords),
        ("tutorialrace0002_1", "つばぜりあい", "刃が合ったら連打！ 五回で押しきれます。", 0, Glyphs.CrossedSwords, Glyphs.Finger),
        ("tutorialrace0003_1", "チャージブレイク", "敵の溜めは、「今だ!」の合図でタップ。", 4, Glyphs.Bolt, Glyphs.Finger),
        ("tutorialrace0004_1", "スキルの石", "敵が落とす石は、同じ色のスキルを早めます。", 3, Glyphs.Gemstone, Glyphs.Hourglass),
        ("tutorialrace0005_1", "クリムゾンラッシュ", "影をなぞって斬り、紅月の雫を集めましょう。", 0, Glyphs.Moon, Glyphs.Sword),
        ("tutorialrace0006_1", "強敵との戦い", "あたえたダメージで、順位が決まります。", 0, Glyphs.Horns, Glyphs.Crown),
        ("tutorialrace0007_1", "スピリットバースト", "体力が減ると、精霊の力が目覚めることも。", 4, Glyphs.Crystal, Glyphs.Rays),
        ("tutorialrace0008_1", "木箱をこわそう", "そばでタップすると、アイテムが出ます。", 3, Glyphs.Chest, Glyphs.Finger),
        ("tutorialrace0009_1", "ゴールをめざして", "いちばんに着くと、報酬がふえます。", 3, Glyphs.Flag, Glyphs.Crown),
        ("tutorialcharadeck0001_1", "チームを組もう", "得意な属性をそろえると、力が増します。", 1, Glyphs.CrossedSwords, Glyphs.People),
        ("tutorialscript0001_1", "物語を読もう", "物語は、いつでも読みかえせます。", 5, Glyphs.Book, Glyphs.Moon),
        ("tutorialchararequest0001_1", "スレイヤーの頼みごと", "頼みごとをかなえると、絆が深まります。", 3, Glyphs.Letter, Glyphs.Exclamation),
        ("tutorialcondition0001_1", "怪我と病", "休ませるか、薬で癒やしてあげましょう。", 2, Glyphs.Bandage, Glyphs.Spiral),
        ("tutorialspirit_1", "精霊を召喚しよう", "召喚した精霊は、スレイヤーの力になります。", 4, Glyphs.Crystal, Glyphs.Moon),
        ("tutorialspirit_2", "精霊を装備しよう", "精霊を装備すると、その技を使えます。", 4, Glyphs.Shield, Glyphs.Crystal),
        ("tutorialepisode0001_1", "エピソード", "絆が深まるほど、新しい話がひらきます。", 5, Glyphs.Book, Glyphs.Heart),
        ("tutorialcharachallenge0001_1", "チャレンジ", "条件を満たすと、報酬がもらえます。", 0, Glyphs.Flag, Glyphs.FivePoint),
        ("tutorialcharachallenge0002_1", "チャレンジがひらきました", "スレイヤーの部屋で、試練を確かめましょう。", 3, Glyphs.Door, Glyphs.FivePoint),
        ("tutorialskinship0001_1", "ふれあい", "触れると、うれしい顔を見せてくれます。", 5, Glyphs.Heart, Glyphs.Finger),
        ("tutorialskinship0002_1", "フィーバー", "うれしい場所で、ハートを満たしましょう。", 5, Glyphs.Heart, Glyphs.UpArrow),
        ("tutorialpresent0001_1", "贈り物", "好みに合う品ほど、よろこばれます。", 0, Glyphs.Gift, Glyphs.Heart),
        ("tutorialslayerroom0001_1", "スレイヤールーム", "声、贈り物、思い出は、この部屋に。", 6, Glyphs.Door, Glyphs.Person),
        ("tutorialspiritup0001_1", "精霊を合成しよう", "ほかの精霊の力を分けて、育てます。", 1, Glyphs.Merge, Glyphs.Crystal),
        ("tutorialspiritup0002_1", "限界をこえて", "同じ精霊を重ねると、限界をこえます。", 0, Glyphs.BrokenChain, Glyphs.FivePoint),
        ("tutorialspiritup0003_1", "精霊の覚醒", "宝珠を集めると、真の姿があらわれます。", 3, Glyphs.Rays, Glyphs.Crystal),
        ("tutorialsupportspirit0001_1", "サポート精霊", "控えの精霊も、力を貸してくれます。", 2, Glyphs.Shield, Glyphs.People),
        ("tutorialsupportspirit0002_1", "サポートの順番", "上に置いた精霊から、順に助けます。", 2, Glyphs.UpArrow, Glyphs.Crystal),
        ("tutorialexpedition0001_1", "遠征", "走らない夜は、素材を探しに行きます。", 6, Glyphs.Compass, Glyphs.Chest),
        ("tutorialorder0001_1", "お願いごと", "このレースでかなえると、お礼がもらえます。", 7, Glyphs.Letter, Glyphs.Heart),
    ];

    /// <summary>
    /// Has the same shape as Tutorial, but All sends these rows to the Main folder, so moving a row
    /// between the tables changes its asset path.
    /// </summary>
    static readonly (string Name, string Heading, string Line, int Mood, SKPath First, SKPath Second)[] Later =
    [
        ("judgment0001_1", "審判の刻", "時間内に、ひとりで審判者を倒します。", 4, Glyphs.Scale, Glyphs.Wing),
        ("workshop0001_1", "工房へようこそ", "素材から、武器と防具が生まれます。", 7, Glyphs.Anvil, Glyphs.Flame),
        ("workshop0002_1", "装備を強化しよう", "使わない装備を、強化の糧にします。", 0, Glyphs.UpArrow, Glyphs.Shield),
        ("workshop0003_1", "装備を作ろう", "必要な素材は、レースと遠征で集まります。", 7, Glyphs.Sword, Glyphs.Anvil),
        ("workshop0004_1", "装備を替えよう", "揃えて着けると、特別な力が宿ります。", 2, Glyphs.Merge, Glyphs.Shield),
        ("workshop0005_1", "遠征がひらきました", "ホームの「遠征」で、素材を探せます。", 6, Glyphs.Compass, Glyphs.Chest),
        ("equipset_1", "揃いの装備", "揃いの三つで、隠れた力が目覚めます。", 1, Glyphs.Crown, Glyphs.Shield),
        ("racebuffitem_1", "招待券", "出撃の前に使うと、一度だけ力が増します。", 2, Glyphs.Ticket, Glyphs.Leaf),
        ("proof0001_1", "証", "証を持つ者だけが入れる道があります。", 3, Glyphs.FivePoint, Glyphs.Check),
    ];

    /// <summary>
    /// Each read builds a new list with new Pictures, the Tutorial rows first.
    /// </summary>
    public static IEnumerable<Picture> All =>
        [.. Tutorial.Select(lesson => Of("Tutorial", lesson)), .. Later.Select(lesson => Of("Main", lesson))];

    /// <summary>
    /// The name occurs twice in the path, as directory and as file: "workshop0001_1" in "Main"
    /// gives Navigation/Textures/Main/Individually/navi_workshop0001_1/navi_workshop0001_1.
    /// </summary>
    static Picture Of(string folder, (string Name, string Heading, string Line, int Mood, SKPath First, SKPath Second) lesson) =>
        new($"Navigation/Textures/{folder}/Individually/navi_{lesson.Name}/navi_{lesson.Name}", 480, 360, (canvas, box) =>
        {
            Backdrops.Scene(canvas, box, lesson.Mood, .5f);
            // With the box at the origin, the second sign spans x 258 to 380 and the first 104 to
            // 264. They overlap by 6 units, so the larger first sign has to be drawn later to lie
            // in front.
            Emblems.Cast(lesson.Second, Material.Vellum)(canvas, SKRect.Create(box.MidX + 18, box.MidY - 74, 122, 122));
            Emblems.Cast(lesson.First, Material.Amber)(canvas, SKRect.Create(box.MidX - 136, box.MidY - 84, 160, 160));
            // The signs fill y 96 to 256, which keeps them clear of this ribbon (22 to 74) and the
            // lower one (288 to 332).
            Bars.Ribbon(Palette.Wine, .95f)(canvas, new(box.Left, box.Top + 22, box.Right, box.Top + 74));
            canvas.GoldLabel(lesson.Heading, box.MidX, box.Top + 58, 29, spacing: 2);
            Bars.Ribbon(Palette.DeepNight, .8f)(canvas, new(box.Left, box.Bottom - 72, box.Right, box.Bottom - 28));
            // The size is fixed, so the text must be short enough for the width: at about one em
            // per full-width character, 24 characters take some 468 of the 480 units.
            canvas.Label(lesson.Line, box.MidX, box.Bottom - 43, 19.5f, weight: Weight.Medium);
            // Comes last so that the frame lies over the ribbon ends, which run to both sides of
            // the box.
            Plates.PictureFrame(canvas, box);
        });
}
