/*
 * Builds a bare box of the given size for each cell a list needs, and counts the builds so that
 * tests can tell reused cells from new ones.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Controls;

/// <summary>Copies an empty box and counts the copies.</summary>
internal sealed class CellTemplate(float width, float height) : Template
{
    public int Copies { get; private set; }

    public override string Name => "Cell";

    protected override void Build(ObjectBuilder builder)
    {
        Copies++;
        builder.Root.Add(new Box { });
        builder.Root.Box!.SizeDelta = new Vector2(width, height);
    }
}
