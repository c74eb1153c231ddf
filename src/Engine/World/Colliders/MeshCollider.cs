using System.Numerics;

namespace Vyr.Engine;

/// <summary>The surface of a mesh: its own, or that of the mesh view on the same object.</summary>
public sealed class MeshCollider : Collider
{
    public Mesh? Mesh { get; set; }

    protected override float? Meet(Vector3 origin, Vector3 direction) => (Mesh ?? Get<MeshView>()?.Mesh)?.Meet(origin, direction);
}
