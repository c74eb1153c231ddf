using System.Numerics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>A <see cref="FlatVertex"/> with effects and a mask.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct RichVertex : IVertexType
{
    public static readonly VertexDeclaration Declaration = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(16, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(24, VertexElementFormat.Color, VertexElementUsage.Color, 1),
        new VertexElement(28, VertexElementFormat.Color, VertexElementUsage.Color, 2),
        new VertexElement(32, VertexElementFormat.Vector4, VertexElementUsage.TextureCoordinate, 1),
        new VertexElement(48, VertexElementFormat.Vector4, VertexElementUsage.TextureCoordinate, 2),
        new VertexElement(64, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 3));

    public FlatVertex Flat;
    public uint Flash;
    public uint Outline;

    /// <summary>The part of the texture that belongs to the picture: left, top, right, bottom.</summary>
    public Vector4 Bounds;

    /// <summary>Grey, dissolve, and the outline's width across and down in shares of the texture.</summary>
    public Vector4 Strength;

    /// <summary>The place in the mask's picture.</summary>
    public Vector2 Cut;

    readonly VertexDeclaration IVertexType.VertexDeclaration => Declaration;
}
