using Microsoft.Extensions.DependencyInjection;

namespace Norv.Services;

/// <summary>
/// The service locator: one global scope for the whole run and one scope for each loaded scene.
/// Used from the main thread only.
/// </summary>
public class GData
{
    private readonly List<(object? Scene, ServiceProvider Services)> _sceneScopes = [];

    public static GData Instance { get; set; } = new();

    public ServiceProvider? GlobalServices { get; private set; }

    /// <summary>The scope of the latest scene that is still loaded.</summary>
    public ServiceProvider? SceneServices => _sceneScopes.Count == 0 ? null : _sceneScopes[^1].Services;

    public static ServiceProviderOptions CreateOptions() => new() { ValidateScopes = false };

    public void ConfigureGlobalServices(Action<IServiceCollection> configure) => GlobalServices = Build(configure);

    /// <summary>Builds the scope of one scene; a scope that the same scene already has is replaced, not disposed.</summary>
    public void ConfigureSceneServices(Action<IServiceCollection> configure, object? scene = null)
    {
        var services = Build(configure);
        _sceneScopes.RemoveAll(scope => Equals(scope.Scene, scene));
        _sceneScopes.Add((scene, services));
    }

    public void DisposeGlobalService()
    {
        var services = GlobalServices;
        GlobalServices = null;
        services?.Dispose();
    }

    /// <summary>Ends the scope of one scene; the scopes of scenes that remain loaded stay in use.</summary>
    public void DisposeSceneService(object? scene = null)
    {
        var index = _sceneScopes.FindIndex(scope => Equals(scope.Scene, scene));
        if (index < 0)
            return;
        var services = _sceneScopes[index].Services;
        _sceneScopes.RemoveAt(index);
        services.Dispose();
    }

    public object? GetService(Type serviceType) =>
        GlobalServices?.GetService(serviceType) ?? SceneServices?.GetService(serviceType);

    public T? GetService<T>() => (T?)GetService(typeof(T));

    /// <summary>Asks the scene first, unlike the optional look-up, so that a scene can stand in for a global service.</summary>
    public T GetRequiredService<T>()
        where T : notnull
    {
        if (SceneServices?.GetService(typeof(T)) is T service)
            return service;
        return GlobalServices == null ? default! : GlobalServices.GetRequiredService<T>();
    }

    public List<T> GetServices<T>()
    {
        var services = GlobalServices?.GetServices<T>().ToList();
        if (services is { Count: > 0 })
            return services;
        if (SceneServices != null)
            return SceneServices.GetServices<T>().ToList();
        return services ?? throw new ArgumentException("Neither global nor scene services are configured.");
    }

    private static ServiceProvider Build(Action<IServiceCollection> configure)
    {
        var services = new ServiceCollection();
        configure(services);
        return services.BuildServiceProvider(CreateOptions());
    }
}
