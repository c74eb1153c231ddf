using System.Diagnostics.CodeAnalysis;

namespace Vyr.Engine;

public sealed partial class SceneObject
{
    private readonly List<Component> _components = [];

    // False while a template's copy is being put together: its steps run once everything in it is bound.
    private bool _started = true;

    /// <summary>The object's rectangle, if it is part of a user interface.</summary>
    public Box? Box { get; internal set; }

    /// <summary>Whether the object and all above it are switched on.</summary>
    public bool IsActiveInScene { get; private set; }

    public IReadOnlyList<Component> Components => _components;

    /// <summary>Adds a component; its created step has run when the call returns.</summary>
    public T Add<T>()
        where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Attach(this);
        _components.Add(component);
        Changes.Structure++;
        if (component is Box box)
        {
            var place = LocalPosition;
            Box = box;
            InvalidatePlace();
            // Whoever has placed the object already doesn't know when its rectangle comes.
            if (place != default)
                LocalPosition = place;
        }

        if (_started)
        {
            component.Create();
            component.RefreshActivity();
        }

        return component;
    }

    internal void Remove(Component component)
    {
        _components.Remove(component);
        Changes.Structure++;
    }

    /// <summary>The first component of the type, or nothing.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found && !component.IsDestroyed)
                return found;
        }

        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? component)
        where T : class => (component = Get<T>()) != null;

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of the type on this object or above it.</summary>
    public T? GetAbove<T>()
        where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>The first component of the type on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !IsActiveInScene)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
        {
            if (child.GetBelow<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All components of the type on this object and below it, depth first.</summary>
    public List<T> GetAllBelow<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    private void Collect<T>(List<T> found, bool includeInactive)
        where T : class
    {
        if (!includeInactive && !IsActiveInScene)
            return;
        foreach (var component in _components)
        {
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        }

        foreach (var child in _children)
            child.Collect(found, includeInactive);
    }

    /// <summary>The first object below this one with the name, depth first, or nothing.</summary>
    public SceneObject? Find(string name) => Find(child => child.Name == name);

    /// <summary>The first object below this one that meets the condition, depth first, or nothing.</summary>
    public SceneObject? Find(Func<SceneObject, bool> condition)
    {
        foreach (var child in _children)
        {
            if (condition(child))
                return child;
            if (child.Find(condition) is { } found)
                return found;
        }

        return null;
    }

    private void JoinScene() => IsActiveInScene = Parent == null || Parent.IsActiveInScene;

    private void LeaveScene() => IsActiveInScene = false;

    private void RefreshActivity(bool parentActive)
    {
        var active = _active && parentActive;
        if (active == IsActiveInScene || !_started)
            return;
        IsActiveInScene = active;
        Changes.Structure++;
        foreach (var component in _components.ToArray())
            component.RefreshActivity();
        foreach (var child in _children.ToArray())
        {
            // A step may have switched this object again; its own walk has then done the rest.
            if (IsActiveInScene != active)
                return;
            child.RefreshActivity(active);
        }
    }

    internal void BeginBuild() => _started = false;

    internal void EndBuild(List<Component> built, bool parentActive)
    {
        _started = true;
        IsActiveInScene = _active && parentActive;
        built.AddRange(_components);
        foreach (var child in _children)
            child.EndBuild(built, IsActiveInScene);
    }
}
