# What the house of roses has kept.
Begin 2 薔薇館 BGM_ADV01 3
PlayEffect 花びら
> 招待状には、押し花がそえてあった。
Right ロザベル
ロザベル (smile !nod): ようこそ、灯守さま。 / 侍女のロザベルでございます。
Left コルヴィン
ロザベル (anger): そちらの方は、お靴の泥を。 / 落とさないのでしたら、 / お足ごと落としますが。
コルヴィン (surprise !surprise): ……落とす。泥を。
Leave コルヴィン ロザベル
StopEffect 花びら
PlaySE se2009
Cut 部屋
Centre イザウラ
PlaySE se4025
イザウラ (smile): どうぞ、わが主。 / 長いお話には、濃いめのお茶を。
PlayBGM BGM_ADV02
イザウラ (base): わが家は代々、灯守にお仕えしました。 / 最後の灯守は、女王アウレリアさま。
イザウラ (sad): 紅き夜に、都とともに消えた方です。 / 何があったのかは、誰も知りません。
イザウラ (resolve): けれど、教えは残っています。 / 「すべての灯台に火が入るとき、 / 月への道がひらく」と。
イザウラ (base): 父も母も、その日を待って、 / 影に名を喰われました。
イザウラ (sad !shake): 肖像画はあるのです。 / でも、なんと呼んでいたのか、 / どうしても思い出せなくて。
> カップのなかで、紅い月がゆれていた。
イザウラ (base): 私は、朝というものを知りません。 / 詩で読んだだけなのです。
イザウラ (shy): 薔薇色なのだそうですね。 / ……本当でしょうか。
> いっしょに確かめよう、と / あなたは小指を差しだした。
PlayBGM BGM_ADV04
SetBreathType イザウラ Dokidoki
イザウラ (surprise !shy): ……よろしいのですか。 / 私、約束にはうるさいのですよ。
Kindle
イザウラ (joy): では、契りを。 / この細剣も、残りの夜も、 / すべてあなたのものです。
ChangePosition イザウラ CENTER_LEFT
ChangePosition イザウラ LEFT
Right ロザベル
ロザベル (smile): お嬢さま。お茶が冷めました。 / ……けれど本日だけは、 / 見なかったことにいたします。
End
