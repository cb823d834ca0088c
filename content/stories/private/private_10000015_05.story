Begin 2 街 BGM_ADV01
Left レナート
レナート (joy): 炎と宙返りの大公演！ / 協力は、歩く火薬庫、ルシアンくん！
Right ルシアン
ルシアン (shy): 歩く火薬庫は、やめてください！
PlaySE se4010
StopBGM
> 幕を開けるまえに、雨が降りだした。 / 客は、水たまりだけだった。
ルシアン (sad): 火が、つきません……。 / お客さんも、いません。
レナート (smile): いるよ。あそこ。
> 二階の窓に、毛布をかぶった子どもがいた。 / 首に、熱さましの布を巻いている。
レナート (base): ずっと待ってたんだ、あの子。 / 昨日も、その前も、あの窓でさ。
ルシアン (resolve): ……やります。雨より熱いのを。
PlayBGM BGM_RACE02
SlideOutCharacter レナート LEFT_OUT_OF_SCREEN 0.2
PlaySE se3000
PlayEffect 花火
> 一発目は、ぬれて落ちた。 / 二発目が、水たまりに火を映した。
SlideInCharacter レナート LEFT_OUT_OF_SCREEN LEFT 0.25
> 上と下、ふたつの空のあいだを、 / 軽業師が跳んだ。
StopEffect 花火
StopSE se4010
PlayBGM BGM_ADV04
> 拍手は、小さな手のぶんだけ。 / 硝子ごしで、音は聞こえなかった。
レナート (laugh): 満員御礼！ 今日の拍手は、重いなあ！
ルシアン (joy): っくしゅん！ ……あっ。
Flash gold
> 三発目は、くしゃみだった。 / 窓の子が、腹をかかえて笑っている。
End
