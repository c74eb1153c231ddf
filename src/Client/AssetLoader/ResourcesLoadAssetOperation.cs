using Vyr.Engine;

namespace Norv.AssetLoader;

/// <summary>A load of what needs no bundle. All assets of a path are loaded when they are asked for.</summary>
internal sealed class ResourcesLoadAssetOperation<T>(string path, bool loadAll) : LoadAssetOperation<T>
    where T : class
{
    private readonly AssetRequest<T>? Request = loadAll ? null : Asset.LoadAsync<T>(path);

    public override bool IsDone => Request is not { IsDone: false };

    public override T? GetAsset() =>
        Request == null ? throw new InvalidOperationException("GetAsset can't for load all operate.") : Request.Result;

    public override T[] GetAllAssets() =>
        loadAll ? Asset.LoadAll<T>(path) : throw new InvalidOperationException("GetAllAssets only for load all operate.");
}
