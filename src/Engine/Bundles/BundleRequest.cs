namespace Vyr.Engine;

/// <summary>
/// Fetches a bundle. With a hash, it comes from the cache if it is there, and is kept there if not; what does not match
/// the hash counts as damaged.
/// </summary>
public sealed class BundleRequest : IWaitable, IDisposable
{
    private readonly string _name;
    private readonly BundleHash _hash;
    private readonly float _timeout;
    private WebRequest? _request;

    private BundleRequest(string address, BundleHash hash, float timeout)
    {
        Address = address;
        _hash = hash;
        _timeout = timeout;
        _name = Uri.UnescapeDataString(AssetPath.NameOf(address.Split('?')[0]));
    }

    public string Address { get; }

    public bool IsDone { get; private set; }

    /// <summary>The bundle, still closed; nothing if it could not be fetched.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>Why no answer came, or nothing. An answer that is no bundle only leaves <see cref="Bundle"/> empty.</summary>
    public string? Error { get; private set; }

    /// <summary>The server answered that it does not have it.</summary>
    public bool IsHttpError => _request is { IsHttpError: true };

    public long ReceivedBytes => _request?.ReceivedBytes ?? 0;

    /// <param name="timeout">Seconds without a sign of the server until the request fails; 0 or less waits for ever.</param>
    public static BundleRequest Get(string address, BundleHash hash = default, float timeout = 0)
    {
        var request = new BundleRequest(address, hash, timeout);
        Routine.StartFree(request.Run());
        return request;
    }

    public void Dispose() => _request?.Dispose();

    private System.Collections.IEnumerator Run()
    {
        // What lies on this machine is read where it is.
        var isLocal = Uri.TryCreate(Address, UriKind.Absolute, out var uri) && uri.IsFile;
        var file = isLocal ? uri!.LocalPath.Split('?')[0] : _hash.IsValid ? BundleCache.FileOf(_name, _hash) : null;
        if (!File.Exists(file))
        {
            _request = file == null || isLocal ? WebRequest.Get(Address, _timeout) : WebRequest.Save(Address, file, _timeout);
            yield return _request;
            Error = _request.Error;
        }

        if (Error == null)
        {
            var reading = new AssetRequest<Bundle>();
            Asset.Run(reading, () => Read(file, isLocal));
            yield return reading;
            Bundle = reading.Result;
        }

        IsDone = true;
    }

    private Bundle? Read(string? file, bool isLocal)
    {
        try
        {
            if (file == null)
                return Bundle.Read(_request!.Bytes);
            if (_hash.IsValid && BundleHash.OfFile(file) != _hash)
                throw new InvalidDataException("It is not what the manifest names.");
            var bundle = Bundle.ReadFile(file);
            if (!isLocal && _request != null)
                BundleCache.KeepOnly(_name, _hash);
            return bundle;
        }
        catch (InvalidDataException error)
        {
            EngineLog.Warning($"{Address}: {error.Message}");
            if (file != null && !isLocal)
                File.Delete(file);
            return null;
        }
    }
}
