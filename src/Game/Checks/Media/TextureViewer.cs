/*
 * Leads from a list of folders to a list of files to one picture, and ChangeCurrentMain makes one
 * of the three visible. Choosing a folder fills mFileDataList, and LoadTexture sets m_current as
 * the index into it. Input stays locked until the picture and any background have come, and then
 * the board shows both. SetUp turns the board's taps and drags into a page change or another
 * LoadTexture.
 */
namespace Velda.DebugCheck;

/// <summary>Shows the pictures that have a bundle of their own, folder by folder. A drag turns to the next, a tap leads back.</summary>
public partial class TextureViewer : DeskScene
{
    [SceneField] TextureViewerBoard mBoard = null!;
    [SceneField] CheckList m_folders = null!, m_files = null!;
    [SceneField] Label mFileNameLabel = null!;
    UIButtonEvent mBackButton = null!;
    SubItemData m_category = mSubItemDataArr[0];
    List<FileData> mFileDataList = [];
    int m_current;

    public enum MainType { Folder, File, Texture }

    public bool IsLockInput { get; set; }

    protected override void SetUp()
    {
        mBackButton = Buttons.Add("Back", () => ChangeCurrentMain(MainType.Folder));
        mBoard.onClick += () => ChangeCurrentMain(MainType.File);
        // An X of exactly 0, as in an upright drag, counts as backwards. Beyond either end
        // LoadTexture ignores the index, so the pictures don't wrap round.
        mBoard.onDragEnd += way => LoadTexture(m_current + (way.X < 0f ? 1 : -1));
        ChangeCurrentMain(MainType.Folder);
    }

    void ChangeCurrentMain(MainType mode)
    {
        if (IsLockInput) return;
        m_folders.SetActive(mode == MainType.Folder);
        m_files.SetActive(mode == MainType.File);
        mBoard.SetActive(mode == MainType.Texture);
        mBackButton.SetActive(mode != MainType.Texture);
        mFileNameLabel.Text = mode == MainType.Texture ? mFileDataList[m_current].Name : "";
        if (mode == MainType.Folder) m_folders.Show(mSubItemDataArr, static category => category.Name, OnClickFolderItem);
    }

    void OnClickFolderItem(SubItemData category)
    {
        m_category = category;
        // Repeated names keep only their first file and undelivered ones drop out here, so turning
        // pages needs no such check.
        mFileDataList = [.. category.Files().DistinctBy(static file => file.Name).Where(file => IsDelivered(category.PathOf(file.Name)))];
        m_files.Show(mFileDataList, static file => file.Name, file => LoadTexture(mFileDataList.IndexOf(file)));
        ChangeCurrentMain(MainType.File);
    }

    void LoadTexture(int index)
    {
        if (IsLockInput || index < 0 || index >= mFileDataList.Count) return;
        (m_current, IsLockInput) = (index, true);
        var file = mFileDataList[index];
        TextureLoader.LoadTexture(m_category.PathOf(file.Name), picture =>
        {
            if (BackgroundOf(m_category.SubItem, file) is not { } path) Show(picture, null);
            else TextureLoader.LoadTexture(path, background => Show(picture, background)).AddTo(this);
        }).AddTo(this);

        void Show(Texture? picture, Texture? background)
        {
            // The lock must go first, or ChangeCurrentMain would return without showing the board.
            IsLockInput = false;
            mBoard.Show(picture, background);
            ChangeCurrentMain(MainType.Texture);
        }
    }
}

/// <summary>A picture and what belongs behind it, at their own size if that fits. It tells of taps and drags.</summary>
public class TextureViewerBoard : SceneComponent, IClickHandler, IDragStartHandler, IDragHandler, IDragEndHandler
{
    [SceneField] PictureWidget m_texture = null!, m_background = null!;
    Vector2 mDeltaTotal;

    public event Action? onClick;
    public event Action<Vector2>? onDrag, onDragEnd;

    public void Show(Texture? picture, Texture? background)
    {
        var room = GetComponent<Widget>()!.Size;
        foreach (var (widget, texture) in new[] { (m_texture, picture), (m_background, background) })
        {
            widget.SetActive(texture != null);
            widget.SetTextureAndSnap(texture);
            // Shrinks by the tighter side but never enlarges: 2000 x 800 in a room of 1000 x 500
            // gets min(1, 0.5, 0.625) = 0.5. It has to follow the snap, which sets the widget's
            // size.
            widget.Transform.LocalScale = Vector3.One * Math.Min(1f, Math.Min(room.X / widget.Width, room.Y / widget.Height));
        }
    }

    public void OnClick() => onClick.Call();

    public void OnDragStart() => mDeltaTotal = default;

    public void OnDrag(Vector2 delta)
    {
        mDeltaTotal += delta;
        onDrag?.Invoke(delta);
    }

    /// <summary>
    /// Hands over the whole way since OnDragStart, not the last step: +5 and then -30 give -25, a
    /// turn to the next picture.
    /// </summary>
    public void OnDragEnd() => onDragEnd?.Invoke(mDeltaTotal);
}
