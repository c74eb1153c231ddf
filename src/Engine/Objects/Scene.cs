namespace Vyr.Engine;

/// <summary>A set of object trees that come and go together.</summary>
public sealed class Scene(string name)
{
    internal List<SceneObject> RootList { get; } = [];

    public string Name { get; } = name;

    public IReadOnlyList<SceneObject> Roots => RootList;

    public bool IsLoaded { get; internal set; }

    /// <summary>The first object at the top with exactly this name, or nothing.</summary>
    public SceneObject? FindRoot(string name) => RootList.Find(root => root.Name == name);

    internal void Adopt(SceneObject root)
    {
        root.RootScene?.RootList.Remove(root);
        root.RootScene = this;
        RootList.Add(root);
    }

    internal void Clear()
    {
        while (RootList.Count > 0)
            RootList[^1].Destroy();
    }

    public override string ToString() => Name;
}
