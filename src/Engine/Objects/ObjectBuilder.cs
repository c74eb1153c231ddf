namespace Vyr.Engine;

/// <summary>
/// Puts a tree of objects together before any of its steps run, so that references between its parts are bound when
/// the created steps begin. Fill <see cref="Root"/>, bind, then call <see cref="Finish"/>.
/// </summary>
public sealed class ObjectBuilder
{
    public ObjectBuilder(string name, SceneObject? parent)
    {
        Root = new SceneObject(name, parent);
        Root.BeginBuild();
    }

    public SceneObject Root { get; }

    /// <summary>Makes an object below one that this builder made.</summary>
    public SceneObject AddChild(SceneObject parent, string name)
    {
        var child = new SceneObject(name, parent);
        child.BeginBuild();
        return child;
    }

    /// <summary>Runs the created steps in document order, inactive objects included, then the enabled steps.</summary>
    public SceneObject Finish()
    {
        var built = new List<Component>();
        Root.EndBuild(built, Root.Parent == null || Root.Parent.IsActiveInScene);
        foreach (var component in built)
            component.Create();
        foreach (var component in built)
            component.RefreshActivity();
        return Root;
    }
}
