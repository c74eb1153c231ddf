namespace Vyr.Engine;

/// <summary>Runs callbacks so that an error ends only the call in which it happens.</summary>
public static class Guard
{
    public static void Run(object source, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Report(source, error);
        }
    }

    /// <summary>Calls each handler; one that fails keeps none of the others from being called.</summary>
    public static void Raise(object source, Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
            Run(source, handler);
    }

    /// <summary>Calls each handler; one that fails keeps none of the others from being called.</summary>
    public static void Raise<T>(object source, Action<T>? handlers, T value)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(value);
            }
            catch (Exception error)
            {
                Report(source, error);
            }
        }
    }

    public static void Report(object source, Exception error) => EngineLog.Error($"{source}: {error}");
}
