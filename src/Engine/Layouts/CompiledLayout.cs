namespace Vyr.Engine;

/// <summary>A layout whose every name, value and binding is settled, so that copying is only making and setting.</summary>
internal sealed class CompiledLayout(List<CompiledObject> roots, int objectCount, int componentCount, List<LayoutProblem> problems)
{
    public List<CompiledObject> Roots { get; } = roots;

    public List<LayoutProblem> Problems { get; } = problems;

    /// <summary>The assets of a type that copies begin with, such as sprites.</summary>
    public IEnumerable<T> Assets<T>() => Values.SelectMany(value => value as IEnumerable<object?> ?? [value]).OfType<T>();

    /// <summary>The sprites that copies show. Of a list they choose one, perhaps much later.</summary>
    public IEnumerable<Sprite> ShownSprites => Values.OfType<Sprite>();

    private IEnumerable<object?> Values => Roots
        .SelectMany(root => root.Below().Prepend(root))
        .SelectMany(made => made.Components)
        .SelectMany(component => component.Values)
        .Select(value => value.Value);

    /// <summary>Makes the object's parts below a root that the builder has made; all roots of a scene share the tables.</summary>
    public Copy Begin() => new(objectCount, componentCount);

    internal sealed class Copy(int objectCount, int componentCount)
    {
        private readonly SceneObject[] _objects = new SceneObject[objectCount];
        private readonly Component[] _components = new Component[componentCount];

        public void Make(CompiledObject source, SceneObject target, ObjectBuilder builder)
        {
            _objects[source.Index] = target;
            target.Active = source.IsActive;
            target.Tag = source.Tag;
            target.Layer = source.Layer ?? target.Parent?.Layer ?? (source.Place == null ? Layers.Default : Layers.Ui);
            foreach (var component in source.Components)
                _components[component.Index] = target.Add(component.Make());
            if (source.Place != null)
                source.Place.Apply(target.Box!);
            if (source.Position is { } position)
                target.LocalPosition = position;
            if (source.Angles is { } angles)
                target.LocalAngles = angles;
            if (source.Scale is { } scale)
                target.LocalScale = scale;
            foreach (var child in source.Children)
                Make(child, builder.AddChild(target, child.Name), builder);
        }

        public void Bind(CompiledObject source)
        {
            foreach (var component in source.Components)
            {
                foreach (var reference in component.References)
                    reference.Bind(_components[component.Index], _objects, _components);
            }

            foreach (var child in source.Children)
                Bind(child);
        }

        /// <summary>Inner parts first, so that a control's values reach parts that are complete.</summary>
        public void Fill(CompiledObject source)
        {
            foreach (var child in source.Children)
                Fill(child);
            foreach (var component in source.Components)
            {
                foreach (var (member, value) in component.Values)
                    member.Set(_components[component.Index], value);
            }
        }
    }
}
