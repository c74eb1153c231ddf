using Vyr.Engine;

namespace Norv.AssetBundles;

/// <summary>What the catalogue knows of a bundle.</summary>
/// <param name="Name">As the manifest lists it, in lower case.</param>
/// <param name="Uri">Where it is fetched from: the server, or the program's own folder.</param>
/// <param name="Hash">What it must hold. Without a valid one it can't be fetched.</param>
/// <param name="AllDependencies">Every bundle that it needs, directly or through others.</param>
public sealed record BundleRequestMeta(string Name, string Uri, BundleHash Hash, string[] AllDependencies);
