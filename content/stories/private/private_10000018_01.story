Visit ルシアン 星見の丘 BGM_ADV01
ルシアン (joy): 見ててください！ / 今日こそ、ただの「明かりの術」です！
ルシアン (resolve): 小さく、静かに、目立たず……えいっ。
PlaySE se3000
PlayEffect 花火
Flash gold
ルシアン (sad !failing): あっ。……反省文、十枚目です。
ルシアン (base): 師匠が、言ってたんです。 / 術には、本当の願いが出るって。
ルシアン (sad): 僕、暗い街で育ったから。 / みんな下を向いて歩くのが、いやで。
PlayBGM BGM_ADV04
> 丘の下で、窓がいくつも開いていた。 / 誰もが、空を見あげている。
ルシアン (surprise !surprise): ……上、向いてる。
ルシアン (shy): これ、成功って書いてもいいですか？
PlaySE se3000
PlayEffect 花火
ルシアン (laugh): あっ、今のはうれしくて出ただけです！
End
