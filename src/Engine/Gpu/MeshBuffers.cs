/*
 * Copies a mesh's corners and triangles into GPU buffers once, when it is made. MeshDrawing finds
 * it again through the mesh and replaces it when IsDisposed is set.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>A mesh on the GPU.</summary>
internal sealed class MeshBuffers : IDisposable
{
    public MeshBuffers(GraphicsDevice device, VertexDeclaration declaration, Mesh mesh)
    {
        Corners = new VertexBuffer(device, declaration, mesh.Corners.Length, BufferUsage.WriteOnly);
        Corners.SetData(mesh.Corners.ToArray());
        // With 32 bits, a mesh may have more than 65536 corners.
        Triangles = new IndexBuffer(device, IndexElementSize.ThirtyTwoBits, mesh.Triangles.Length, BufferUsage.WriteOnly);
        Triangles.SetData(mesh.Triangles.ToArray());
    }

    public VertexBuffer Corners { get; }

    public IndexBuffer Triangles { get; }

    /// <summary>
    /// Set by MeshDrawing at each draw, to find buffers long unused.
    /// </summary>
    public long LastFrame { get; set; }

    public bool IsDisposed { get; private set; }

    public void Dispose()
    {
        IsDisposed = true;
        Corners.Dispose();
        Triangles.Dispose();
    }
}
