# The pledge at the castle gate.
Begin 1 月夜 BGM_ADV03 2
PlaySE se2014
> 古城の門は、開いたままだった。 / 閉める者が、いなくなったからだ。
CrossFadeBackground 月夜 古城 1.2
Centre コルヴィン
コルヴィン (base): 外の灯台は、ともした。 / だが、ここから先は影の巣だ。 / 引き返すなら、今だぞ。
> あなたは、ランタンを持ちなおした。
コルヴィン (smile): ……そうか。 / なら、先に言っておくことがある。
コルヴィン (base): コルヴィンというのは、 / 俺の本当の名じゃない。
コルヴィン (sad): 紅き夜、焼け跡で拾われた。 / 五つかそこらで、名を覚えていなかった。
コルヴィン (base): 鴉みたいに黒いから、コルヴィン。 / 下層街のパン屋が、そうつけた。
コルヴィン (sad !shake): 名のないやつは、契りを結べない。 / そう聞いている。 / だから俺は、灯を借りて走るだけだ。
StopSE se2014
PlaySE se3050
ChangePosition コルヴィン LEFT 0.2
PlayEffect 影 RIGHT
ChangeTextColor rose
影: ……ドコダ。 / アノコノ、ナマエハ、ドコダ……。
ChangeTextColor white
コルヴィン (anger): 下がれ！
PlaySE se2028
CameraVibration 横 0.4 &
CharacterVibration コルヴィン 3 0 0.4
SetBreathType コルヴィン Damage
コルヴィン (pain): く……っ。 / 斬っても、ふさがる。
コルヴィン (resolve): 逃げろ。 / 灯さえ残れば、次がある。
StopBGM
> 逃げるかわりに、あなたは呼んだ。 / パン屋がつけた、その名前を。
Kindle
PlayBGM BGM_ADV04
SetBreathType コルヴィン Normal
コルヴィン (surprise !surprise): 剣が……燃えている？
コルヴィン (resolve): ――おおっ！
Strike
StopEffect 影
Wait 0.5
ChangePosition コルヴィン CENTER 0.5
コルヴィン (base): ……借りものの名でも、 / 契りは結べるらしい。
コルヴィン (shy): いや。 / おまえが呼んだから、か。
Closer
コルヴィン (resolve !nod): 夜番のコルヴィン。 / この剣を、おまえの灯に預ける。
Back
コルヴィン (smile): 腹がへったな。 / 黒パンがある。半分、食え。
> 門の灯台に、二十四年ぶりの火が入った。
End
