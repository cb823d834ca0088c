Visit レナート 街 BGM_ADV01
レナート (joy !successful): さあさあ、開演！ / お客は、きみひとり！
PlaySE se3140
SlideOutCharacter レナート LEFT_OUT_OF_SCREEN 0.2
SlideInCharacter レナート RIGHT_OUT_OF_SCREEN CENTER 0.25
PlayEffect 火の粉
レナート (laugh): 火の輪つき三回転！ 拍手、拍手！
> 見事だった。ただ、宙で一度だけ、 / 彼は何もないところへ手を伸ばした。
StopEffect 火の粉
PlayBGM BGM_ADV02
レナート (surprise): ……よく見てるね。
レナート (sad): もとは、ふたりの技なんだ。 / 体が、まだ相方の手を探しちゃってさ。
レナート (smile): なんてね！ 今のは新しい振りつけ！
> あなたは拍手のかわりに、 / その手をつかんだ。
Closer
レナート (shy): ……お客さん。 / 舞台に上がるのは、反則だよ。 / もう少し、そのままでいいけど。
End
