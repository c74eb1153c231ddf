using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>Options that ship with the program, as JSON among the built-in resources.</summary>
internal static class ShippedOptions
{
    public static ServerOption ReadServerOption()
    {
        var option = Read<ServerOption>("ServerOption");
        // While the game is being made, its content lies here as files, and nothing has to be packed or downloaded.
        if (Asset.Sources.OfType<ContentFolder>().Any())
            option.AssetLoaderSource = Net.AssetSource.AssetDatabase;
        return option;
    }

    public static T Read<T>(string name)
        where T : new() => Asset.Load<TextAsset>(name) is { } stored ? PlainJson.Read<T>(stored.Text) ?? new T() : new T();
}
