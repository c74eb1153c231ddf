/*
 * Checks a container holder with one global scope and several named scene scopes: which scope
 * answers a lookup, what disposing a scene takes with it, and how marked classes get registered.
 * Each test has its own GData, so nothing registered in one is seen by another.
 */
using Microsoft.Extensions.DependencyInjection;
using Norv.Services;

namespace Norv.Tests.Services;

public class GDataTests
{
    private readonly GData _data = new();

    [Fact]
    public void Optional_lookups_ask_the_global_scope_first_and_required_ones_the_scene()
    {
        _data.ConfigureGlobalServices(services => services.AddSingleton("global"));
        _data.ConfigureSceneServices(services => services.AddSingleton("scene").AddSingleton(new Version(1, 0)));
        Assert.Equal("global", _data.GetService<string>());
        Assert.Equal("scene", _data.GetRequiredService<string>());
        // The scopes are not merged: the global one has a string, so the scene's is left out,
        // whereas Version is found only in the scene.
        Assert.Equal(["global"], _data.GetServices<string>());
        Assert.Equal([new Version(1, 0)], _data.GetServices<Version>());

        _data.DisposeSceneService();
        Assert.Null(_data.GetService<Version>());
        Assert.Empty(_data.GetServices<Version>());
        Assert.Throws<InvalidOperationException>(_data.GetRequiredService<Version>);
    }

    [Fact]
    public void Unloading_one_scene_leaves_the_services_of_the_others()
    {
        // The stream comes from a factory, so the container owns it and disposes it with the
        // scene; an instance passed in directly would stay open.
        _data.ConfigureSceneServices(services => services.AddSingleton(_ => new MemoryStream(1)), "main");
        var main = _data.GetRequiredService<MemoryStream>();
        _data.ConfigureSceneServices(services => services.AddSingleton(_ => new MemoryStream(2)), "battle");
        // The scene configured last answers now; once it is disposed, the lookup falls back to
        // "main".
        var battle = _data.GetRequiredService<MemoryStream>();

        _data.DisposeSceneService("battle");
        Assert.False(battle.CanRead);
        Assert.Same(main, _data.GetRequiredService<MemoryStream>());
        Assert.True(main.CanRead);

        // Disposing a scene that is already gone must do no harm.
        _data.DisposeSceneService("battle");
        _data.DisposeSceneService("main");
        Assert.Null(_data.SceneServices);
    }

    [Fact]
    public void Marked_classes_are_registered_under_their_service_type()
    {
        var services = new ServiceCollection().AddAutoInjectService(typeof(GDataTests).Assembly).BuildServiceProvider();
        Assert.Equal([typeof(First), typeof(Second)], services.GetServices<Part>().Select(part => part.GetType()).OrderBy(type => type.Name));
        Assert.Equal(2, services.GetRequiredService<Whole>().Parts.Count());
        Assert.Same(services.GetRequiredService<Whole>(), services.GetRequiredService<Whole>());
    }

    /// <summary>
    /// First and Second carry no mark of their own; they inherit this one and are registered as
    /// Part, while the abstract class itself is not.
    /// </summary>
    [AutoInject(typeof(Part), ServiceLifetime.Singleton)]
    public abstract class Part;

    public class First : Part;

    public class Second : Part;

    /// <summary>
    /// Without a service type, the class is registered as itself.
    /// </summary>
    [AutoInject(null, ServiceLifetime.Singleton)]
    public class Whole(IEnumerable<Part> parts)
    {
        public IEnumerable<Part> Parts => parts;
    }
}
