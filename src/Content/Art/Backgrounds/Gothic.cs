/*
 * Paints towers, halls, houses and ramparts from a few shared parts: Wall, Spire, Edge and Window.
 * Each building is drawn from back to front at once, standing on foot with x as its middle, and
 * nothing is remembered about it afterwards. The tones come from one Stonework. Towers, halls and
 * houses compare their x with moonX to choose the side that catches the light, and hand this on to
 * their parts as 1 for right or -1 for left. The random sequence is shared by the whole object, so
 * the order of calls is part of the picture.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The tones of a building at its distance: stone, the haze at its foot, moonlit edges, lit windows.</summary>
public sealed record Stonework(string Stone, string Haze, string Edge, string Window, float Lit = .55f)
{
    /// <summary>No light burns behind the windows.</summary>
    public bool IsDark { get; init; }

    /// <summary>
    /// The tones are parsed from text at each read, so a text that is no colour throws when a
    /// building first needs the tone, not when the record is created.
    /// </summary>
    public SKColor StoneTone => SKColor.Parse(Stone);
    public SKColor HazeTone => SKColor.Parse(Haze);
    public SKColor EdgeTone => SKColor.Parse(Edge);
    public SKColor WindowTone => SKColor.Parse(Window);
}

/// <summary>Castles and churches out of towers, walls and gables. The light comes from the moon behind them.</summary>
public sealed class Gothic(SKCanvas canvas, Stonework tones, float moonX, int seed)
{
    /// <summary>
    /// One sequence for all buildings of this object. Wall takes numbers for its joints, and how
    /// many depends on the wall's proportions, so adding, moving up or resizing one building
    /// changes the windows and joints of those drawn after it.
    /// </summary>
    readonly Random random = new(seed);

    /// <summary>A round tower with a gallery and a steep roof.</summary>
    public void Tower(float x, float foot, float width, float height, float roof)
    {
        var (top, half) = (foot - height, width / 2);
        // Left of the moon the right side is lit; at the moon's own x or beyond it, the left side.
        var lightSide = x < moonX ? 1 : -1;
        Wall(SKRect.Create(x - half, top, width, height), lightSide);

        // 1.22 times as wide as the shaft and centred on it. The slanted piece below carries it
        // from the shaft, from .4 widths under the top up to the gallery's lower rim at .24.
        var gallery = SKRect.Create(x - half * 1.22f, top - width * .1f, width * 1.22f, width * .34f);
        canvas.Fill(Figures.Polygon((x - half, gallery.Bottom + width * .16f), (x + half, gallery.Bottom + width * .16f),
            (gallery.Right, gallery.Bottom), (gallery.Left, gallery.Bottom)), tones.StoneTone.Darken(.25f));
        canvas.Fill(gallery, Ink.Across(gallery, tones.StoneTone.Darken(.1f), tones.StoneTone.Mix(tones.EdgeTone, .12f),
            tones.StoneTone.Darken(.2f)));
        // Five battlements of a tenth of the gallery's width, spaced by a fifth. They are slightly
        // taller than their rise above the gallery, so no gap shows between them.
        for (var i = 0; i < 5; i++)
            canvas.Fill(SKRect.Create(gallery.Left + gallery.Width * (.06f + i * .2f), gallery.Top - width * .09f, gallery.Width * .1f,
                width * .1f), tones.StoneTone);
        Edge(lightSide > 0 ? gallery.Right : gallery.Left, gallery.Top, gallery.Bottom, lightSide, width * .05f);
        // Spire widens its foot by 1.12 once more, so the eaves reach 1.12 * 1.12 = 1.25 halves
        // and just pass the gallery's 1.22.
        Spire(x, gallery.Top, half * 1.12f, roof, lightSide);
        Windows(x, top + width * .5f, width, height - width * .5f);
    }

    /// <summary>A gabled hall with a round window over its door.</summary>
    public void Hall(float x, float foot, float width, float height)
    {
        var (top, half, gable) = (foot - height, width / 2, width * .62f);
        var lightSide = x < moonX ? 1 : -1;
        Wall(SKRect.Create(x - half, top, width, height), lightSide);
        var front = Figures.Polygon((x - half * 1.06f, top), (x, top - gable), (x + half * 1.06f, top));
        canvas.Fill(front, Ink.Down(front.Bounds, tones.StoneTone.Mix(tones.EdgeTone, .1f), tones.StoneTone));
        canvas.Line(x, top - gable, x + lightSide * half * 1.06f, top, width * .022f, tones.EdgeTone.Fade(.85f));
        canvas.Line(x, top - gable, x, top - gable - width * .22f, width * .018f, tones.StoneTone);
        canvas.Line(x - width * .05f, top - gable - width * .13f, x + width * .05f, top - gable - width * .13f, width * .018f,
            tones.StoneTone);
        // Covers the line where wall and gable meet, from .15 widths above top to .27 below, so it
        // has to follow both.
        RoseWindow(x, top + width * .06f, width * .21f);
        // The middle window is taller and ends a full width below top (.48 + .52), so height
        // should be at least width. These windows are drawn whatever Lit says.
        foreach (var side in new[] { -1, 0, 1 })
            Window(x + side * width * .27f, top + width * .48f, width * .13f, width * (side == 0 ? .52f : .42f));
        // The corner piers come last and hide the ends of wall and gable. Each is a narrow Wall
        // with its own Spire.
        foreach (var side in new[] { -1, 1 })
        {
            var pier = SKRect.Create(x + side * half - width * .05f, top - width * .12f, width * .1f, height + width * .12f);
            Wall(pier, lightSide);
            Spire(pier.MidX, pier.Top, width * .07f, width * .3f, lightSide);
        }
    }

    /// <summary>A timbered town house under a steep roof.</summary>
    public void House(float x, float foot, float width, float height)
    {
        var (top, half, roof) = (foot - height, width / 2, width * (.72f + random.NextSingle() * .3f));
        var lightSide = x < moonX ? 1 : -1;
        Wall(SKRect.Create(x - half, top, width, height), lightSide);
        // One round per storey, while at least .2 widths remain above the foot. Width 50 and
        // height 60 give beams at 2 and 33 below the top; the next, at 64, is past the limit of
        // 50.
        for (var floor = top + width * .04f; floor < foot - width * .2f; floor += width * .62f)
        {
            canvas.Fill(SKRect.Create(x - half * 1.05f, floor, width * 1.05f, width * .05f), tones.StoneTone.Darken(.5f));
            foreach (var side in new[] { -1, 1 })
            {
                // A number is taken even when no window follows. Lit is thus the chance of each
                // window, and a miss leaves bare wall, not a dark pane.
                if (random.NextSingle() < tones.Lit)
                    Window(x + side * width * .23f, floor + width * .17f, width * .17f, width * .3f);
                canvas.Line(x + side * half * .96f, floor, x + side * half * .96f, floor + width * .6f, width * .045f,
                    tones.StoneTone.Darken(.5f));
            }
            canvas.Line(x, floor, x, floor + width * .6f, width * .03f, tones.StoneTone.Darken(.5f));
        }
        // Drawn after the storeys so that the overhanging eaves cover the top of the wall.
        var gable = Figures.Polygon((x - half * 1.16f, top + width * .05f), (x, top - roof), (x + half * 1.16f, top + width * .05f));
        var slate = tones.StoneTone.Mix(SKColor.Parse("#3A1C5C"), .35f).Darken(.2f);
        canvas.Fill(gable, Ink.Between(new(x - lightSide * half, top), new(x + lightSide * half, top), (0, slate.Darken(.4f)), (.7f, slate),
            (1, slate.Mix(tones.EdgeTone, .3f))));
        canvas.Line(x, top - roof, x + lightSide * half * 1.16f, top + width * .05f, width * .025f, tones.EdgeTone.Fade(.85f));
        Window(x, top - roof * .46f, width * .15f, width * .26f);
    }

    /// <summary>A wall with battlements.</summary>
    public void Rampart(float left, float right, float foot, float height, float tooth)
    {
        var box = new SKRect(left, foot - height, right, foot);
        canvas.Fill(box, Ink.Down(box, tones.StoneTone.Mix(tones.EdgeTone, .06f), tones.StoneTone.Mix(tones.HazeTone, .7f)));
        // A tooth is set only if more than half of it fits before right. A wall 100 long with
        // tooth 10 gets teeth at 0, 18, 36, 54, 72 and 90. tooth must be above zero, as it is also
        // the step.
        for (var x = left; x < right - tooth * .5f; x += tooth * 1.8f)
        {
            // The extra 1 reaches into the wall and closes the seam.
            canvas.Fill(SKRect.Create(x, box.Top - tooth, tooth, tooth + 1), tones.StoneTone);
            canvas.Fill(SKRect.Create(x, box.Top - tooth, tooth, tooth * .12f), tones.EdgeTone.Fade(.55f));
        }
    }

    public void RoseWindow(float x, float y, float radius)
    {
        if (tones.IsDark) canvas.Dot(x, y, radius, DarkGlass(SKRect.Create(x - radius, y - radius, radius * 2, radius * 2)));
        else
        {
            canvas.Dot(x, y, radius * 1.6f, tones.WindowTone.Fade(.35f), radius * .5f, SKBlendMode.Screen);
            canvas.Dot(x, y, radius,
                Ink.Around(new(x, y), radius, tones.WindowTone.Lighten(.5f), tones.WindowTone, tones.WindowTone.Mix(Palette.Crimson, .6f)));
        }
        // Twelve turns of 30 degrees, each with a bar and a small circle. The circles' centres lie
        // .37 radii apart and the circles are .34 across, so the .05 stroke closes them to a ring.
        for (var spoke = 0; spoke < 12; spoke++)
            canvas.At(x, y, 1, spoke * 30, () =>
            {
                canvas.Line(0, 0, 0, radius, radius * .06f, tones.StoneTone.Darken(.2f));
                canvas.Stroke(Figures.Circle(0, radius * .72f, radius * .17f), radius * .05f, tones.StoneTone.Darken(.2f));
            });
        canvas.Stroke(Figures.Circle(x, y, radius * .42f), radius * .07f, tones.StoneTone.Darken(.2f));
        canvas.Stroke(Figures.Circle(x, y, radius), radius * .12f, tones.StoneTone.Mix(tones.EdgeTone, .3f));
    }

    void Wall(SKRect box, int lightSide)
    {
        var (dark, pale) = (tones.StoneTone.Darken(.22f), tones.StoneTone.Mix(tones.EdgeTone, .2f));
        canvas.Fill(box, lightSide > 0 ? Ink.Across(box, dark, tones.StoneTone, pale) : Ink.Across(box, pale, tones.StoneTone, dark));
        // Joints at uneven distances. Each end moves inwards by less than half the width, so left
        // stays left of right. A narrow wall gets more joints for its height, since the step
        // follows the width.
        for (var y = box.Top + box.Width * .3f; y < box.Bottom; y += box.Width * (.12f + random.NextSingle() * .06f))
            canvas.Line(box.Left + random.NextSingle() * box.Width * .5f, y, box.Right - random.NextSingle() * box.Width * .5f, y,
                box.Width * .012f, tones.StoneTone.Darken(.5f).Fade(.35f));
        Edge(lightSide > 0 ? box.Right : box.Left, box.Top, box.Bottom, lightSide, box.Width * .05f);
        // The haze goes over joints and edge as well, nearly solid at the foot, so that the
        // building fades into the distance there.
        canvas.Fill(box, Ink.Down(box, (0, tones.HazeTone.Fade(0)), (.3f, tones.HazeTone.Fade(.05f)), (1, tones.HazeTone.Fade(.95f))));
    }

    void Spire(float x, float foot, float half, float height, int lightSide)
    {
        var tip = foot - height;
        var roof = Figures.Build(path =>
        {
            // The control points lie well inside a straight line from tip to eaves, which bends
            // the sides inwards and flares the foot. The lower rim sags a little, as on a round
            // roof.
            path.MoveTo(x, tip);
            path.QuadTo(x + half * .35f, foot - height * .32f, x + half * 1.12f, foot);
            path.QuadTo(x, foot + half * .16f, x - half * 1.12f, foot);
            path.QuadTo(x - half * .35f, foot - height * .32f, x, tip);
            path.Close();
        });
        var slate = tones.StoneTone.Mix(SKColor.Parse("#3A1C5C"), .4f);
        canvas.Fill(roof, Ink.Between(new(x - lightSide * half, foot), new(x + lightSide * half, foot), (0, slate.Darken(.4f)),
            (.55f, slate), (.8f, slate.Mix(tones.EdgeTone, .22f)), (1, slate.Mix(tones.EdgeTone, .42f))));
        canvas.Inside(roof, () =>
        {
            // Thirteen rows of slates, drawn wider than the roof; the clip to the roof cuts their
            // ends to its outline.
            for (var row = 1; row < 14; row++)
            {
                var y = tip + height * row / 14;
                canvas.Stroke(Figures.Build(path =>
                    { path.MoveTo(x - half * 1.3f, y - half * .08f); path.QuadTo(x, y + half * .16f, x + half * 1.3f, y - half * .08f); }),
                    half * .024f, slate.Darken(.55f).Fade(.5f));
            }
        });
        // Repeats the lit side of the outline a little further in. The minimum of .6 keeps the
        // line visible on small roofs.
        canvas.Stroke(Figures.Build(path =>
            { path.MoveTo(x, tip); path.QuadTo(x + lightSide * half * .35f, foot - height * .32f, x + lightSide * half * 1.1f, foot); }),
            Math.Max(.6f, half * .055f), tones.EdgeTone.Fade(.9f));
        canvas.Line(x, tip + 1, x, tip - half * .5f, Math.Max(.6f, half * .07f), tones.StoneTone);
        canvas.Dot(x, tip - half * .12f, half * .1f, tones.EdgeTone);
        // Only larger roofs have a window. Tower passes .56 of its width as half, so its width
        // must be above about 16.
        if (half > 9)
            Window(x, foot - height * .3f, half * .26f, half * .5f);
    }

    /// <summary>
    /// x is the outer rim; the strip lies inwards from it and fades out towards the bottom.
    /// </summary>
    void Edge(float x, float top, float bottom, int side, float width)
    {
        var strip = side > 0 ? new SKRect(x - width, top, x, bottom) : new SKRect(x, top, x + width, bottom);
        canvas.Fill(strip, Ink.Down(strip, tones.EdgeTone.Fade(.95f), tones.EdgeTone.Fade(0)));
    }

    void Windows(float x, float top, float width, float height)
    {
        // With 2f the middle of two columns falls between them, at -.14 and .14 widths; three
        // stand at -.28, 0 and .28. Rows begin only in the upper 72 percent, which keeps the hazy
        // foot free.
        var columns = width > 44 ? 3 : width > 20 ? 2 : 1;
        var (wide, tall) = (width * .13f, width * .3f);
        for (var y = top; y < top + height * .72f; y += tall * 1.9f)
            for (var column = 0; column < columns; column++)
                if (random.NextSingle() < tones.Lit)
                    Window(x + (column - (columns - 1) / 2f) * width * .28f, y, wide, tall);
    }

    /// <summary>Only the sky is mirrored in it.</summary>
    Ink DarkGlass(SKRect pane) => Ink.Down(pane, tones.StoneTone.Darken(.3f).Mix(tones.WindowTone, .25f), tones.StoneTone.Darken(.75f));

    /// <summary>
    /// x is the middle and y the top. IsDark changes only the glass and takes no random number, so
    /// a dark and a lit building with the same seed and calls have their windows in the same
    /// places.
    /// </summary>
    void Window(float x, float y, float width, float height)
    {
        var pane = Figures.Lancet(SKRect.Create(x - width / 2, y, width, height));
        if (tones.IsDark) canvas.Fill(pane, DarkGlass(pane.Bounds));
        else
        {
            canvas.Fill(pane, tones.WindowTone.Fade(.5f), width * .7f, SKBlendMode.Screen);
            canvas.Fill(pane, Ink.Down(pane.Bounds, tones.WindowTone.Lighten(.25f), tones.WindowTone.Lighten(.6f), tones.WindowTone));
        }
        // Below a width of 4 the bars would be thinner than .36, so the pane stays plain.
        if (width < 4)
            return;
        canvas.Line(x, y, x, y + height, width * .09f, tones.StoneTone.Darken(.3f));
        canvas.Line(x - width / 2, y + height * .55f, x + width / 2, y + height * .55f, width * .09f, tones.StoneTone.Darken(.3f));
        canvas.Stroke(pane, width * .12f, tones.StoneTone.Darken(.3f));
    }
}
