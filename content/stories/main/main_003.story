# A lost light, and a lord who kneels.
Begin 2 古城 BGM_ADV03
> 玉座への階段で、 / 小さな灯りが行ったり来たりしていた。
Left コルヴィン
コルヴィン (resolve): 灯籠の亡霊だ。 / 合図をしたら、斬る。
PlaySE se2021
SlideInCharacter タムシン RIGHT_OUT_OF_SCREEN RIGHT 0.25
PlayBGM BGM_ADV01
？？？=タムシン (joy !successful): 人だ、人だー！ / ねえねえ、海ってどっち？
コルヴィン (surprise): ……ここは、山の上の城だ。
タムシン (shy !confusion): あれえ？ 近道のはずだったのに。 / あたし、タムシン。 / 迷った人を案内する旅の途中！
コルヴィン (base !shake): おまえが案内されろ。
タムシン (smile): でも、奥で迷ってる人を見つけたよ。 / 骨ばっかりで、冠をかぶってて。
StopBGM
PlaySE se3163
CameraVibration 縦 0.8
タムシン (surprise): そうそう、こんな足音の……。
Leave タムシン
PlayBGM BGM_BOSS01
Right 骸の城主
ChangeTextColor rose
骸の城主 (base): 何人たりとも、通さぬ。 / あの方が、お戻りになるまでは。
ChangeTextColor white
コルヴィン (resolve): 灯を上げろ！
PlaySE se3140
タムシン (cv1003_300210): あたしの灯りも、使って！
Kindle
Strike
PlayBGM BGM_ADV02
> 眼にともっていた紅い火が、揺れた。 / 城主は、剣士の顔を見つめた。
ChangeTextColor moon
骸の城主 (sad): ……おお。 / 大きく、なられた……。
ChangeTextColor white
> 城主は、ゆっくりと片膝をつき、 / そのまま月の光にほどけていった。
Leave 骸の城主
PlayEffect 蛍
コルヴィン (surprise): ……今のは、なんだ。
Right タムシン
タムシン (sad): あの人、迷ってたんじゃないね。 / ずっと、待ってたんだ。
コルヴィン (base !shake): 人ちがいだ。 / 俺は、パン屋の育ちだぞ。
PlayBGM BGM_ADV01
タムシン (smile): ね、あたしも連れてって。 / その灯のそばなら、 / 迷っても帰ってこられそう。
タムシン (laugh !successful): 次は森でしょ？ まかせて！
SlideOutCharacter タムシン RIGHT_OUT_OF_SCREEN
コルヴィン (base): ……逆だ。
End
