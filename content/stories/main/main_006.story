# The turn: for whom the night lasts.
Begin 2 廃都の全景 BGM_ADV03 6
PlayEffect 火の粉
PlaySE se4035
MoveBackground -380 0 200 0 4 &
> 二十四年、燃えつづける都。 / その火は、少しも熱くなかった。
Left ジョスラン
ジョスラン (base): 何も燃やしていない火だ。 / 仮説だが、これは灯守の火だね。 / 持ち主の手から、あふれたんだ。
Right ミルテ
ミルテ (sad): ……泣いています。この火。 / 水鏡に、映してみます。
Leave ジョスラン ミルテ
StopSE se4035
PlaySE se4014
PlayBGM BGM_ADV02
HideWindow
FadeInOnePicture 病の床 1.5
ShowWindow
> 水に映ったのは、宮殿の小さな寝室。 / 熱にうかされた子どもと、 / その手をにぎる女王。
ChangeTextColor gold
アウレリア: お医者さまは、朝までだと言うの。 / 夜明けに死が来て、 / この子の名を呼ぶのだと。
アウレリア: それなら、名を隠しましょう。 / 誰の手も届かない、あの月に。
アウレリア: そして、朝が来なければいい。 / ――ええ。永久に、来なければ。
ChangeTextColor white
PlaySE se3050
FadeIn red 0.6
HideOnePicture
ShowBackground 廃都
CameraVibration 衝撃 0.8 &
FadeOut red 1.2
> 月が染まり、火があふれた。 / 名を取りそこねた死の手は、 / 砕けて、無数の影になった。
> 焼け跡に、子どもがひとり残った。 / 鴉のように、黒い髪の。
StopBGM
FadeInCharacter コルヴィン CENTER 1
Wait 0.8
コルヴィン (base): …………。
ChangePosition コルヴィン LEFT 0.6
Right イザウラ
イザウラ (sad): コルヴィン……。
PlayBGM BGM_ADV02
コルヴィン (base): 影が探していたのは、俺の名か。
コルヴィン (sad): あの街の三百十三軒も。 / おまえの親も。 / 俺のかわりに、喰われたのか。
イザウラ (resolve !shake): ちがいます。 / あなたは、五つだったのですよ。
CharacterVibration コルヴィン 2 0 0.3 &
MessageVibration 2 2 0.3
コルヴィン (anger): 今は二十九だ！ / そのぶん、皆の朝を食ってきた！
StopVoice cv1001_300120
コルヴィン (sad !failing): ……すまん。 / 少し、見まわりをしてくる。
PlaySE se2001
SlideOutCharacter コルヴィン LEFT_OUT_OF_SCREEN 1
Leave イザウラ
Centre ジョスラン
ジョスラン (sad): 月が沈めば、名は彼に戻る。 / そして、その朝が来る。
ジョスラン (pain): ……解けなければよかったと / 思った問いは、はじめてだよ。
End
