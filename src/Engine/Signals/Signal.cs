namespace Vyr.Engine;

/// <summary>
/// Tells whoever listens that something happened. A listener that fails keeps none of the others from hearing, and one that
/// has left meanwhile hears nothing.
/// </summary>
public sealed class Signal : SignalBase<Action>
{
    public void Raise()
    {
        foreach (var handler in Handlers)
        {
            if (Has(handler))
                Guard.Run(handler.Target ?? this, handler);
        }
    }
}
