using System.Diagnostics.CodeAnalysis;

namespace Norv.Net.Sockets;

/// <summary>Carries events from the connection's threads to its owner. The disconnect event comes once and last.</summary>
internal sealed class ProtocolClientEventQueue
{
    private readonly Lock _lock = new();
    private readonly Queue<ProtocolClientEvent> _events = new();

    public bool Closed { get; private set; }

    public void Add(ProtocolClientEvent happened)
    {
        lock (_lock)
        {
            if (!Closed)
                _events.Enqueue(happened);
        }
    }

    /// <summary>False when it was closed before.</summary>
    public bool TryClose()
    {
        lock (_lock)
        {
            if (Closed)
                return false;
            Closed = true;
            _events.Enqueue(new ProtocolClientDisconnectEvent());
            return true;
        }
    }

    public bool TryTake([MaybeNullWhen(false)] out ProtocolClientEvent oldest)
    {
        lock (_lock)
            return _events.TryDequeue(out oldest);
    }
}
