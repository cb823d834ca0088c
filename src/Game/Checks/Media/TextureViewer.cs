namespace Velda.DebugCheck;

/// <summary>Shows the pictures that have a bundle of their own, folder by folder. A drag turns to the next, a tap leads back.</summary>
public class TextureViewer : DeskScene
{
    static readonly (string Name, string Path)[] s_folders =
    [
        ("カード", "card/texture/card/"), ("テクスチャ（バナー）", "event/eventbanner/"), ("テクスチャ（背景）", "textures/bg/"),
        ("テクスチャ（Tips）", "textures/tips/"), ("テクスチャ（ワールドマップ）", "worldmap/texture/"), ("キャラ紹介", "tutorial/texture/"),
        ("スレイヤー（汎用）", "slayer/common/"), ("スレイヤー（ジャッジメント：弓）", "slayer/judgment/60020004/"),
        ("スレイヤー（ジャッジメント：石化）", "slayer/judgment/60020005/"), ("Adv背景", "adv/texture/bg/"),
        ("Advキャラ", "adv/texture/character/"), ("Adv一枚絵", "adv/texture/onepicture/"),
    ];

    [SceneField] CheckList m_list = null!;
    [SceneField] PictureWidget m_board = null!;
    List<string> m_files = [];
    int m_current;
    float m_dragged;

    public bool IsLockInput { get; set; }

    /// <summary>The bundles that lie in a folder itself, without the masks of pictures.</summary>
    public static List<string> BundlesIn(string folder) =>
        [.. AssetBundleManager.GetAllAssetBundles().Where(name => name.StartsWith(folder) && name.IndexOf('/', folder.Length) < 0)
            .Where(static name => !name.Contains("_alpha")).Order()];

    public static void Load(string bundle, SceneComponent owner, Action<Texture?> onLoaded) =>
        Loader.LoadAssetBundleOnMemory(bundle, loaded =>
    {
        var picture = loaded.Entries.FirstOrDefault(static entry => entry.Kind == AssetKind.Picture);
        if (owner != null) onLoaded(picture?.Load(typeof(Texture)) as Texture);
    });

    protected override void SetUp()
    {
        Buttons.Add("Folders", ListFolders);
        var board = PointerListener.Of(m_board.Node);
        board.Clicked = () => ShowBoard(IsLockInput);
        board.DragStarted = () => m_dragged = 0f;
        board.Dragged = step => m_dragged += step.X;
        board.DragEnded = () => Open(m_current + (m_dragged < 0f ? 1 : -1));
        ListFolders();
    }

    void ListFolders()
    {
        ShowBoard(false);
        m_list.Show(s_folders, static folder => folder.Name, folder =>
            m_list.Show(m_files = BundlesIn(folder.Path), static file => Path.GetFileNameWithoutExtension(file),
                file => Open(m_files.IndexOf(file))));
    }

    void Open(int index)
    {
        if (IsLockInput || index < 0 || index >= m_files.Count) return;
        (m_current, IsLockInput) = (index, true);
        Log.Info(m_files[index]);
        Load(m_files[index], this, texture =>
        {
            m_board.SetTextureAndSnap(texture);
            m_board.Transform.LocalScale = Vector3.One * Math.Min(1f, Math.Min(560f / m_board.Width, 640f / m_board.Height));
            IsLockInput = false;
            ShowBoard(true);
        });
    }

    void ShowBoard(bool isShown)
    {
        m_board.SetActive(isShown);
        m_list.SetActive(!isShown);
    }
}
