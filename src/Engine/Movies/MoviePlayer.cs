using System.Numerics;

namespace Velda.Engine;

public enum MovieStatus
{
    Stopped,
    Preparing,
    Ready,
    Playing,
    Ended,
    Error,
}

/// <summary>Plays a film on a square of one unit, which is seen from behind: the scale (-width, -height) shows it upright.</summary>
/// <remarks>Files are read and pictures unpacked on another thread, and each picture gets a frame
/// of its own to reach the graphics card.</remarks>
public sealed class MoviePlayer : SceneComponent
{
    const string SoundCategory = "movie";

    /// <summary>How fast the picture follows the sound when they drift apart, as a part of the difference a frame.</summary>
    const float SoundPull = 0.1f;

    /// <summary>A film that is loaded, as the graphics card needs it.</summary>
    sealed record Reel(Movie Movie, Texture[] Textures);

    static (string File, Task<Reel> Reel)? s_next;

    readonly Clip m_frame = new();
    readonly List<DrawItem> m_items = [];
    string? m_file;
    Reel? m_reel;
    Playback? m_sound;
    int m_uploaded;
    int m_loading;
    float m_volume = 1f;
    bool m_isPaused;

    public MovieStatus Status { get; private set; }

    /// <summary>Seconds into the film.</summary>
    public float Time { get; private set; }

    public float Seconds => m_reel?.Movie.Seconds ?? 0f;

    /// <summary>In the film's own pixels; one by one until it is loaded.</summary>
    public Vector2 Size => m_reel is { Movie: var movie } ? new(movie.Width, movie.Height) : Vector2.One;

    [SceneField] public bool Loops { get; set; }

    /// <summary>Its place among the panels.</summary>
    [SceneField] public int SortingOrder { get; set; }

    [SceneField]
    public float Volume
    {
        get => m_volume;
        set
        {
            m_volume = value;
            if (m_sound != null) m_sound.Volume = value;
        }
    }

    /// <summary>Holds picture and sound; the status stays <see cref="MovieStatus.Playing"/>.</summary>
    public bool IsPaused
    {
        get => m_isPaused;
        set
        {
            m_isPaused = value;
            if (m_sound != null) m_sound.IsPaused = value;
        }
    }

    /// <summary>Where films lie that are asked for by their name alone.</summary>
    public static string Folder { get; set; } = "";

    /// <summary>The film that will soon be played is loaded ahead; null forgets it.</summary>
    public static string? Next
    {
        set => s_next = value != null && PathOf(value) is var file && Movie.IsMovie(file) ? (file, Task.Run(() => Load(file))) : null;
    }

    static string PathOf(string film) => Path.Combine(Folder, film);

    /// <summary>Chooses the film; false when the file isn't there or is no film.</summary>
    public bool SetFile(string file)
    {
        Stop();
        FreePictures();
        file = PathOf(file);
        m_file = Movie.IsMovie(file) ? file : null;
        return m_file != null;
    }

    /// <summary>Loads the film; once the status is <see cref="MovieStatus.Ready"/> it can start without a pause.</summary>
    public void Prepare()
    {
        if (m_file is not { } file || Status == MovieStatus.Preparing) return;
        if (m_reel != null)
        {
            Status = MovieStatus.Ready;
            return;
        }
        Status = MovieStatus.Preparing;
        var loading = ++m_loading;
        var ahead = s_next?.File == file ? s_next?.Reel : null;
        s_next = null;
        MainThread.RunAside(() => ahead?.GetAwaiter().GetResult() ?? Load(file), reel =>
        {
            if (loading == m_loading) m_reel = reel;
        }, exception =>
        {
            Log.Exception(exception);
            if (loading == m_loading) Status = MovieStatus.Error;
        });
    }

    static Reel Load(string file)
    {
        var movie = Movie.Load(file);
        return new Reel(movie,
            [.. movie.Pictures.AsParallel().AsOrdered().Select(static picture => Texture.FromBytes(picture, "movie", isScaledDown: true))]);
    }

    /// <summary>Plays from the beginning; prepares first if need be.</summary>
    public void Play()
    {
        if (Status != MovieStatus.Ready) Prepare();
        (Time, m_startsWhenReady, IsPaused) = (0f, true, false);
    }

    bool m_startsWhenReady;

