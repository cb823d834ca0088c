# The night of the race meeting.
Begin 2 古城 BGM_ADV03
> 月がいちばん高くのぼる夜、 / 門の前に、灯守たちが集まった。
Left フィンレイ
フィンレイ (smile): よっ、あんたも出るのかい。 / 俺は去年、月を追い越したんだぜ。
Right アルドリス
アルドリス (surprise): 月を、ですか。 / それは、たいへんな偉業です。
フィンレイ (surprise): ……え、信じるの？
アルドリス (smile !nod): 走った数だけ、点がつくそうです。 / 今年は、私たちが追い越しましょう。
End
