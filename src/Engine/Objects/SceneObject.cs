namespace Vyr.Engine;

/// <summary>
/// A node of a scene: a name, a place, children, and the components that make it do something. Components can't be
/// added or removed while a copy is still being put together; see <see cref="ObjectBuilder"/>.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    private readonly List<SceneObject> _children = [];
    private bool _active = true;
    private int _layer;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        if (parent.Alive())
            SetParent(parent, keepWorldPlace: false);
        else
            Scenes.Current.Adopt(this);
        JoinScene();
    }

    public string Name { get; set; }

    /// <summary>A word to find groups of objects by, such as "Effect".</summary>
    public string Tag { get; set; } = "";

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    /// <summary>For loops that run in every frame: going through it leaves no garbage.</summary>
    internal List<SceneObject> ChildList => _children;

    /// <summary>The scene whose tree the object stands in.</summary>
    public Scene Scene => Root.RootScene!;

    public SceneObject Root => Parent == null ? this : Parent.Root;

    internal Scene? RootScene { get; set; }

    /// <summary>The template that the object was copied from, so that it can be copied again.</summary>
    public Template? Template { get; internal set; }

    /// <summary>The group by which cameras choose what they draw; see <see cref="Layers"/>.</summary>
    public int Layer
    {
        get => _layer;
        set => _layer = value;
    }

    public void SetLayerOfAll(int layer)
    {
        _layer = layer;
        foreach (var child in _children)
            child.SetLayerOfAll(layer);
    }

    /// <summary>The object's own switch. It acts only while all objects above are on as well.</summary>
    public bool Active
    {
        get => _active && !IsDestroyed;
        set
        {
            if (_active == value || IsDestroyed)
                return;
            _active = value;
            RefreshActivity(Parent == null || Parent.IsActiveInScene);
        }
    }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Changes.Structure++;
        }
    }

    public void SetFirstSibling() => SiblingIndex = 0;

    public void SetLastSibling() => SiblingIndex = int.MaxValue;

    private List<SceneObject> Siblings => Parent == null ? Scene.RootList : Parent._children;

    /// <summary>Moves the object below another, or to the top of the current scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (IsDestroyed || (parent == Parent && parent != null))
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"'{Name}' can't stand below itself.");
        }

        var (position, rotation, scale) = keepWorldPlace ? (Position, Rotation, Scale) : default;
        var scene = Root.RootScene ?? Scenes.Current;
        Leave();
        Parent = parent.OrNone();
        if (Parent == null)
            scene.Adopt(this);
        else
            Parent._children.Add(this);
        InvalidatePlace();
        if (keepWorldPlace)
        {
            Scale = scale;
            Rotation = rotation;
            Position = position;
        }

        Changes.Structure++;
        if (_started)
            RefreshActivity(Parent == null || Parent.IsActiveInScene);
    }

    /// <summary>Keeps the object, which must be at the top, when scenes change.</summary>
    public void Survive()
    {
        SetParent(null);
        Scenes.Survivors.Adopt(this);
    }

    /// <summary>Removes the object, its children and their components. References to them count as absent at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Siblings.Remove(this);
        Changes.Structure++;
        MarkDestroyed();
        RunDestroySteps();
    }

    /// <summary>Destroys the object after the given scaled seconds.</summary>
    public void DestroyAfter(float seconds) => Routine.StartFree(DestroyLater(seconds));

    private System.Collections.IEnumerator DestroyLater(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Destroy();
    }

    /// <summary>Destroys all children but the given ones, last to first.</summary>
    public void DestroyChildren(params ReadOnlySpan<SceneObject> except)
    {
        for (var i = _children.Count - 1; i >= 0; i--)
        {
            if (i < _children.Count && !except.Contains(_children[i]))
                _children[i].Destroy();
        }
    }

    private void Leave()
    {
        Parent?._children.Remove(this);
        RootScene?.RootList.Remove(this);
        RootScene = null;
        Parent = null;
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in _components)
            component.IsDestroyed = true;
        foreach (var child in _children)
            child.MarkDestroyed();
    }

    private void RunDestroySteps()
    {
        foreach (var component in _components.ToArray())
            component.End();
        LeaveScene();
        foreach (var child in _children.ToArray())
            child.RunDestroySteps();
    }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}
