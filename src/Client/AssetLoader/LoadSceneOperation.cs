using Vyr.Engine;

namespace Norv.AssetLoader;

/// <summary>A change of scene under way.</summary>
public sealed class LoadSceneOperation(Func<bool> NeedKeepWait) : IWaitable
{
    public bool IsDone => !NeedKeepWait();
}
