/*
 * Holds one particle's state by value, so a changed copy must be written back.
 */
using System.Numerics;

namespace Vyr.Engine;

internal struct Particle
{
    public Vector3 Place;
    public Vector3 Movement;
    public float Age;
    public float Life;
    public float Size;
    public float Turn;
    public float Spin;
    public int Sprite;
}
