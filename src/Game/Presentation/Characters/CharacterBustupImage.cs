namespace Velda;

/// <summary>The picture of a character from the breast up. Only the character that was asked for last appears.</summary>
public class CharacterBustupImage : SceneComponent
{
    const string ShaderName = "Unlit/Transparent Masked";
    const string Mask = "_Mask";

    [SceneField] PictureWidget mImage = null!;

    /// <summary>This picture's own, so that its textures show nowhere else.</summary>
    Material? mMaterial;
    IDisposable? m_loads;

    /// <summary>The character that was asked for last; 0 for none.</summary>
    public uint LoadId { get; private set; }

    public bool IsImage => mMaterial?.MainTexture != null;

    /// <param name="onCompleted">Not called when another character is asked for, or none, before this one is there.</param>
    public void SetCharaImage(uint charaId, Action? onCompleted)
    {
        m_loads?.Dispose();
        LoadId = charaId;
        mImage.Enabled = false;
        var material = UseOwnMaterial();
        var loads = new CompositeDisposable();
        var arrived = RoutineUtils.CallOfCountsFromDelegate(2, () =>
        {
            mImage.Enabled = true;
            onCompleted.Call();
        });
        m_loads = loads;
        loads.Add(TextureLoader.LoadCommonBustupCharaTexture(charaId, texture => Set(Material.MainTextureName, texture)));
        loads.Add(TextureLoader.LoadCommonBustupCharaTexture(charaId, texture => Set(Mask, texture), isAlpha: true));

        void Set(string property, Texture? texture)
        {
            material.SetTexture(property, texture);
            arrived();
        }
    }

    /// <summary>The same, and gives back the memory of the last character.</summary>
    public void SetCharaImageUpdate(uint charaId, Action? onCompleted)
    {
        ReleaseImage();
        SetCharaImage(charaId, () =>
        {
            Global.ResourcesUnload(immediately: false, null);
            onCompleted.Call();
        });
    }

    /// <summary>Shows what another picture shows.</summary>
    public void CopyCharaImage(CharacterBustupImage image)
    {
        ReleaseImage();
        if (image == null || !image.IsImage) return;
        mImage.Material = mMaterial = new Material(image.mMaterial!);
        LoadId = image.LoadId;
    }

    public void SetAlpha(float alpha) => mImage.Alpha = alpha;

    public void ReleaseImage()
    {
        m_loads?.Dispose();
        LoadId = 0;
        mImage.ReleaseTexture();
        if (mMaterial is null) return;
        mMaterial.MainTexture = null;
        mMaterial.SetTexture(Mask, null);
    }

    protected override void OnDestroyed() => m_loads?.Dispose();

    Material UseOwnMaterial()
    {
        mMaterial ??= mImage.Material is { } given ? new Material(given) : new Material(ShaderName);
        return mImage.Material = mMaterial;
    }
}
