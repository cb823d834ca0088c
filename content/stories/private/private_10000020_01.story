Visit ロザベル 広間 BGM_ADV01
ロザベル (smile !nod): お茶が入るまで、三分でございます。 / 砂時計を、ご覧になっていてくださいませ。
PlaySE se3050
PlayEffect 影 RIGHT
ロザベル (anger): ……まあ。土足。
SlideOutCharacter ロザベル RIGHT_OUT_OF_SCREEN 0.2
Strike
StopEffect 影
SlideInCharacter ロザベル RIGHT_OUT_OF_SCREEN CENTER 0.6
ロザベル (joy): 失礼いたしました。埃が少々。
> 砂は、まだ半分残っている。 / あなたは、向かいの椅子を引いた。
ロザベル (surprise): わたくしが、座るのでございますか。
PlayBGM BGM_ADV04
ロザベル (base): ……お嬢さまが泣いた夜に、決めたのです。 / この三分だけは、何にも邪魔させないと。
PlaySE se4025
Closer
ロザベル (shy): 座っていただくと、こんな味ですのね。 / ……少々、おいしすぎます。
End
