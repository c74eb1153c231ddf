/*
 * Unpacks the entry anew on each read, keeping no copy.
 */
namespace Vyr.Engine;

internal sealed class BundleEntryFile(AssetSource source, BundleEntry entry) : AssetFile(source, entry.Path)
{
    public override byte[] ReadBytes() => entry.Unpack();
}
