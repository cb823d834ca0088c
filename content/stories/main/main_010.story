# The moon sets.
SetScene 2
ShowOnePicture 割れた冠
PlayBGM BGM_ADV02
FadeOut white 2
ShowWindow
> 紅い冠が割れた。 / なかにいたのは、疲れた顔の女性だった。
ChangeTextColor gold
アウレリア: ……腕が、しびれてしまったわ。 / 月って、重いのね。
ChangeTextColor white
ShowBackground 門
FadeOutOnePicture 割れた冠 1.2
PlayEffect 蛍
> 階段が、光になって広がった。 / その光のなかを、黒い髪の夜番が / まっすぐに歩いてきた。
PlaySE se2001
SlideInCharacter コルヴィン LEFT_OUT_OF_SCREEN LEFT 0.5
PlayEffect 灯火 RIGHT
Right アウレリア
ChangeTextColor gold
アウレリア (base): 「もういい」と、聞こえました。 / ……あなた、お名前は？
ChangeTextColor white
コルヴィン (resolve): コルヴィン。王都の夜番だ。
コルヴィン (smile): パン屋に育てられた。 / 仲間が二十三人と、灯守がひとりいる。 / 飯も、ちゃんと食っている。
ChangeTextColor gold
アウレリア (smile): そう。……いい名前。 / 私がつけたのより、似合っているわ。
アウレリア (base): では、古いほうは私が持っていきます。 / 呼ばれたら、私が返事をしましょう。
アウレリア (sad): 灯守さん。皆に、ごめんなさいと。 / 許さなくていいと、伝えて。
ChangeTextColor white
コルヴィン (cry): ……母さん。 / 熱は、もう下がったよ。
ChangeTextColor gold
アウレリア (smile): ……よかった。
ChangeTextColor white
> 女王は笑って、両手をおろした。
PlayVoice cv1001_100122
StopMotion コルヴィン
PlaySE se3160
StopBGM
FadeIn white 2
StopEffect 灯火
HideCharacter コルヴィン
HideCharacter アウレリア
HideBackground
ShowWindow
Wait 1
ShowBackground 夜明け
PlayBGM BGM_MAIN
PlaySE se2042
FadeOut white 2.5
> 月が、沈んでいく。
> 森から、無数の光が飛びたった。 / 名前たちが、家へ帰るのだ。
ShowCharacter イザウラ RIGHT_OUT_OF_SCREEN
ChangePosition イザウラ RIGHT 0.7
イザウラ (cry): ……本当に、薔薇色。 / 詩人は、嘘つきではなかったのですね。
イザウラ (surprise): コルヴィンは？ / あの人は、どこに――
FadeInCharacter コルヴィン LEFT 1.5
コルヴィン (sleep): ……まぶしい。 / 朝というのは、毎日こうなのか。
イザウラ (laugh !successful): ええ。毎日ですって！
コルヴィン (smile): なら、慣れるしかないな。 / ……長いつきあいになる。
Leave コルヴィン イザウラ
HideWindow
FadeInOnePicture 仲間 2
Wait 1.5
ShowWindow
> あなたは、ランタンを吹き消した。 / 今夜また、ともせばいい。
FadeIn white 2
StopBGM
