/*
 * Builds the list of known bundles that the rest of the loading works from. DownloadManifest
 * fetches the server's manifest with visible progress and reads it through ReadManifest;
 * AddShipped then lays the program's own manifest over it. Manager.Initialize comes last, so that
 * it gets the merged list. The server's manifest is required, the shipped one is optional.
 */
using System.Collections;
using Norv.AssetBundles;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

public partial class GameBundleLoad
{
    /// <summary>Makes the catalogue: what the server has, and from the program's own folder what is there in the same version.</summary>
    private IEnumerator DownloadManifest(string baseUri, int timeout)
    {
        var platform = NamingPaths.GetPlatformName();
        var address = GameSettingLoadExtend.Fresh(NamingPaths.CombinUri(baseUri, platform, platform));
        // It lies there as on a server.
        var shippedFolder = new Uri(Path.Combine(AppFolders.Shipped, platform)).AbsoluteUri;
        // All at once, since none needs the answer of another.
        using var head = WebRequest.Head(address, timeout);
        using var request = BundleRequest.Get(address, timeout: timeout);
        using var shipped = BundleRequest.Get(NamingPaths.CombinUri(shippedFolder, platform));
        yield return head;
        var size = head.ReadLength();
        while (!request.IsDone)
        {
            // The announced length may be missing or too small, so the size grows with what
            // arrives: 500 bytes against an announced 0 make 500 of 500, not a share above 100.
            size = Math.Max(size, request.ReceivedBytes);
            ShowPercent(41, request.ReceivedBytes, size);
            yield return null;
        }

        ShowPercent(41, 1, 1);
        if (request.Bundle == null)
            yield return GameStartLoad.StopWith(LocalString.Format(42, $"{request.Error}: {address}"), LocalString, CallInfo);
        var metas = new Dictionary<string, BundleRequestMeta>();
        yield return ReadManifest(request.Bundle!, NamingPaths.CombinUri(baseUri, platform), meta => metas.Add(meta.Name, meta));
        // ReadManifest ends silently if the bundle holds no manifest, so an empty result is the
        // only sign of it here.
        if (metas.Count == 0)
        {
            yield return GameStartLoad.StopWith(
                LocalString.Format(42, "Download Asset Bundle Manifest Fail: " + address), LocalString, CallInfo);
        }

        yield return AddShipped(metas, shipped, shippedFolder);
        Manager.Initialize(baseUri, metas.Values, timeout);
    }

    private static IEnumerator AddShipped(Dictionary<string, BundleRequestMeta> metas, BundleRequest request, string folder)
    {
        yield return request;
        EngineLog.Info($"Built in asset manifest: {(request.Bundle == null ? "(null)" : "loaded")} with '{request.Address}'");
        if (request.Bundle == null)
            yield break;
        yield return ReadManifest(request.Bundle, folder, meta =>
        {
            // The shipped copy wins if the server lacks the name or has the same hash. With a=1,
            // b=2 on the server and a=1, b=9, c=3 shipped, a and c come from the folder and b from
            // the server.
            if (!metas.TryGetValue(meta.Name, out var remote) || remote.Hash == meta.Hash)
                metas[meta.Name] = meta;
        });
    }

    /// <summary>
    /// Hands each entry to `take`, since an iterator can neither return a list nor have out
    /// parameters.
    /// </summary>
    private static IEnumerator ReadManifest(Bundle bundle, string folder, Action<BundleRequestMeta> take)
    {
        var load = bundle.LoadAsync("AssetBundleManifest", typeof(BundleManifest));
        yield return load;
        if (load.Result is not BundleManifest manifest)
            yield break;
        // Names from a server become addresses and files.
        foreach (var name in manifest.Names.Where(name => AssetPath.TryNormalize(name, out _)))
            take(new BundleRequestMeta(name, NamingPaths.CombinUri(folder, name), manifest.HashOf(name), manifest.DependenciesOf(name)));
    }

    /// <summary>
    /// Anything not below `all` gives "100", which also keeps 0 of 0 from being divided; 1 of 3
    /// gives "33.33".
    /// </summary>
    private void ShowPercent(uint text, long done, long all) =>
        CallInfo?.SetInfo(LocalString.Format(text, done < all ? (100f * done / all).ToString("F2") : "100"));
}
