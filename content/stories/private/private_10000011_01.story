Visit カスパル 広間 BGM_ADV01
カスパル (joy !successful): 来たな！ 特製の獅子スープだ！ / 色は、気にするな！
PlayEffect 影 CENTER_RIGHT
> 鍋から、見おぼえのあるものが / 立ちのぼっている。
StopEffect 影
カスパル (smile): 剣は上の兄上、学問は下の兄上。 / でも、料理はどっちもやらないんだ。
カスパル (resolve): つまり、俺が一番ってことだよな！
> あなたは覚悟を決めて、匙を運んだ。
PlaySE se2035
Flash red
カスパル (surprise): ど、どうだ？
> 正直に言った。まずい、と。
カスパル (sad !failing): ……家じゃ、何をしても「お上手です」で。 / そうか。子ども扱いだったのか。
Closer
カスパル (laugh): よし！ あんた、明日も来い！ / うまいって言わせるまで、勝負だ！
End
