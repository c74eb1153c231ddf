using System.Collections;

namespace Vyr.Engine;

/// <summary>A layout file, or an inner template of one, as something to copy.</summary>
public sealed class LayoutTemplate : Template
{
    internal const string SceneName = "scene";

    private readonly Lazy<LayoutElement> _source;
    private readonly Lazy<CompiledLayout> _compiled;

    /// <param name="file">Where the text is from, for messages.</param>
    /// <param name="name">The name that copies begin with.</param>
    public LayoutTemplate(string file, string name, string text)
        : this(name, () => LayoutElement.Read(file, text), 0)
    {
    }

    internal LayoutTemplate(string name, Func<LayoutElement> source, int level)
    {
        Name = name;
        _source = new Lazy<LayoutElement>(source);
        _compiled = new Lazy<CompiledLayout>(() => LayoutCompiler.Compile(Source, StyleSheet.Current, level));
    }

    public override string Name { get; }

    /// <summary>Everything that is wrong with the layout; missing pictures too.</summary>
    public IReadOnlyList<LayoutProblem> Problems
    {
        get
        {
            try
            {
                return _compiled.Value.Problems;
            }
            catch (LayoutException error)
            {
                return error.Problems;
            }
        }
    }

    /// <summary>Whether it makes a whole scene with several roots, instead of one object to copy.</summary>
    public bool IsScene => Source.Name == SceneName;

    /// <summary>What its objects are called, without those below them.</summary>
    public IEnumerable<string> RootNames => _compiled.Value.Roots.Select(root => root.Name);

    /// <summary>Whether copies stand in the world, without a rectangle.</summary>
    public bool IsOfWorld => ElementKind.Find(Source.Name) is { HasBox: false };

    public override IEnumerable<Template> Parts => _compiled.Value.Assets<Template>();

    internal LayoutElement Source => _source.Value;

    public override bool Has<T>() => !Problems.Any(problem => problem.IsError) && _compiled.Value.Roots[0].Find(typeof(T)) != null;

    /// <summary>Whether who copies it to get such a component would get none. With errors it can't be copied at all, and tells those.</summary>
    public bool Lacks(Type component) => !Problems.Any(problem => problem.IsError)
        && !_compiled.Value.Roots.SelectMany(root => root.Below().Prepend(root)).Any(made => made.Find(component) != null);

    /// <summary>Reads the layout, its pictures and the fonts now, so that the first copy is as quick as the others.</summary>
    public override void Prepare()
    {
        if (Problems.Any(problem => problem.IsError))
            return;
        // Packed pictures are unpacked at their first use, which would be the first drawing.
        var unseen = _compiled.Value.ShownSprites.Select(sprite => sprite.Picture).Where(picture => picture.DrawingData == null);
        var pixels = SideBySide.Select(unseen.Distinct(), static picture => picture.Pixels);
        // Until the first copy is drawn, nothing else holds on to them.
        MainThread.Post(() => Routine.StartFree(Hold(pixels)));
        FontBook.MainFace(TextFont.Body);
    }

    private static IEnumerator Hold(byte[][] pixels)
    {
        yield return Wait.UnscaledSeconds(1);
        GC.KeepAlive(pixels);
    }

    /// <summary>Fails, with every mistake in the layout, if it makes no scene.</summary>
    public void CheckScene()
    {
        Compiled();
        if (!IsScene)
            throw new InvalidOperationException($"'{Name}' is no scene: its root is <{Source.Name}>.");
    }

    /// <summary>Makes the objects of a <c>scene</c> layout, which has several roots.</summary>
    public void BuildScene()
    {
        CheckScene();
        var layout = _compiled.Value;
        var copy = layout.Begin();
        var builders = layout.Roots.ConvertAll(root => new ObjectBuilder(root.Name, null));
        for (var i = 0; i < builders.Count; i++)
            copy.Make(layout.Roots[i], builders[i].Root, builders[i]);
        layout.Roots.ForEach(copy.Bind);
        layout.Roots.ForEach(copy.Fill);
        builders.ForEach(builder => builder.Finish());
    }

    /// <summary>Fails before anything is made, so that a faulty layout leaves nothing behind.</summary>
    protected override void Check()
    {
        Compiled();
        if (IsScene)
            throw new InvalidOperationException($"'{Name}' is a scene; load it with {nameof(Layouts)}.{nameof(Layouts.LoadScene)}.");
    }

    protected override void Build(ObjectBuilder builder)
    {
        var layout = _compiled.Value;
        var copy = layout.Begin();
        copy.Make(layout.Roots[0], builder.Root, builder);
        copy.Bind(layout.Roots[0]);
        copy.Fill(layout.Roots[0]);
    }

    private CompiledLayout Compiled()
    {
        var layout = _compiled.Value;
        if (layout.Problems.Exists(problem => problem.IsError))
            throw new LayoutException(layout.Problems);
        return layout;
    }
}
