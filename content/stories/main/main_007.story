# An empty chair, and a letter that waited.
Begin 2 広間 BGM_ADV02
> 次の鐘が鳴っても、夜番は戻らなかった。
> 卓の上に、剣と、黒パンがひとつ。 / 半分に割らずに、置いてあった。
Left タムシン
タムシン (cry): どこにもいないの。 / あたし、ちゃんと地図を見て探したのに。
Right バルドゥイン
バルドゥイン (sad): 影に身をくれてやる気じゃろう。 / 門を守る者は、すぐそう考える。 / わしにも、覚えがある。
PlaySE se2009
Leave タムシン バルドゥイン
PlayEffect 花びら
PlayBGM BGM_ADV03
FadeInCharacter エルゼベト CENTER 1
エルゼベト (base): ごきげんよう。 / ひどい顔ね、灯守さん。
エルゼベト (sad): アウレリアは、私の文通相手だったの。 / 最後の手紙は、紅き夜の消印。
エルゼベト (base): あて名は「次の灯守へ」。 / ……悔しいから、黙っていたのよ。 / 私あてでは、なかったんですもの。
Leave エルゼベト
StopEffect 花びら
PlayBGM BGM_ADV02
PlaySE se0100
HideWindow
FadeInOnePicture 手紙 1
Wait 1.5
ShowWindow
ChangeTextColor gold
> 私はこれから、まちがえます。 / まちがいと知っていて、やめられません。
> 死が呼べるのは、ひとつの名だけ。 / もしあの子に別の名ができて、 / 心からそう呼ぶ人が現れたなら――
> どうか、私を止めて。 / 朝を、見せてあげてください。
ChangeTextColor white
FadeOutOnePicture 手紙
Right エルゼベト
Left イザウラ
イザウラ (surprise !surprise): 別の名……。 / わが主、古城の門で、あなたは。
> 呼んだ。そして、契りは結ばれた。 / 借りものの名では、結べないはずの。
PlayBGM BGM_ADV04
イザウラ (joy): とうに、本当の名だったのです。 / 知らないのは、あの人だけ！
エルゼベト (smile): 行き先は神殿ね。 / 封印の奥なら、影がいくらでもいるわ。
エルゼベト (shy): 連れて帰ってちょうだい。 / あの子のおむつを替えた話を、 / まだ誰にもしていないの。
> あなたは剣を背負い、 / 黒パンを懐に入れた。
End
