using Vyr.Engine;

namespace Norv.AssetLoader;

/// <summary>A load under way. Wait for it, then take what it found; what is missing reads as nothing.</summary>
public abstract class LoadAssetOperation<T> : IWaitable
    where T : class
{
    public abstract bool IsDone { get; }

    public abstract T? GetAsset();

    public abstract T[]? GetAllAssets();
}
