namespace Vyr.Engine;

/// <summary>What objects are copied from: data, never a live object.</summary>
public abstract class Template
{
    public abstract string Name { get; }

    /// <summary>
    /// Makes a copy named "name(Clone)". All created steps have run when the call returns, and the enabled steps too if
    /// it is active; the start steps come later, so the caller can still fill it.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var builder = new ObjectBuilder(Name + "(Clone)", parent);
        builder.Root.Template = this;
        Build(builder);
        return builder.Finish();
    }

    /// <summary>Copies, and gives the copy's first component of the type.</summary>
    public T Copy<T>(SceneObject? parent = null)
        where T : class =>
        Copy(parent).GetBelow<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"Template '{Name}' has no {typeof(T).Name}.");

    protected abstract void Build(ObjectBuilder builder);
}
