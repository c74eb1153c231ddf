/*
 * Flies the particles that are out and sends out new ones. OnUpdate runs Fly before Send, so a new
 * particle first ages and moves in the next update. Begin sets back the clock and the leftover
 * that Send counts with; Send asks SendOut for bursts and for the steady flow.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Vyr.Engine;

public sealed partial class Particles
{
    private Vector3? _lastPlace;
    private Vector3 _lastWay;
    /// <summary>
    /// Seconds into the current round; below 0 while the delay runs.
    /// </summary>
    private double _time;
    /// <summary>
    /// The part of a particle that is owed but not yet sent. At a Rate of 10 and 60 frames a
    /// second, each frame adds a sixth.
    /// </summary>
    private float _due;

    /// <summary>Whether particles are being sent out.</summary>
    public bool IsSending { get; private set; }

    private void NoteWay()
    {
        var place = Object.Position;
        // Steps of up to a thousandth of a unit don't count, so a resting object keeps its last
        // way.
        if (_lastPlace is { } last && Vector3.DistanceSquared(place, last) > 1e-6f)
            _lastWay = place - last;
        _lastPlace = place;
    }

    /// <summary>
    /// With StaysBehind the movement is already one of the world; otherwise the object's own way
    /// goes before the particle's.
    /// </summary>
    private Vector3 WayOf(in Particle particle, in Matrix4x4 world) =>
        StaysBehind ? particle.Movement : _lastWay != Vector3.Zero ? _lastWay : Vector3.TransformNormal(particle.Movement, world);

    /// <summary>Ages and moves what flies; the dead give their place to the last.</summary>
    private void Fly(float seconds)
    {
        // The span looks straight into the list, so nothing may be added or removed until the loop
        // is done.
        var living = CollectionsMarshal.AsSpan(_living);
        var kept = 0;
        // A power of the time makes the loss independent of the frame rate: with a Drag of 0.5,
        // two half seconds each keep about 0.707, together one half.
        var slower = MathF.Pow(1 - Math.Clamp(Drag, 0, 1), seconds);
        for (var i = 0; i < living.Length; i++)
        {
            var particle = living[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Movement = particle.Movement * slower + Gravity * seconds;
            particle.Place += particle.Movement * seconds;
            particle.Turn += particle.Spin * seconds;
            // Stores the changed copy in the next free slot; survivors keep their order, and the
            // rest is cut off at once below.
            living[kept++] = particle;
        }

        _living.RemoveRange(kept, living.Length - kept);
    }

    /// <summary>Sends out no more, here and below; what flies may end its way.</summary>
    public void Stop() => ForAll(static particles => particles.IsSending = false);

    private void Begin()
    {
        _living.EnsureCapacity(MostAtOnce());
        _time = -Delay;
        _due = 0;
        IsSending = true;
    }

    private void Send(float seconds)
    {
        var before = _time;
        _time += seconds;
        if (_time <= 0)
            return;
        foreach (var burst in BurstTimes)
        {
            // Including the start but not the end lets a burst on the border of two frames go out
            // once.
            if (burst >= before && burst < _time)
                SendOut(Burst);
        }

        // In the frame in which the delay ends, only the time after it counts.
        _due += Rate * (float)Math.Min(seconds, _time);
        SendOut((int)_due);
        _due -= (int)_due;
        if (_time < Duration)
            return;
        // A new round starts without the delay, and a burst at 0 goes out again.
        if (Loops)
            _time = 0;
        else
            IsSending = false;
    }

    /// <summary>
    /// What goes beyond Most is dropped and not made up for later.
    /// </summary>
    private void SendOut(int count)
    {
        for (var i = 0; i < count && _living.Count < Most; i++)
        {
            var place = Start();
            // Without a Direction they go out from the middle, and those that begin right there go
            // anywhere.
            var direction = Direction != Vector3.Zero ? Vector3.Normalize(Direction)
                : place != Vector3.Zero ? Vector3.Normalize(place)
                : AnyDirection();
            // Mixes in a random direction, up to half at a Spread of 90 and wholly from 180 on.
            // Mixing shortens the vector, so its length is restored before the speed is applied.
            if (Spread > 0)
                direction = Vector3.Normalize(Vector3.Lerp(direction, AnyDirection(), Random.Shared.NextSingle() * MathF.Min(Spread / 180, 1)));
            var movement = direction * Between(Speed);
            if (StaysBehind)
                (place, movement) = (Vector3.Transform(place, Object.World), Vector3.TransformNormal(movement, Object.World));
            _living.Add(new Particle
            {
                Place = place,
                Movement = movement,
                Life = Between(Life),
                Size = Between(Size),
                Turn = Between(Turn),
                Spin = Between(Spin),
                Sprite = Sprites.Length == 0 ? 0 : Random.Shared.Next(Sprites.Length),
            });
        }
    }

    private Vector3 Start()
    {
        if (Area == Vector3.Zero)
            return Vector3.Zero;
        // Round areas draw again until a point falls within the ball; the 21st is taken anyway, so
        // that the loop ends.
        for (var tries = 0; ; tries++)
        {
            var share = new Vector3(Random.Shared.NextSingle(), Random.Shared.NextSingle(), Random.Shared.NextSingle()) * 2 - Vector3.One;
            // Flat areas are round as a coin is.
            var reach = share * new Vector3(Area.X == 0 ? 0 : 1, Area.Y == 0 ? 0 : 1, Area.Z == 0 ? 0 : 1);
            if (!IsRound || reach.LengthSquared() <= 1 || tries == 20)
                return share * Area / 2;
        }
    }

    /// <summary>Under a canvas and in flat worlds, particles have nowhere to go in depth.</summary>
    private Vector3 AnyDirection()
    {
        var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        return new Vector3(cos, sin, 0);
    }

    private static float Between(Vector2 range) => range.X + (range.Y - range.X) * Random.Shared.NextSingle();
}
