/*
 * Draws the small card of a ranking row and loads a picture only when its name differs from the
 * one last finished.
 */
namespace Velda;

/// <summary>A card that is no more than its picture, its rarity and its weapon.</summary>
public class PersonRankingCardUI : CardUI
{
    [SceneField] PictureWidget mImage = null!;
    [SceneField] SpriteWidget mRarityIcon = null!;
    [SceneField] WeaponIconUI mWeaponIcon = new();

    string mImageName = "";
    IDisposable? mLoading;

    public override void SetUI(CardDataWithMst cardData, uint charaId, Display displayFlags, MultipleCardType multiType, Action? onLoaded)
    {
        mRarityIcon.SetSpriteName(cardData.Rarity.ToCardSpriteName());
        mWeaponIcon.SetIcon(cardData);
        var name = cardData.SmallImageIdMain;
        // Drops a load still running for an earlier card, so that its picture cannot replace the
        // new one.
        mLoading?.Dispose();
        // mImageName changes only when a picture arrives. If A is shown, B is begun and A is asked
        // for again, the names match, and Finish turns the hidden image back on and still reports
        // onLoaded.
        if (name == mImageName)
        {
            Finish(mImage.Texture);
            return;
        }
        mImage.SetActive(false);
        mLoading = TextureLoader.LoadSmallCardTexture(name, Finish);

        void Finish(Texture? texture)
        {
            (mImage.Texture, mImageName) = (texture, name);
            mImage.SetActive(true);
            onLoaded.Call();
        }
    }

    public override void SetCharaIconVisible(bool isVisible) => mImage.SetActive(isVisible);
    public override void SetRarityIconVisible(bool isVisible) => mRarityIcon.SetActive(isVisible);
    public override void SetWeaponAttributeIconVisible(bool isVisible) => mWeaponIcon.SetActive(isVisible);

    protected override void OnDestroyed() => mLoading?.Dispose();
}
