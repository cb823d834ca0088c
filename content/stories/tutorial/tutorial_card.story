Begin 1 古城 BGM_ADV04
PlayEffect 蛍
> 最初の灯台に火が入ると、 / 足もとで何かが光った。
Centre イザウラ
イザウラ (surprise): 色硝子……。 / わが主、精霊です。
イザウラ (base): 名を喰われても、思い出は残ります。 / それが硝子に宿ったものを、 / 精霊と呼ぶのです。
Kindle
SetAcquireCard
イザウラ (smile): あなたの灯が、気に入ったようですね。
ShowDialog 精霊 "精霊を装備すると、スレイヤーは / その技を使えるようになります。"
イザウラ (joy !nod): さっそく、連れてまいりましょう。
End
