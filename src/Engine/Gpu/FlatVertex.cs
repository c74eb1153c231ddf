using System.Numerics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>A corner on its way to the GPU: place in the world, colour multiplied with its alpha, place in the texture.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct FlatVertex : IVertexType
{
    public static readonly VertexDeclaration Declaration = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(16, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0));

    public Vector3 Place;
    public uint Color;
    public Vector2 Pixel;

    readonly VertexDeclaration IVertexType.VertexDeclaration => Declaration;
}
