Begin 2 広間 BGM_ADV04
> 館に戻ると、イザウラは / いつもより少しゆっくり歩いた。
Right イザウラ
CharacterPartsChange イザウラ 1
イザウラ (pain !failing): ……いえ、なんでもないのです。 / 少し、はりきりすぎただけで。
CharacterPartsChange イザウラ 2
イザウラ (smile): では、お先に休ませていただきます。
SlideOutCharacter イザウラ RIGHT_OUT_OF_SCREEN 0.7
PlaySE se2009
Centre コルヴィン
コルヴィン (base): あいつは毎晩、この館を磨いていた。 / 来るかどうかもわからん主のために。
コルヴィン (smile): 部屋に、顔を出してやれ。 / 灯守の仕事は、走るだけじゃない。
End
