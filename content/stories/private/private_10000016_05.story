Visit シルヴァン 森 BGM_ADV01
シルヴァン (smile): ちょっと、苔の様子を見てくるよ。 / すぐ戻る。お茶を頼めるかい。
SlideOutCharacter シルヴァン RIGHT_OUT_OF_SCREEN 1
> お湯がわいた。お茶をいれた。 / 冷めたので、もう一度いれた。
FadeIn black 0.8
FadeOut black 0.8
> 一日たった。
FadeIn black 0.8
FadeOut black 0.8
> 二日たった。茶葉が、なくなった。
FadeIn black 0.8
FadeOut black 0.8
SlideInCharacter シルヴァン RIGHT_OUT_OF_SCREEN CENTER 1
シルヴァン (smile): やあ、待たせたね。 / おや。まだ、わいていないのかい。
> あなたは、三日たったと告げた。
シルヴァン (surprise): 三日？ まばたきを、二度した間に？
StopBGM
シルヴァン (sad): そうか。私は、いつもこうやって、 / 皆を待たせてきたんだね。
シルヴァン: 次に来たら、あの子はおばあさんで。 / その次に来たら、家がなかった。
> 次の日、彼は首から時計をさげてきた。 / ジョスランに、借りたのだという。
PlayBGM BGM_ADV01
シルヴァン (resolve): 苔を見てくる。鐘、半分で戻るよ。
> 彼は、半分の半分で戻ってきた。 / 息を切らし、髪に葉をつけて。
シルヴァン (laugh): 間にあったかい？ / ああ、忙しい。生きているみたいだ！
End
