# The last stair takes only one.
Begin 2 門 BGM_ADV03 8
PlaySE se2014
ZoomBackground 1.12 2 &
> 玉座の奥に、月へつづく階段があった。 / いまにも、くずれそうだった。
Left ジョスラン
ジョスラン (base): 灯を持つ者と、あとひとり。 / それ以上は、階段がもたないね。
Right テオフィル
テオフィル (sad): 上にいるのは、紅月の王。 / 女王の嘆きが、冠をかぶったものです。
テオフィル (base): 自分の過去と向きあった者でなければ、 / 声を聞いただけで、立てなくなります。
Leave ジョスラン テオフィル
PlayBGM BGM_ADV04
Left カスパル
Right ルシアン
カスパル (anger): 俺たちは、留守番かよ！
ルシアン (surprise !surprise): あっ。火なら、渡せます！ / 契りの火を、ランタンに返すんです！
PlaySE se3000
PlayEffect 花火
ルシアン (shy): ……少し、はみ出しました。
Leave カスパル ルシアン
Left ノエミア
Right レナート
ノエミア (smile): ……わたしの火も。 / うしろに、いるからね。
レナート (joy !successful): 大トリだよ！ / 拍手の用意は、しておくからさ！
Leave ノエミア レナート
Left オズモンド
Right アンブローズ
オズモンド (base): 貸しだ。 / 返しに、戻ってこい。
アンブローズ (smile): 無茶を許可します。 / 今夜だけ、一回ぶん。
Leave オズモンド アンブローズ
Centre ヴェスペル
ヴェスペル (smile !nod): この夜の歌は、結びの一行が空白です。 / どうぞ、明るい言葉を。
Leave ヴェスペル
PlaySE se3080
HideWindow
FadeInOnePicture 灯 1
ShowWindow
> 二十四の火が、ひとつの硝子に入った。 / ランタンは、少しも重くならなかった。
FadeOutOnePicture 灯
Left コルヴィン
Right イザウラ
コルヴィン (base): 誰と上るかは、おまえが決めろ。 / 俺でも、俺でなくても、かまわん。
コルヴィン (resolve): あの人に、届けたい言葉がある。 / 「もういい。ありがとう」。 / ……それだけだ。
イザウラ (smile !nod): お茶をいれて、お待ちしています。 / 朝のお茶を。 / 約束ですよ、わが主。
End
