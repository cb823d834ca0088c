/*
 * Puts a story's pictures on the stage and takes them off: backgrounds, stills, effects and a
 * cover of plain colour. Commands that take time override Play and pass a callback along, so that
 * each step begins when the one before it reports back; those done at once override Act. Fades and
 * moves run through Over, which hands a growing share to a setter. A background change needs two
 * layers, a front that fades and a back that holds what remains, and the order of loading them
 * keeps the swap unseen.
 */
using static Velda.Field;

namespace Adv;

/// <summary>Changes from the background in its first field to that in its second, which lies behind it meanwhile.</summary>
public abstract class BackgroundChangeCommand(CommandArugments args) : AdvCommand(args)
{
    /// <summary>
    /// Gives the alpha of the back layer for a share of the fade, while the front gets 1 - share.
    /// At share 0.25 the front stands at 0.75, and the back at 1 for a fade-out or 0.25 for a
    /// cross-fade.
    /// </summary>
    protected abstract float AlphaOfNew(float share);

    protected sealed override void Play()
    {
        // Both rows must be found before anything is shown. The old picture goes to the front
        // first, so that it hides the back while the new one is put there; the other way round the
        // new one would flash up before the fade.
        if (HasBackground(1, out var old) && HasBackground(2, out var next))
            Stage.ShowBackgroundFront(old, Then(() => Stage.ShowBackground(next, Then(Fade))));
    }

    /// <summary>
    /// Begins once both layers are in place. A missing third field means the stage's own fade time.
    /// </summary>
    void Fade() => Over(Number(3, Stage.FadeTime), share =>
    {
        Stage.SetBackgroundFrontFadeAlpha(1f - share);
        Stage.SetBackgroundFadeAlpha(AlphaOfNew(share));
    }, HideFrontAndEnd);
}

[Fields(Background)]
public sealed class ShowBackgroundCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        // The stage gets End as its callback, so the command lasts until the background is shown.
        if (HasBackground(1, out var row)) Stage.ShowBackground(row, End);
    }
}

public sealed class HideBackgroundCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => Stage.HideBackground();
}

/// <summary>Over whatever shows.</summary>
[Fields(Background, Optional | Numeric)]
public sealed class FadeInBackgroundCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        if (!HasBackground(1, out var row)) return;
        // The picture fades in on the front layer, over what the back still shows. Then the same
        // row goes to the back, and after that the front is hidden; hiding it sooner would bare
        // the old background for a moment.
        Stage.ShowBackgroundFront(row, Then(() =>
            Over(Number(2, Stage.FadeTime), Stage.SetBackgroundFrontFadeAlpha, () => Stage.ShowBackground(row, Then(HideFrontAndEnd)))));
    }
}

[Fields(Background, Background, Optional | Numeric)]
public sealed class FadeOutBackgroundCommand(CommandArugments args) : BackgroundChangeCommand(args)
{
    /// <summary>
    /// The new picture is opaque from the first step, and the fading front simply uncovers it.
    /// </summary>
    protected override float AlphaOfNew(float share) => 1f;
}

[Fields(Background, Background, Optional | Numeric)]
public sealed class CrossFadeBackgroundCommand(CommandArugments args) : BackgroundChangeCommand(args)
{
    /// <summary>
    /// Both layers change together: halfway, each stands at 0.5.
    /// </summary>
    protected override float AlphaOfNew(float share) => share;
}

/// <summary>Pans from one offset (x, y) to another, in units from the picture's middle, over seconds.</summary>
[Fields(Optional | Numeric, Optional | Numeric, Optional | Numeric, Optional | Numeric, Optional | Numeric)]
public sealed class MoveBackgroundCommand(CommandArugments args) : AdvCommand(args)
{
    const float UsualSeconds = 2f;

