namespace Velda;

// What the player can do with the film.
public partial class MovieUIRoot
{
    /// <summary>With buttons, the first tap brings them up and the second ends the film; without, one tap ends it.</summary>
    void OnTapScreen()
    {
        if (!mIsUIActive)
        {
            if (CanSkip) ExitScene();
            return;
        }
        mSkipButtonEvent.SetActive(mIsSkipEneble);
        if (CanSkip && mFrontRotateRoot.ActiveSelf) ExitScene();
        else ShowFrontUI();
    }

    void OnTapSkipButton()
    {
        if (mIsUIActive && CanSkip) ExitScene();
    }

    void OnTapBackKey()
    {
        if (CanSkip) ExitScene();
    }

    void OnTapRotateScreenButton()
    {
        if (!mIsUIActive) return;
        mIsLandscape.Value = !mIsLandscape.Value;
        HideFrontUI();
    }

    void ShowFrontUI()
    {
        mFrontRotateRoot.SetActive(true);
        mUIDisposable.Disposable = Observable.Timer(TimeSpan.FromSeconds(mFrontUIVisibleTime)).Subscribe(_ => HideFrontUI());
    }

    void HideFrontUI()
    {
        mUIDisposable.Disposable = null;
        mFrontRotateRoot.SetActive(false);
    }

    /// <summary>The film is as large as it can be. Of one that was made upright, a narrow screen shows the middle.</summary>
    void OnRotateScreen(bool isLandscape)
    {
        var turn = new Vector3(0f, 0f, isLandscape ? -90f : 0f);
        mMovie.Transform.LocalEulerAngles = turn;
        mFrontRotateRoot.Transform.LocalEulerAngles = turn;
        mFrontUIRootAnchor.Side = isLandscape ? Pivot.Left : Pivot.Bottom;
        mFrontUIRootAnchor.Offset = isLandscape ? new Vector2(mAnchorOffset.Y, -mAnchorOffset.X) : mAnchorOffset;
        mFrontUIRootAnchor.Place();
        var film = mMovie.Size;
        var room = isLandscape ? new Vector2(MOVIE_BASE_WIDTH, MOVIE_BASE_HEIGHT)
            : new Vector2(film.X < film.Y ? SCREEN_WIDTH : MOVIE_BASE_HEIGHT, SCREEN_HEIGHT);
        mMovie.Transform.LocalScale = new Vector3(-film * MathF.Min(room.X / film.X, room.Y / film.Y), 1f);
        mChangeRotate.Call(isLandscape);
    }
}
