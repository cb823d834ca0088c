namespace Velda;

/// <summary>The hearts with which each taste is answered.</summary>
public class SlayerGiftEffectSetting : DataAsset
{
    [SceneField] HeartData[] HeartDatas = [];

    public HeartData Find(TASTE_TYPE taste) => HeartDatas.First(hearts => hearts.Type == taste);

    public class HeartData
    {
        [SceneField] public TASTE_TYPE Type;

        /// <summary>Hearts in a group.</summary>
        [SceneField] public int Num;
        [SceneField] public TouchSkinshipEffectObject.HeartType[] Color = [];

        /// <summary>One for each group, in units of the interface.</summary>
        [SceneField] public Vector2[] BeginPos = [], TargetPos = [];
    }
}
