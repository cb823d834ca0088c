# Three seals, and one stubborn man.
Begin 2 森 BGM_RACE02 7
Left ヴァレンカ
Right トルステン
ヴァレンカ (resolve): 足あとだ。まだ新しい。 / あいつは、三つめへ向かった。
トルステン (laugh !successful): がはは！ なら歌の封印は引きうけた！ / 行け行け、灯守！
Strike
Leave ヴァレンカ トルステン
FadeOutBackground 森 湖 0.8
Left アルドリス
Right オディリア
アルドリス (resolve): 星の封印は、我々が。 / 彼の名を、この剣に刻む気はありません。
オディリア (smile !nod): お祈りは、すませました。 / 「間にあえ」。以上です。
Strike
Leave アルドリス オディリア
FadeInBackground 神殿 0.8
PlayBGM BGM_ADV03
PlayEffect 火の粉
PlayEffect 影 RIGHT
> 名の祭壇の前に、彼は素手で立っていた。
Left コルヴィン
CharacterPartsChange コルヴィン 1
SetBreathType コルヴィン Damage
コルヴィン (pain): ……来るな。 / 俺を喰えば、こいつらの用はすむ。
ChangeTextColor rose
影: チガウ。……コレジャナイ。 / コイツニハ、ベツノ、ナマエガアル。
ChangeTextColor white
コルヴィン (anger): なぜだ！ / 俺には、名などない！
StopBGM
> あなたは息を吸いこんだ。 / 走ってきたぶん、ぜんぶ。
PlaySE se2035
ChangeTextColor gold
MessageVibration 2 3 0.5 &
%PlayerName%: ――コルヴィン！
ChangeTextColor white
Flash white
StopEffect 影
StopEffect 火の粉
PlayEffect 蛍
PlayBGM BGM_ADV04
CharacterPartsChange コルヴィン 2
SetBreathType コルヴィン Normal
ChangePosition コルヴィン CENTER 0.5
コルヴィン (surprise): ……あ。
> 振り向いた。考えるより先に。 / 名前とは、そういうものだ。
> あなたは手紙を押しつけ、 / それから黒パンを、半分に割った。
Closer
コルヴィン (cry): ……固いな。 / 三日も、持ち歩くからだ。
コルヴィン (shy): 死ぬのは、怖くなかった。 / なのに今は、朝が見たい。 / ……おまえのせいだぞ。
Back
コルヴィン (resolve !nod): 剣を返してくれ。 / 母親に、言うことができた。
PlaySE se3163
CameraVibration 縦 1
> 三つめの封印が解け、 / 北の果てで、門のひらく音がした。
End
