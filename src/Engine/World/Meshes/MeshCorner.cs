using System.Numerics;
using System.Runtime.InteropServices;

namespace Vyr.Engine;

/// <summary>A corner of a mesh. The place in the texture is a share of it, from its top left; beyond 0 to 1 it repeats.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MeshCorner(Vector3 place, Vector3 normal, Vector2 texture, Color color)
{
    public Vector3 Place = place;

    /// <summary>The direction that the surface faces there, of length 1.</summary>
    public Vector3 Normal = normal;

    public Vector2 Texture = texture;

    internal uint Packed = color.Pack();

    public MeshCorner(Vector3 place, Vector3 normal, Vector2 texture = default)
        : this(place, normal, texture, Color.White)
    {
    }
}
