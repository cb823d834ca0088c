/*
 * Simulates particles on the CPU and draws each as one quad. OnLateUpdate first lets Throw add
 * what bursts and rate have due, then Move ages, moves and removes particles; Draw later writes
 * the survivors into the draw item. All of them share m_particles, whose first m_count slots are
 * the live ones. Places and velocities are in the node's space, or in the world's if StaysInWorld
 * is set, and Add, Move and Draw must agree on that.
 */
using System.Numerics;

namespace Velda.Engine;

public enum EmitterShape
{
    Point,

    /// <summary>Anywhere in a circle of the width of <see cref="ParticleSystem.ShapeSize"/>.</summary>
    Circle,

    /// <summary>On the circle's edge, moving outwards.</summary>
    Ring,
    /// <summary>
    /// ShapeSize is the full width and height: 10, 4 gives places from -5, -2 to 5, 2.
    /// </summary>
    Box,
}

/// <summary>Throws many small pictures: sparks, petals, light. Ranges are "from to"; one number holds for all.</summary>
public sealed class ParticleSystem : EffectRenderer
{
    Particle[] m_particles = [];
    /// <summary>
    /// Live particles fill the slots below this without gaps, but not in order of age.
    /// </summary>
    int m_count;
    /// <summary>
    /// Seconds into the current round; negative while StartDelay runs down.
    /// </summary>
    float m_time;
    /// <summary>
    /// The fraction of a particle carried to the next frame: at Rate 10 and 0.016 s a frame adds
    /// 0.16, so the seventh reaches 1.12, throws one and keeps 0.12.
    /// </summary>
    float m_owed;
    /// <summary>
    /// Index of the next burst to throw. Throw stops at the first one not yet due, so Bursts must
    /// be in order of time.
    /// </summary>
    int m_bursts;
    bool m_isPlaying;

    [SceneField] public Sprite? Sprite { get; set; }

    /// <summary>Starts by itself when its node is switched on.</summary>
    [SceneField] public bool PlaysOnEnable { get; set; } = true;
    [SceneField] public float Duration { get; set; } = 1f;
    [SceneField] public bool IsLooping { get; set; }
    [SceneField] public float StartDelay { get; set; }

    /// <summary>New particles a second.</summary>
    [SceneField] public float Rate { get; set; }

    /// <summary>Many at once: pairs of time and number.</summary>
    [SceneField] public Vector2[] Bursts { get; set; } = [];
    /// <summary>
    /// A cap on live particles; Add drops those beyond it instead of putting them off.
    /// </summary>
    [SceneField] public int Most { get; set; } = 200;

    [SceneField] public EmitterShape Shape { get; set; }
    [SceneField] public Vector2 ShapeSize { get; set; }

    /// <summary>Degrees, from the right and up; and how far they may stray to both sides.</summary>
    [SceneField] public float Direction { get; set; } = 90f;
    [SceneField] public float Spread { get; set; } = 180f;

    [SceneField] public Vector2 Lifetime { get; set; } = Vector2.One;
    [SceneField] public Vector2 StartSpeed { get; set; }
    [SceneField] public Vector2 StartSize { get; set; } = new(32f, 32f);

    /// <summary>A particle's height by its width.</summary>
    [SceneField] public float Aspect { get; set; } = 1f;
    [SceneField] public Vector2 StartRotation { get; set; }

    /// <summary>Particles point where they fly, as sparks do.</summary>
    [SceneField] public bool FacesTravel { get; set; }

    /// <summary>Degrees a second.</summary>
    [SceneField] public Vector2 Spin { get; set; }
    /// <summary>
    /// Added to the velocity each second, along the world's axes if StaysInWorld is set, otherwise
    /// along the node's.
    /// </summary>
    [SceneField] public Vector2 Force { get; set; }

    /// <summary>The share of its speed that a particle loses in a second.</summary>
    [SceneField] public float Drag { get; set; }
    [SceneField] public Color StartColor { get; set; } = Color.White;
    [SceneField] public Gradient? ColorOverLife { get; set; }
    [SceneField] public Curve? SizeOverLife { get; set; }

    /// <summary>Particles stay where they are when the node moves on.</summary>
    [SceneField] public bool StaysInWorld { get; set; }

    /// <summary>Throws its bursts wherever a particle of this system ends.</summary>
    [SceneField] public ParticleSystem? AtEnd { get; set; }

    /// <summary>The speed of everything in it.</summary>
    [SceneField] public float SimulationSpeed { get; set; } = 1f;
    [SceneField] public bool IgnoresTimeScale { get; set; }

