namespace Velda;

/// <summary>
/// The developers' home: one slayer, as a picture and as a living model, for <see cref="HomeDebugUIRoot"/> to switch between.
/// </summary>
public class HomeDebugEntry : CheckScene
{
    [SceneField] CharacterImage m_picture = null!;
    [SceneField] SceneNode m_model = null!;
    [SceneField] uint m_charaId;

    protected override void Show(Action onCompleted)
    {
        if (HeaderFooterManager.IsInstanceExist) HeaderFooterManager.Instance.SetActive(false);
        // The model is hidden at first, and becomes ready only when it is shown.
        Puppet2DCreater.SetCharacterModel(m_charaId, m_model, static model => model.Renderer.SortingOrder = 1);
        m_picture.SetSelectCharaImage(m_charaId, isBadCondition: false, onCompleted);
    }
}
