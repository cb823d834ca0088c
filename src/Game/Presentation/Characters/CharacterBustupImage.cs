namespace Velda;

/// <summary>The picture of a character from the breast up. Only the character that was asked for last appears.</summary>
public class CharacterBustupImage : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/Common/SlayerImage/SlayerBustupImage.blueprint";

    [SceneField] PictureWidget mImage = null!;

    /// <summary>The character that was asked for last; 0 for none.</summary>
    public uint LoadId { get; private set; }

    public bool IsImage => Picture.IsImage;

    MaskedPicture Picture => field ??= new(mImage);

    /// <param name="onCompleted">Not called when another character is asked for, or none, before this one is there.</param>
    public void SetCharaImage(uint charaId, Action? onCompleted)
    {
        Picture.Release();
        LoadId = charaId;
        Picture.Load((isAlpha, loaded) => TextureLoader.LoadCommonBustupCharaTexture(charaId, loaded, isAlpha), () => onCompleted.Call());
    }

    /// <summary>The same, and gives back the memory of the last character.</summary>
    public void SetCharaImageUpdate(uint charaId, Action? onCompleted) => SetCharaImage(charaId, () =>
    {
        Global.ResourcesUnload(immediately: false, null);
        onCompleted.Call();
    });

    /// <summary>Shows what another picture shows.</summary>
    public void CopyCharaImage(CharacterBustupImage? image)
    {
        ReleaseImage();
        if (image == null || !image.IsImage) return;
        Picture.Copy(image.Picture);
        LoadId = image.LoadId;
    }

    public void SetAlpha(float alpha) => mImage.Alpha = alpha;

    public void ReleaseImage()
    {
        LoadId = 0;
        Picture.Release();
    }

    protected override void OnDestroyed() => Picture.Release();
}
