namespace Vyr.Engine;

/// <summary>A load under way. A missing asset is an ordinary answer: done, with nothing in it.</summary>
public sealed class AssetRequest<T> : IWaitable
    where T : class
{
    public bool IsDone { get; private set; }

    public T? Result { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }

    internal void Finish(T? result)
    {
        Result = result;
        Progress = 1;
        IsDone = true;
    }
}
