# The tower has risen out of the lake.
Begin 2 湖 BGM_ADV03
> 湖の霧が、ゆっくりと晴れていく。
Left コルヴィン
コルヴィン (surprise): ……塔だ。 / 昨日まで、水しかなかったぞ。
Right イザウラ
イザウラ (base): 試練の塔です。 / 夢のはざまから、月にいちど / 浮かびあがるのだとか。
コルヴィン (base): 上には、何がある。
イザウラ (smile !nod): 登った方だけが、ご存じです。 / 参りましょう、わが主。 / お茶は、頂でいただきましょう。
End
