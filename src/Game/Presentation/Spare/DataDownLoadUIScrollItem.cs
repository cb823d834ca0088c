namespace Velda;

/// <summary>A picture in a list, as large as it was drawn.</summary>
public class DataDownLoadUIScrollItem : ScrollItemBehaviour
{
    [SceneField] PictureWidget m_Texture = null!;

    public void SetItem(Texture? texture) => m_Texture.SetTextureAndSnap(texture);
}