    public bool IsPaused { get; private set; }
    public int Count => m_count;

    public void Play(bool withChildren = true) => ForEach(withChildren, static p =>
    {
        // A paused system keeps its time and goes on from there; any other starts its round anew,
        // while particles already in flight stay.
        if (!p.IsPaused) (p.m_time, p.m_owed, p.m_bursts) = (-p.StartDelay, 0f, 0);
        (p.m_isPlaying, p.IsPaused) = (true, false);
    });

    /// <summary>No new particles; those that are there live on.</summary>
    public void Stop(bool withChildren = true) => ForEach(withChildren, static p => (p.m_isPlaying, p.IsPaused) = (false, false));

    public void Pause(bool withChildren = true) => ForEach(withChildren, static p => p.IsPaused = true);

    /// <summary>Goes on after a pause, without starting anew what had ended.</summary>
    public void Resume() => IsPaused = false;

    public void Clear(bool withChildren = true) => ForEach(withChildren, static p =>
    {
        p.m_count = 0;
        // Empties the draw item at once, as a hidden system gets no Draw that would do it.
        p.Item.SetQuads(0);
    });

    /// <summary>Something is to be seen, or still to come.</summary>
    public bool IsAlive(bool withChildren = true)
    {
        if (m_count > 0 || m_isPlaying) return true;
        return withChildren && Node.GetComponentsInChildren<ParticleSystem>().Any(static p => p.IsAlive(withChildren: false));
    }

    void ForEach(bool withChildren, Action<ParticleSystem> action)
    {
        action(this);
        if (!withChildren) return;
        foreach (var other in Node.GetComponentsInChildren<ParticleSystem>())
            if (other != this) action(other);
    }

    /// <summary>Throws a number of particles now, whether or not it plays.</summary>
    public void Emit(int count)
    {
        for (; count > 0; count--) Add(Vector2.Zero);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Leaves the children out, so that each follows its own PlaysOnEnable.
        if (PlaysOnEnable) Play(withChildren: false);
    }

    protected override void OnDisabled()
    {
        // The pause has to go too, or the next Play would take up the old time instead of starting
        // anew.
        base.OnDisabled();
        (m_count, m_isPlaying, IsPaused) = (0, false, false);
    }

    protected override void OnLateUpdate()
    {
        // A stopped system still gets past this while particles are left, so they can finish their
        // lives.
        if (IsPaused || m_count == 0 && !m_isPlaying) return;
        var seconds = (IgnoresTimeScale ? Clock.RealDelta : Clock.Delta) * SimulationSpeed;
        if (m_isPlaying) Throw(seconds);
        Move(seconds);
    }

    void Throw(float seconds)
    {
        m_time += seconds;
        // Leaves before m_owed grows, so the delay builds up no particles to throw afterwards.
        if (m_time < 0f) return;
        while (m_bursts < Bursts.Length && Bursts[m_bursts].X <= m_time) Emit((int)Bursts[m_bursts++].Y);
        m_owed += Rate * seconds;
        Emit((int)m_owed);
        m_owed -= (int)m_owed;
        if (m_time < Duration) return;
        // Carries the overshoot into the next round: with Duration 1, a time of 1.02 becomes 0.02.
        // StartDelay is not repeated.
        if (IsLooping) (m_time, m_bursts) = (m_time - Duration, 0);
        else m_isPlaying = false;
    }

    void Add(Vector2 offset)
    {
        if (m_count >= Most) return;
        if (m_particles.Length == 0) m_particles = new Particle[Most];
        var (place, angle) = Place();
        place += offset;
        var velocity = Turn(angle) * Pick(StartSpeed);
        if (StaysInWorld)
        {
            // TransformNormal leaves out the node's position, which belongs to a place but not to
            // a velocity.
            var world = Transform.FlatWorld;
            (place, velocity) = (Vector2.Transform(place, world), Vector2.TransformNormal(velocity, world));
        }
        m_particles[m_count++] = new Particle
        {
            Place = place,
            Velocity = velocity,
            Life = MathF.Max(0.001f, Pick(Lifetime)),
            Size = Pick(StartSize),
            Rotation = Pick(StartRotation),
            Spin = Pick(Spin),
        };
    }

