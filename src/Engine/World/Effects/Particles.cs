using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Sparks, smoke, leaves: many small sprites that are sent out, fly, change and vanish. Plays when its object becomes
/// active. All measures are those of its object's own space; two numbers are the least and the most.
/// </summary>
public sealed partial class Particles : WorldGraphic
{
    private static readonly Vector2 Once = Vector2.One;
    private readonly List<Particle> _living = [];

    /// <summary>One of them is chosen for each particle; without any it is a plain square.</summary>
    public Sprite[] Sprites { get; set; } = [];

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; set; }

    /// <summary>Particles that have left stay behind when the object moves on.</summary>
    public bool StaysBehind { get; set; }

    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Seconds until the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds during which particles are sent out.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Particles sent out together, at each of <see cref="BurstTimes"/>.</summary>
    public int Burst { get; set; }

    /// <summary>Seconds since the beginning of the duration.</summary>
    public float[] BurstTimes { get; set; } = [0];

    public int Most { get; set; } = 500;

    /// <summary>Seconds that a particle lives.</summary>
    public Vector2 Life { get; set; } = Once;

    public Vector2 Speed { get; set; } = Once;

    /// <summary>The size of the space in which particles begin.</summary>
    public Vector3 Area { get; set; }

    /// <summary>Whether the area is round.</summary>
    public bool IsRound { get; set; }

    /// <summary>Where they go; by default out from the middle.</summary>
    public Vector3 Direction { get; set; }

    /// <summary>How far from the direction they may go, in degrees.</summary>
    public float Spread { get; set; }

    /// <summary>What pulls at them, in units a second for each second.</summary>
    public Vector3 Gravity { get; set; }

    /// <summary>The share of its speed that a particle loses in a second.</summary>
    public float Drag { get; set; }

    public Vector2 Size { get; set; } = Once;

    /// <summary>Factors of the size over the life, at even distances.</summary>
    public float[] SizeOverLife { get; set; } = [];

    /// <summary>Colours over the life, at even distances.</summary>
    public Color[] ColorOverLife { get; set; } = [];

    /// <summary>Degrees by which they are turned at first.</summary>
    public Vector2 Turn { get; set; }

    /// <summary>Degrees by which they turn in a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>The sprite's right side is turned to where a particle flies, or to where its object last carried it.</summary>
    public bool PointsAhead { get; set; }

    /// <summary>They are drawn this much nearer to the camera, so that the ground doesn't cut large ones.</summary>
    public float Nearer { get; set; }

    public bool IsPaused { get; set; }

    /// <summary>Whether there is still something to see, or will be.</summary>
    public bool IsAlive => IsSending || _living.Count > 0;

    /// <summary>Seconds from the beginning until the last particle is gone; endless when it loops.</summary>
    public float TotalLength => Loops ? float.PositiveInfinity : Delay + Duration + Life.Y;

    internal int Count => _living.Count;

    /// <summary>Begins anew, with all particles below its object.</summary>
    public void Play() => ForAll(static particles => particles.Begin());

    /// <summary>Removes all that flies, here and below.</summary>
    public void Clear() => ForAll(static particles => particles._living.Clear());

    /// <summary>Whether there is something to see on an object or below it.</summary>
    public static bool AnyAlive(SceneObject target) => target.GetAllBelow<Particles>().Exists(particles => particles.IsAlive);

    protected override void OnEnabled()
    {
        _living.Clear();
        if (PlaysAtOnce)
            Begin();
    }

    protected override void OnUpdate()
    {
        if (IsPaused)
            return;
        if (PointsAhead)
            NoteWay();
        Fly(Clock.Delta);
        if (IsSending)
            Send(Clock.Delta);
    }

    /// <summary>How many can fly together if all live long. With room for them, a game that rests leaves nothing to collect.</summary>
    private int MostAtOnce()
    {
        var rounds = Loops && Duration > 0 ? MathF.Ceiling(Life.Y / Duration) + 1 : 1;
        return (int)Math.Min(Most, Rate * Life.Y + 2 + Burst * BurstTimes.Length * rounds);
    }

    private void ForAll(Action<Particles> step) => Object.GetAllBelow<Particles>(includeInactive: true).ForEach(step);
}
