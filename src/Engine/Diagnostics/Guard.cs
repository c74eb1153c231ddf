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

    public static void Report(object source, Exception error) => EngineLog.Error($"{source}: {error}");
}
