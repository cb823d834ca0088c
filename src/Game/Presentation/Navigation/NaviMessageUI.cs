namespace Velda;

/// <summary>The window in which a character speaks.</summary>
public class NaviMessageUI : CachableSceneComponent
{
    [SceneField] CharacterBustupImage mCharaImage = null!;
    [SceneField] Label mCharaNameUI = null!;
    [SceneField] Judgment.TalkUI mTalkUI = null!;

    /// <summary>A message waits for the picture of the one who says it.</summary>
    public bool IsLoading { get; private set; }

    public void Init() => Node.SetActive(false);

    /// <summary>Shows the message as soon as its speaker is there, and types it. A speaker who goes on speaking stays.</summary>
    public void Play(string charaName, string message, Vector2 pos, bool isSeen, Action? onCompleted)
    {
        IsLoading = true;
        if (!isSeen || CharaMstTable.Instance!.Find(chara => chara.CharaName == charaName) is not { } speaker)
        {
            // A voice without a face.
            mCharaImage.ReleaseImage();
            Show();
        }
        else if (mCharaImage.IsImage && mCharaImage.LoadId == speaker.CharaId) Show();
        else mCharaImage.SetCharaImageUpdate(speaker.CharaId, Show);

        void Show()
        {
            IsLoading = false;
            Node.SetActive(true);
            Transform.LocalPosition = new Vector3(pos, Transform.LocalPosition.Z);
            mCharaNameUI.SetText(charaName);
            mTalkUI.SetText(message, onCompleted);
        }
    }

    public void Stop()
    {
        IsLoading = false;
        mCharaImage.ReleaseImage();
        Node.SetActive(false);
    }

    /// <summary>The whole text stands there.</summary>
    public bool IsComplete() => mTalkUI.IsComplete;

    public void ShowAllText() => mTalkUI.ShowAllText();
}
