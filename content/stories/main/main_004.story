# The forest remembers what the shadows spat out.
Begin 2 森 BGM_ADV03 4
PlaySE se4045
ChangeTextColor moon
> ……エマ。……ヨハン。……リーゼ。 / ……トビアス。……アンナ。
ChangeTextColor white
Left タムシン
タムシン (sad !confusion): 静かなのも苦手だけど、 / こういうにぎやかさも、やだなあ。
Right フィンレイ
フィンレイ (smile): 耳を貸すなよ。俺の知りあいは、 / 三日聞きいって、きのこになった。
タムシン (surprise !surprise): ええっ！？
？？？: なっていないよ。 / 風邪をひいただけだ。
フィンレイ (shy): ……長老。いいところだったのに。
Leave タムシン フィンレイ
PlayBGM BGM_ADV04
PlayEffect 蛍
FadeInCharacter シルヴァン CENTER 1.2
シルヴァン (smile): いらっしゃい、新しい灯守。 / 森が、君のうわさでもちきりだよ。
シルヴァン (base): この声はね、影に喰われた名前たち。 / 帰る先がわからなくて、 / 枝にとまっているんだ。
ChangePosition シルヴァン RIGHT
Left イザウラ
イザウラ (surprise): 喰われた名が、残っているのですか。
シルヴァン (base !nod): 影は、飲みこまないんだ。 / 口に入れて、確かめて、吐きだす。
シルヴァン (sad): 「これじゃない」と言ってね。 / あれは、たったひとつの名を / 探しているんだよ。
StopBGM
ChangeTextColor moon
> ……セヴラン。……オルタンス。
ChangeTextColor white
PlaySE se2035
イザウラ (surprise !surprise): ――あ。
PlayBGM BGM_ADV02
イザウラ (cry): お父さま。お母さま。 / ……そう、そうでした。 / そういう、お名前でした。
> あなたは灯を低くして、 / 彼女の顔が見えないようにした。
シルヴァン (smile): 月が沈めば、みんな帰れる。 / それまでは、私が預かろう。
イザウラ (smile !nod): ……はい。 / どうか、風邪をひかせませんように。
Leave イザウラ
Left コルヴィン
コルヴィン (base): 俺の名も、ここにあるのか。
シルヴァン (base !shake): ないんだ。 / 今、すべての葉に聞いたけれど。
シルヴァン (resolve): 君の名は、喰われていない。 / 誰かが、隠したんだよ。
ZoomBackground 1.15 1.5 &
コルヴィン (sad): …………。
End
