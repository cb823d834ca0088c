namespace Velda;

/// <summary>A screen for developers, to try the lists that come to rest on an item, and those that have a node for each.</summary>
public class PagingCheck : CheckScene
{
    [SceneField] ScrollUI m_pages = null!;
    [SceneField] ScrollUI m_grid = null!;
    [SceneField] PagingUI m_pictures = null!;

    /// <summary>For no item, for one, for as many as fit, and for many.</summary>
    [SceneField] UIButtonEvent[] m_counts = [];
    [SceneField] Label m_shown = null!;

    Texture?[] m_textures = [];

    protected override void DoAwake()
    {
        m_pages.mOnCreatedScrollItemEvent += Fill;
        m_pages.mChangedPageNum += page => m_shown.Text = $"{page}";
        m_grid.mOnUpdateScrollItemEvent += Fill;
        for (var i = 0; i < m_counts.Length; i++)
        {
            var choice = i;
            m_counts[i].OnClick(() => Fill(choice));
        }
    }

    protected override void Show(Action onCompleted) => TextureLoader.LoadNaviTexture(NaviTextureKey.TutorialRace0001).Subscribe(textures =>
    {
        m_textures = textures;
        Fill(m_counts.Length - 1);
        onCompleted();
    });

    void Fill(int choice)
    {
        int[] pages = [0, 1, 3, 40], cells = [0, 1, 18, 400], pictures = [0, 1, 2, m_textures.Length];
        m_pages.Create(startIndex: pages[choice] / 2, pages[choice]);
        m_grid.CreateScroll(cells[choice]);
        m_pictures.Clear();
        m_pictures.Init(m_textures[..pictures[choice]]);
    }

    void Fill(SceneNode item, int index) => item.GetComponent<ListCell>()!.SetUI(index, () => m_shown.Text = $"{index}");
}
