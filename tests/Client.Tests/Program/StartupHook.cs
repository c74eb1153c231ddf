using Client.Tests;

/// <summary>The runtime calls this, by its name and outside any namespace, in a program that is started with DOTNET_STARTUP_HOOKS.</summary>
internal static class StartupHook
{
    public static void Initialize() => Lookout.Begin();
}
