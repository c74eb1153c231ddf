/*
 * Weighs the missing bundles, then downloads and opens them. CheckLoadSettingsAndBundle runs
 * RequestBundleSize first, because the player is asked about the total, and DownloadBundle once
 * the settings are in. Both put their bundles on a stack that WorkOff lets several routines empty,
 * and the workers hand results back through dictionaries they share with their caller.
 */
using System.Collections;
using Norv.AssetBundles;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

public partial class GameBundleLoad
{
    private const int SizeWorkers = 6;
    private const int DownloadWorkers = 4;

    private IEnumerator RequestBundleSize(Component host, IReadOnlyCollection<BundleMeta> bundles, Dictionary<string, long> sizes)
    {
        if (bundles.Count == 0)
            yield break;
        var left = new Stack<BundleMeta>(bundles);
        yield return WorkOff(host, left, SizeWorkers, () => RequestBundleSizeWorker(left, sizes), () => ShowPercent(43, bundles.Count - left.Count, bundles.Count));
        ShowPercent(43, 1, 1);
    }

    private IEnumerator RequestBundleSizeWorker(Stack<BundleMeta> left, Dictionary<string, long> sizes)
    {
        while (left.TryPop(out var bundle))
        {
            using var head = WebRequest.Head(AddressOf(bundle), Manager.Timeout);
            yield return head;
            // A bundle that the server refuses adds 0 to the total, yet stays in the caller's list
            // for DownloadBundle.
            sizes[bundle.Name] = head.IsHttpError ? 0 : head.ReadLength();
        }
    }

    /// <summary>
    /// Downloads the bundles, several at a time. What got lost on the way is fetched again when the player says so; what the
    /// server does not have is left out.
    /// </summary>
    private IEnumerator DownloadBundle(Component host, IReadOnlyCollection<BundleMeta> bundles, long settingsBytes, long total)
    {
        // Kept across rounds: a second try overwrites the bundle's own entry, so its bytes are not
        // summed twice.
        var received = new Dictionary<string, long>();
        while (bundles.Count > 0)
        {
            // New for each round, since `bundles` may be the live key view of the previous one;
            // clearing that would empty the work list, too.
            var lost = new Dictionary<BundleMeta, string>();
            var left = new Stack<BundleMeta>(bundles);
            yield return WorkOff(host, left, DownloadWorkers, () => DownloadBundleWorker(left, received, lost), Report);
            if (lost.Count > 0)
                yield return GameStartLoad.Tell(LocalString.Format(46, lost.Values.First()), LocalString, CallInfo);
            bundles = lost.Keys;
        }

        CallInfo.ShowDownload(LocalString, total, total);

        // Sizes counted as 0 can let the sum pass the total: 90 received and 20 of settings, out
        // of 100, show as 100.
        void Report() => CallInfo.ShowDownload(LocalString, Math.Min(received.Values.Sum() + settingsBytes, total), total);
    }

    private IEnumerator DownloadBundleWorker(Stack<BundleMeta> left, Dictionary<string, long> received, Dictionary<BundleMeta, string> lost)
    {
        while (left.TryPop(out var bundle))
        {
            using var request = BundleRequest.Get(AddressOf(bundle), Manager.GetBundleHash(bundle.Name), Manager.Timeout);
            while (!request.IsDone)
            {
                received[bundle.Name] = request.ReceivedBytes;
                yield return null;
            }

            received[bundle.Name] = request.ReceivedBytes;
            // Only a failure without an HTTP error earns another round. The rest is logged and
            // dropped, or the loop in DownloadBundle might never end.
            if (request.Bundle != null)
                Manager.Open(bundle.Name, request.Bundle);
            else if (request.Error != null && !request.IsHttpError)
                lost.Add(bundle, request.Error);
            else
                EngineLog.Warning($"The server does not have {bundle.Name}: {request.Error ?? "It is damaged."}");
        }
    }

    /// <summary>Runs workers side by side that take from one list, and reports every frame until the last has ended.</summary>
    private static IEnumerator WorkOff(Component host, Stack<BundleMeta> left, int most, Func<IEnumerator> work, Action report)
    {
        // ToArray starts the workers once; a lazy query would start new ones at each check below.
        // 3 bundles with a limit of 4 give 3 workers, an empty stack none.
        var workers = Enumerable.Range(0, Math.Min(left.Count, most)).Select(_ => host.StartRoutine(work())).ToArray();
        while (workers.Any(worker => worker.IsRunning))
        {
            report();
            yield return null;
        }
    }

    /// <summary>
    /// The hash makes each version an address of its own, and size and download ask for the same
    /// one.
    /// </summary>
    private string AddressOf(BundleMeta bundle) => $"{bundle.Uri}?v={Manager.GetBundleHash(bundle.Name)}";
}
