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
        Check();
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

    /// <summary>Whether the roots of its copies have such a component, as far as that is known without making one.</summary>
    public virtual bool Has<T>()
        where T : Component => false;

    /// <summary>The templates that its copies hold on to, to copy them in turn.</summary>
    public virtual IEnumerable<Template> Parts => [];

    /// <summary>Does what can be done ahead of the first copy. Callable from any thread.</summary>
    public virtual void Prepare()
    {
    }

    /// <summary>Fails if the template can't be copied; nothing has been made yet.</summary>
    protected virtual void Check()
    {
    }

    protected abstract void Build(ObjectBuilder builder);
}
