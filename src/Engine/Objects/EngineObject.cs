namespace Vyr.Engine;

/// <summary>What scene objects and components share: they can be destroyed while others still refer to them.</summary>
public abstract class EngineObject
{
    internal bool IsDestroyed { get; set; }
}
