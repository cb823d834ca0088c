namespace Velda;

/// <summary>
/// A part of a spirit screen that slides in and out as a whole. No button reacts meanwhile, and the cards of its grid don't glitter.
/// </summary>
public class SpiritPanel : CachableSceneComponent
{
    [SceneField("grid")] public CardGrid Grid { get; private set; } = null!;

    MenuTweenManager Motion => GetComponent<MenuTweenManager>()!;

    /// <param name="fill">Calls back within a few frames: it must not wait for a download.</param>
    public void Show(Action<Action>? fill, Action? onShown)
    {
        Node.SetActive(true);
        Motion.WaitToShow();
        SetActiveEffect(false);
        UIButtonEvent.AlwaysInputEnable = false;
        if (fill == null) SlideIn();
        else fill(SlideIn);

        void SlideIn() => Motion.ShowUndisturbed(() =>
        {
            SetActiveEffect(true);
            onShown.Call();
        });
    }

    public void Hide(Action onHidden)
    {
        SetActiveEffect(false);
        Motion.HideUndisturbed(() =>
        {
            Node.SetActive(false);
            onHidden();
        });
    }

    /// <summary>
    /// For the lessons: brings their card into the view, on a list that stands still from now on, even for a finger that is moving it.
    /// None when the player has no such card to tap.
    /// </summary>
    protected UIButtonEvent? FindLessonCard()
    {
        var lessonCard = Grid.List.FirstOrDefault(static card =>
            card is { CardId: CardGrowth.LessonCardId, IsExpedition: false, IsFullyGrown: false });
        if (lessonCard is null) return null;
        Grid.SetInputEnable(false);
        return Grid.ScrollTo(lessonCard)?.GetButton();
    }

    /// <summary>Leaves the player one card to tap; the list moves again after that.</summary>
    protected void Focus(UIButtonEvent card, NaviTextKey[] words) => NavigationUI.Begin(card, () =>
    {
        Grid.SetInputEnable(true);
        NavigationUI.SkipEnd();
    }, words);

    void SetActiveEffect(bool isActive)
    {
        if (Grid != null) Grid.SetActiveEffect(isActive);
    }
}
