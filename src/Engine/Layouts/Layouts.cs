namespace Vyr.Engine;

/// <summary>Opens layouts by name: the path below the content root, without extension.</summary>
public static class Layouts
{
    /// <summary>Copies a layout; fails with every mistake in it, or if there is none of the name.</summary>
    public static SceneObject Open(string name, SceneObject? parent = null) => Find(name).Copy(parent);

    /// <summary>Copies a layout and gives the copy's first component of the type.</summary>
    public static T Open<T>(string name, SceneObject? parent = null)
        where T : class => Find(name).Copy<T>(parent);

    /// <summary>Changes to the scene of a layout whose root is <c>scene</c>; one with a mistake changes nothing.</summary>
    public static Scene LoadScene(string name, SceneMode mode = SceneMode.Single)
    {
        var layout = (LayoutTemplate)Find(name);
        layout.Prepare();
        layout.CheckScene();
        return Scenes.Load(layout.Name, layout.BuildScene, mode);
    }

    private static Template Find(string name) =>
        Asset.Load<Template>(name) ?? throw new InvalidOperationException($"There is no layout '{name}'.");
}
