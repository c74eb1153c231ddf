namespace Vyr.Engine;

/// <summary>Something a routine can wait for with <c>yield return</c>: loads, requests, conditions.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}
