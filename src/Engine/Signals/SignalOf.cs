namespace Vyr.Engine;

/// <summary>A <see cref="Signal"/> that carries a value.</summary>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T value)
    {
        foreach (var handler in Handlers)
        {
            if (Has(handler))
                Guard.Raise(handler.Target ?? this, handler, value);
        }
    }
}