    public void Stop()
    {
        m_loading++;
        m_startsWhenReady = false;
        m_sound?.Stop();
        m_sound = null;
        Status = MovieStatus.Stopped;
        HideFrom(0);
    }

    /// <summary>Frees the pictures.</summary>
    public void FreePictures()
    {
        if (m_reel != null)
            foreach (var texture in m_reel.Textures) SceneObject.DestroyNow(texture);
        (m_reel, m_uploaded) = (null, 0);
    }

    protected override void OnLateUpdate()
    {
        if (Status == MovieStatus.Preparing) Upload();
        if (Status == MovieStatus.Ready && m_startsWhenReady) Begin();
        else if (Status == MovieStatus.Playing && !m_isPaused) Advance();
        if (Status is MovieStatus.Playing or MovieStatus.Ended) Show(m_reel!);
    }

    void Upload()
    {
        if (m_reel is not { } reel) return;
        if (m_uploaded < reel.Textures.Length) reel.Textures[m_uploaded++].Bind();
        else Status = MovieStatus.Ready;
    }

    void Begin()
    {
        m_startsWhenReady = false;
        Status = MovieStatus.Playing;
        if (m_reel!.Movie.Sound is { } wave)
            m_sound = SoundSystem.Mixer.Start(new Cue(m_file!, SoundCategory, 1f, [wave]),
                SoundSystem.Category(SoundCategory), Loops, volume: m_volume);
    }

    void Advance()
    {
        Time += Clock.RealDelta;
        if (m_sound is { Status: SoundStatus.Playing } && MathF.Abs((float)m_sound.Time - Time) < Seconds / 2)
            Time += ((float)m_sound.Time - Time) * SoundPull;
        if (Time < Seconds) return;
        if (Loops) Time %= Seconds;
        else (Time, Status) = (Seconds, MovieStatus.Ended);
    }

    void Show(Reel reel)
    {
        var toWorld = Transform.FlatWorld;
        m_frame.Set(toWorld, new Rect(-0.5f, -0.5f, 1f, 1f));
        var toSquare = Matrix3x2.CreateScale(-1f / reel.Movie.Width, -1f / reel.Movie.Height) * toWorld;
        var shown = 0;
        for (var i = 0; i < reel.Movie.Layers.Count; i++)
        {
            var layer = reel.Movie.Layers[i];
            if (layer.Find(Time, out var state)) Show(Item(shown++), layer, reel.Textures[layer.Picture], state, toSquare);
        }
        HideFrom(shown);
    }

    DrawItem Item(int index)
    {
        if (index == m_items.Count) m_items.Add(new DrawItem { Owner = Transform, Clip = m_frame });
        var item = m_items[index];
        item.Order = new DrawOrder(Panel: SortingOrder, Depth: index);
        item.Layer = Node.Layer;
        DrawList.Scene.Add(item);
        return item;
    }

    static void Show(DrawItem item, MovieLayer layer, Texture texture, in MovieKey state, in Matrix3x2 toWorld)
    {
        item.Texture = texture;
        item.Material = layer.IsAdditive ? Material.Additive : Material.Normal;
        var place = Matrix3x2.CreateScale(state.Scale) * Matrix3x2.CreateRotation(
            state.Turn * MathF.PI / 180f) * Matrix3x2.CreateTranslation(state.Place) * toWorld;
        var (x, y) = (texture.Width / 2f, texture.Height / 2f);
        var color = (Color.White with { A = state.Alpha }).ToBytes();
        var corners = item.SetQuads(1);
        corners[0] = new Vertex(Vector2.Transform(new Vector2(-x, y), place), new Vector2(0f, 0f), color);
        corners[1] = new Vertex(Vector2.Transform(new Vector2(x, y), place), new Vector2(1f, 0f), color);
        corners[2] = new Vertex(Vector2.Transform(new Vector2(x, -y), place), new Vector2(1f, 1f), color);
        corners[3] = new Vertex(Vector2.Transform(new Vector2(-x, -y), place), new Vector2(0f, 1f), color);
    }

    void HideFrom(int index)
    {
        for (var i = index; i < m_items.Count; i++) DrawList.Scene.Remove(m_items[i]);
    }

    protected override void OnDisabled()
    {
        m_sound?.IsPaused = true;
        HideFrom(0);
    }

    protected override void OnEnabled() => m_sound?.IsPaused = m_isPaused;

    protected override void OnDestroyed()
    {
        Stop();
        FreePictures();
    }
}
