namespace Vyr.Engine;

public abstract partial class Component
{
    private List<Action>? _leavings;

    /// <summary>Hears the signal until this component is destroyed, while it is hidden too.</summary>
    public void Listen(Signal signal, Action handler) => Join(signal, handler);

    /// <inheritdoc cref="Listen(Signal, Action)"/>
    public void Listen<T>(Signal<T> signal, Action<T> handler) => Join(signal, handler);

    /// <summary>Leaves all signals before its time.</summary>
    public void StopListening()
    {
        var leavings = _leavings;
        _leavings = null;
        leavings?.ForEach(leave => leave());
    }

    private void Join<THandler>(SignalBase<THandler> signal, THandler handler)
        where THandler : Delegate
    {
        if (IsDestroyed)
            return;
        (_leavings ??= []).Add(() => signal.Remove(handler));
        signal.Add(handler);
    }
}
