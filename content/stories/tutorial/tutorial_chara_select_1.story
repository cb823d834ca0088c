# A dead lantern finds its keeper.
Begin 2 街の全景 BGM_ADV01 1
MoveBackground -380 0 0 0 3 &
> 月が沈まなくなって、二十四年。 / 王都の人々は、鐘の音で朝を知る。
PlaySE se2042
PlaySE se4010
> その夜あなたは、雨やどりのつもりで / 町はずれの雑貨屋の軒に入った。
Centre マルゴ
マルゴ (smile): いらっしゃい。 / 見るだけなら、ただだよ。
マルゴ (base): そのランタンかい？ やめときな。 / 油を入れても、火を寄せても、 / 二十四年、一度もつかないんだ。
> 埃をはらおうと、取っ手にふれた。
Leave マルゴ
StopBGM
StopSE se4010
PlaySE se3080
FadeInOnePicture 灯 1
> ――芯のない硝子のなかで、 / 小さな火が、目をさました。
FadeOutOnePicture 灯
Left マルゴ
CharacterVibration マルゴ 2 0 0.3 &
マルゴ (surprise): ……あんた。 / それ、どうやったんだい。
PlayBGM BGM_ADV03
PlaySE se3050
PlayEffect 影 RIGHT
ChangeTextColor rose
影: ……ナマエ。 / オマエノ、ナマエハ……？
ChangeTextColor white
MessageVibration 2 1 0.4 &
マルゴ (anger): 答えちゃだめだ！ / 名を喰われるよ！
Leave マルゴ
SlideInCharacter コルヴィン LEFT_OUT_OF_SCREEN LEFT 0.2
？？？=コルヴィン (resolve): 伏せろ。 / 灯は、そのまま上げていろ。
Strike
StopEffect 影
PlayBGM BGM_ADV04
ChangePosition コルヴィン CENTER
？？？=コルヴィン (surprise !surprise): ……斬れた。 / いつもは追いはらうのが / やっとだというのに。
コルヴィン (base): 夜番のコルヴィンだ。 / けがはないな。
コルヴィン (smile !nod): そうか。 / ……いい灯だ。消すなよ。
End
