namespace Vyr.Engine;

internal sealed class BundleEntryFile(Bundle bundle, BundleEntry entry) : AssetFile(bundle, entry.Path)
{
    public override byte[] ReadBytes() => entry.Unpack();
}
