namespace Vyr.Engine;

/// <summary>The listeners of a signal, in the order in which they came. Main thread only.</summary>
public abstract class SignalBase<THandler>
    where THandler : Delegate
{
    public bool HasListeners => Handlers.Length > 0;

    /// <summary>Replaced with each change, so that listeners can come and go while the signal is raised.</summary>
    private protected THandler[] Handlers { get; private set; } = [];

    /// <summary>Raised when a listener has come or gone: for what is kept until somebody listens.</summary>
    public Action? ListenersChanged { private get; init; }

    /// <summary>For listeners that live as long as the signal; components use <c>Listen</c>. A handler counts once.</summary>
    public void Add(THandler handler)
    {
        if (Has(handler))
            return;
        Handlers = [.. Handlers, handler];
        ListenersChanged?.Invoke();
    }

    public void Remove(THandler handler)
    {
        if (!Has(handler))
            return;
        Handlers = [.. Handlers.Where(other => !other.Equals(handler))];
        ListenersChanged?.Invoke();
    }

    private protected bool Has(THandler handler) => Array.IndexOf(Handlers, handler) >= 0;
}
