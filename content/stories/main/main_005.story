# The town is lit again.
Begin 2 灯なき街 BGM_ADV02 5
MoveBackground 380 0 -200 0 4 &
> どの窓にも、人影があった。 / 誰ひとり、動かなかった。
Right グウェナ
グウェナ (resolve): 止まりなさい。王都警備隊です。 / ……灯守どの？ 失礼しました。
グウェナ (sad): この街の人は、家族の名を喰われました。 / 誰を待っているのか忘れたまま、 / ああして待ちつづけています。
グウェナ (base): 毎日、食事を配って回っています。 / 三百十二軒。遅刻はありません。
SlideInCharacter ペルネル LEFT_OUT_OF_SCREEN LEFT
PlayBGM BGM_ADV01
ペルネル (smile): 三百十三軒だよ、隊長さん。 / 屋根裏のおばあちゃん、忘れてる。
CharacterVibration グウェナ 0 2 0.3 &
グウェナ (anger): ペルネル！ / 毎晩、干し魚がひとつ減るのは、 / あなたの仕業でしたか！
ペルネル (laugh): 届けてるだけだってば。 / それより、灯台は時計塔の上でしょ。 / 鍵が七つ。あたしなら三十秒。
グウェナ (shy !confusion): ……私はこれから三十秒、 / 靴ひもを結びます。
Leave ペルネル グウェナ
PlaySE se0118
Cut 灯なき街
PlayBGM BGM_BOSS01
PlaySE se3020
CameraVibration 縦 0.6
PlayEffect 影 CENTER
> 石畳が盛りあがり、巨像になった。
StopEffect 影
Left コルヴィン
Right グウェナ
SetMainCharacter グウェナ
グウェナ (resolve): 足は私たちが止めます。 / 灯守どのは、塔へ！
コルヴィン (resolve !nod): 振り返るな。走れ。
Strike
Leave コルヴィン グウェナ
StopBGM
> 二百段を駆けあがり、 / あなたは灯台に火を移した。
PlaySE se2042
FadeIn gold 0.8
ShowBackground 街の全景
PlayEffect 蛍
PlayBGM BGM_ADV04
FadeOut gold 1.5
MoveBackground -300 0 300 0 4 &
> 窓が、ひとつずつ明るくなった。 / 扉が、ひとつずつ開いた。
Centre 老婆
老婆 (base): 名前は、まだ出てこないけどねえ。 / 孫だよ。あたしは、孫を待ってたんだ。
Leave 老婆
Right グウェナ
グウェナ (cry): ……三百十三軒、異常なし。 / 雨です。これは、雨ですから。
Leave グウェナ
Left コルヴィン
Right 老婆
老婆 (smile): おや、そこのお兄さん。 / あたしゃ昔、宮殿で洗濯をしててね。
老婆 (base): あんた、女王さまと同じ目をしてるよ。
コルヴィン (sad): ……よく言われる。 / 近ごろは、な。
End
