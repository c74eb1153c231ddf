using System.Reflection;
using System.Runtime.InteropServices;

namespace Vyr.Engine;

/// <summary>What the program is, and what it runs on.</summary>
public static class AppInfo
{
    /// <summary>The program's version, such as "1.2.0".</summary>
    public static string Version { get; } =
        (Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "").Split('+')[0];

    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>A word for the kind of machine, as problem reports want it.</summary>
    public static string DeviceModel =>
        $"{RuntimeInformation.OSArchitecture}, {Environment.ProcessorCount} cores";

    /// <summary>"Windows", "OSX" or "Linux": the names under which servers keep what differs by system.</summary>
    public static string Platform =>
        System.OperatingSystem.IsWindows() ? "Windows" : System.OperatingSystem.IsMacOS() ? "OSX" : "Linux";
}
