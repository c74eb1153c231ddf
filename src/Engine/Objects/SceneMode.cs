namespace Vyr.Engine;

public enum SceneMode
{
    /// <summary>Takes the place of all loaded scenes.</summary>
    Single,

    /// <summary>Stands beside the loaded scenes.</summary>
    Additive,

    /// <summary>The scene that the run starts with.</summary>
    First,
}