    protected override void Play()
    {
        Vector2 from = new(Number(1, 0f), Number(2, 0f)), to = new(Number(3, 0f), Number(4, 0f));
        // The pan starts at the given offset, not where the background stands now. From (0, 0) to
        // (100, 40), share 0.25 gives (25, 10). A missing coordinate counts as 0, the middle.
        Over(Number(5, UsualSeconds), share => Stage.SetBackgroundOffset(Vector2.Lerp(from, to, share)));
    }
}

/// <summary>To a scale, over seconds.</summary>
[Fields(Optional | Numeric, Optional | Numeric)]
public sealed class ZoomBackgroundCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        // The starting zoom is read once, before the first step changes it; read anew at each
        // step, it would make the zoom speed up. Without a first field the camera goes back to 1.
        var (from, to) = (Cameras.GetBgCameraZoom(), Number(1, 1f));
        Over(Number(2, Cameras.ZoomTime), share => Cameras.SetBgCameraZoom(float.Lerp(from, to, share)));
    }
}

[Fields(Still)]
public sealed class ShowOnePictureCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play() => ShowStill(End);
}

public sealed class HideOnePictureCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => Stage.HideOnePicture();
}

[Fields(Still, Optional | Numeric)]
public sealed class FadeInOnePictureCommand(CommandArugments args) : AdvCommand(args)
{
    /// <summary>
    /// The fade waits until the still is shown, and the share serves directly as its alpha.
    /// </summary>
    protected override void Play() => ShowStill(() => Over(Number(2, Stage.FadeTime), Stage.SetOnePictureFadeAlpha));
}

[Fields(Still, Optional | Numeric)]
public sealed class FadeOutOnePictureCommand(CommandArugments args) : AdvCommand(args)
{
    /// <summary>
    /// The still in the first field is shown before it fades, so the command must name the picture
    /// that is to go.
    /// </summary>
    protected override void Play() => ShowStill(Fade);

    void Fade() => Over(Number(2, Stage.FadeTime), static share => Stage.SetOnePictureFadeAlpha(1f - share), () =>
    {
        // With a closing callback of its own the command has to call End itself, here after the
        // picture is hidden.
        Stage.HideOnePicture();
        End();
    });
}

[Fields(Effect, Optional | Position)]
public sealed class PlayEffectCommand(CommandArugments args) : AdvCommand(args)
{
    /// <summary>
    /// The 2 is the number of the field that may hold the position; in AnimationEffectCommand the
    /// state stands there, so it passes 3.
    /// </summary>
    protected override void Play() => ShowEffect(2, End);
}

[Fields(Effect)]
public sealed class StopEffectCommand(CommandArugments args) : InstantCommand(args)
{
    protected override void Act() => Stage.StopEffect(Text(1));
}

/// <summary>Shows an effect and waits for a state of its animator.</summary>
[Fields(Effect, State, Optional | Position)]
public sealed class AnimationEffectCommand(CommandArugments args) : AdvCommand(args)
{
    const float AlmostOver = 0.95f;

    protected override void Play() => ShowEffect(3, () =>
    {
        // The animator is looked up inside the callback, because the effect has to be on the stage
        // first.
        if (Has(Stage.AnimationEffect(Text(1), Text(2)), 2, out var animator)) EndWith(animator, AlmostOver);
    });
}

/// <summary>Covers the story with a colour.</summary>
[Fields(Colour, Optional | Numeric)]
public sealed class FadeInCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        // Nothing here removes the colour afterwards, so the cover stays until another command
        // changes it.
        if (HasColour(1, out var colour)) Over(Number(2, Stage.FadeTime), share => Stage.SetFadeColor(colour.Fade(share)));
    }
}

/// <summary>Takes the cover away.</summary>
[Fields(Colour, Optional | Numeric)]
public sealed class FadeOutCommand(CommandArugments args) : AdvCommand(args)
{
    protected override void Play()
    {
        // The fade starts from the full colour in its own field, not from the cover on screen, so
        // another colour than that of the cover would make it jump.
        if (HasColour(1, out var colour)) Over(Number(2, Stage.FadeTime), share => Stage.SetFadeColor(colour.Fade(1f - share)));
    }
}
