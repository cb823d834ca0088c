namespace Velda;

/// <summary>Gives a model's camera a texture to draw into, and shows that on its node: so the model fades as one piece.</summary>
public class Puppet2DRenderTextureSetter : SceneComponent
{
    const int Width = 1023, Height = 1364;
    const float Narrowing = 0.875f;

    [SceneField] Camera mCamera = null!;
    [SceneField] RenderTextureInfo mInfo = new();
    RenderTexture? mTexture;
    PictureRenderer? mMeshRenderer;

    public Camera RenderCamera => mCamera;
    public RenderTextureInfo Info => mInfo;

    public void CreateRenderTexture(RenderTextureInfo? info = null)
    {
        mInfo = info ?? mInfo;
        Destroy(mTexture);
        SetTexture(new RenderTexture(Node.Name, Width, Height));
    }

    public void SetTexture(RenderTexture texture)
    {
        mMeshRenderer = GetComponent<PictureRenderer>()!;
        mMeshRenderer.Texture = mCamera.Target = mTexture = texture;
        Transform.LocalScale *= new Vector3(Narrowing, 1f, 1f);
    }

    /// <summary>A camera without a texture would wipe the screen.</summary>
    protected override void OnStart()
    {
        if (mTexture == null) CreateRenderTexture();
        mCamera.Enabled = true;
    }

    protected override void OnDestroyed()
    {
        if (mMeshRenderer != null) mMeshRenderer.Texture = null;
        if (mCamera != null) (mCamera.Enabled, mCamera.Target) = (false, null);
        Destroy(mTexture);
    }

    /// <summary>What a screen wishes for. All models have textures of one size, without depth, whatever it says.</summary>
    public class RenderTextureInfo
    {
        [SceneField] public int mWidth = 2048, mHeight = 2048, mDepth = 24;

        public void SetSize(int width, int height) => (mWidth, mHeight) = (width, height);
    }
}