    (Vector2 Place, float Angle) Place()
    {
        var angle = Direction + Chance.Range(-Spread, Spread);
        switch (Shape)
        {
            // The root spreads places evenly over the area: the inner half of the radius holds a
            // quarter of the circle, and a chance of 0.25 leads just to that half.
            case EmitterShape.Circle: return (Turn(Chance.Range(0f, 360f)) * MathF.Sqrt(Chance.Value) * ShapeSize / 2f, angle);
            case EmitterShape.Ring:
                // One angle serves for both place and flight, so Direction and Spread have no
                // effect here.
                var outwards = Chance.Range(0f, 360f);
                return (Turn(outwards) * ShapeSize / 2f, outwards);
            case EmitterShape.Box: return (new Vector2(Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f)) * ShapeSize, angle);
            default: return (Vector2.Zero, angle);
        }
    }

    static Vector2 Turn(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180f);
        return new Vector2(cos, sin);
    }

    /// <summary>One number written means all alike: then the second is 0.</summary>
    static float Pick(Vector2 range) => range.Y == 0f ? range.X : Chance.Range(range.X, range.Y);

    void Move(float seconds)
    {
        // Drag 2 over 0.1 s keeps 0.8 of the speed. The floor of 0 stops a long frame from turning
        // the flight round.
        var keep = MathF.Max(0f, 1f - Drag * seconds);
        // Counts down because a dead particle's slot takes the last live one, which has normally
        // had its step by then; counting up would skip it.
        for (var i = m_count - 1; i >= 0; i--)
        {
            ref var particle = ref m_particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                // Must come before the slot is overwritten, as it needs the place where the
                // particle ended. BurstAt expects world coordinates.
                if (AtEnd != null) AtEnd.BurstAt(StaysInWorld ? particle.Place : Vector2.Transform(particle.Place, Transform.FlatWorld));
                particle = m_particles[--m_count];
                continue;
            }
            particle.Velocity = particle.Velocity * keep + Force * seconds;
            particle.Place += particle.Velocity * seconds;
            particle.Rotation += particle.Spin * seconds;
        }
    }

    void BurstAt(Vector2 world)
    {
        // A node scaled to zero has no inverse; the burst then starts from the node's own origin.
        var local = Matrix3x2.Invert(Transform.FlatWorld, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;
        foreach (var burst in Bursts)
            for (var left = (int)burst.Y; left > 0; left--) Add(local);
    }

    protected override void Draw()
    {
        (Item.Material, Item.Texture) = (Material, Sprite?.Texture);
        // Comes before the return so that a count of 0 also clears the quads of the frame before.
        var vertices = Item.SetQuads(m_count);
        if (m_count == 0) return;
        var uv = Sprite?.Uv ?? new Rect(0, 0, 1, 1);
        var toWorld = Transform.FlatWorld;
        // Particles in the world take only a uniform size from the node, not its turn or place: a
        // scale of 2 by 8 has determinant 16 and gives 4.
        if (StaysInWorld) toWorld = Matrix3x2.CreateScale(MathF.Sqrt(MathF.Abs(toWorld.GetDeterminant())));
        var startColor = StartColor * Shade;
        for (var i = 0; i < m_count; i++)
        {
            ref readonly var particle = ref m_particles[i];
            // Stays below 1, as Move removes whatever reaches its Life, and Add keeps Life at
            // 0.001 or more, so this never divides by zero.
            var share = particle.Age / particle.Life;
            var half = particle.Size * (SizeOverLife?.Evaluate(share) ?? 1f) / 2f;
            var color = (startColor * (ColorOverLife?.Evaluate(share) ?? Color.White)).ToBytes();
            var middle = StaysInWorld ? particle.Place : Vector2.Transform(particle.Place, toWorld);
            // A velocity of zero has no direction to normalise, so a resting particle falls back
            // to its rotation.
            var facing = FacesTravel && particle.Velocity != Vector2.Zero ? Vector2.Normalize(particle.Velocity) : Turn(particle.Rotation);
            var right = Vector2.TransformNormal(facing * half, toWorld);
            // The facing turned by a quarter, stretched by Aspect: Size 32 with Aspect 2 gives 32
            // by 64.
            var up = Vector2.TransformNormal(new Vector2(-facing.Y, facing.X) * half * Aspect, toWorld);
            Quad.Write(vertices[(i * 4)..], middle, right, up, uv, color);
        }
    }

    /// <summary>
    /// Changed in place through a ref into the array; work on a copy would be lost.
    /// </summary>
    struct Particle
    {
        public Vector2 Place;
        public Vector2 Velocity;
        public float Age;
        public float Life;
        public float Size;
        public float Rotation;
        public float Spin;
    }
}
