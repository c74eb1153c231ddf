using System.Diagnostics.CodeAnalysis;
using Norv.Loggers;
using Norv.Network.Protocols;

namespace Norv.Net.Sockets;

/// <summary>What all connections share: events for the owner, frames sent one after the other, one orderly end.</summary>
public abstract class ProtocolClient(IProtocolSerializer serializer) : IProtocolClient
{
    private static readonly TimeSpan CloseTimeout = TimeSpan.FromSeconds(2);

    private readonly ProtocolClientEventQueue _events = new();
    private readonly Lock _sendLock = new();
    private Task _lastSend = Task.CompletedTask;

    protected IProtocolSerializer Serializer { get; } = serializer ?? throw new ArgumentNullException(nameof(serializer));

    protected bool Disposed => _events.Closed;

    public abstract ProtocolClientType ClientType { get; }

    public abstract bool Connected { get; }

    public abstract void Connect(string host, int port);

    public abstract Task ConnectAsync(string host, int port);

    public virtual bool TryGetEvent([MaybeNullWhen(false)] out ProtocolClientEvent clientEvent) => _events.TryTake(out clientEvent);

    public virtual void SendProtocol(ProtocolBase protocol)
    {
        ArgumentNullException.ThrowIfNull(protocol);
        ThrowIfNotConnected();
        var frame = Serializer.SerializePrefixLength(protocol);
        ThrowIfPackageDataOverflow(frame, protocol);
        _ = SendInOrder(frame);
    }

    public virtual void Send(byte[] data)
    {
        ThrowIfNotConnected();
        ThrowIfPackageDataOverflow(data);
        if (data.Length == 0)
            throw new IOException("Package data size is zero");
        SendInOrder(data).GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Takes effect once; what was sent before still goes out.</summary>
    protected virtual void Dispose(bool disposing)
    {
        if (disposing && _events.TryClose())
            _ = CloseAsync();
    }

    protected abstract Task WriteAsync(byte[] frame);

    /// <summary>Says goodbye to the peer and waits for its answer.</summary>
    protected abstract Task LeaveAsync(CancellationToken timeout);

    /// <summary>Ends the transport, whatever its state.</summary>
    protected abstract void Release();

    protected void OnOpened() => _events.Add(new ProtocolClientConnectEvent());

    /// <summary>
    /// Hands the frame's message to the owner. Whatever a peer sends ends at most its connection, so every error
    /// of reading it is caught here.
    /// </summary>
    protected bool TryReceive(byte[] frame)
    {
        try
        {
            var protocol = Serializer.DeserializePrefixLength(frame) ?? throw new InvalidDataException("The frame holds no message.");
            _events.Add(new ProtocolClientReceiveEvent(protocol));
            return true;
        }
        catch (Exception error)
        {
            Logger.Instance.Error("Protocol unreadable: {0}", error.Message);
            return false;
        }
    }

    /// <summary>Ends the connection after an error, unless it is ending already.</summary>
    protected void Fail(Exception error)
    {
        if (!Disposed)
            Logger.Instance.Error("HandleSocketError: {0}", error);
        Dispose();
    }

    protected void ThrowIfConnected()
    {
        if (Connected)
            throw new InvalidOperationException("Client connected.");
    }

    protected void ThrowIfNotConnected()
    {
        if (!Connected)
            throw new InvalidOperationException("Client not connected.");
    }

    protected void ThrowIfPackageDataOverflow(byte[] data, ProtocolBase? protocol = null)
    {
        var limit = Serializer.Options.MaxPayloadByteCount;
        if (data.Length > limit)
            throw new IOException($"Send package size over MaxPackageSize {limit}{(protocol == null ? "" : $" by protocol {protocol}")}.");
    }

    // A transport takes one frame at a time, and peers rely on the order.
    private Task SendInOrder(byte[] frame)
    {
        lock (_sendLock)
            return _lastSend = SendAfter(_lastSend, frame);
    }

    private async Task SendAfter(Task previous, byte[] frame)
    {
        await previous.ConfigureAwait(false);
        try
        {
            await WriteAsync(frame).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    private async Task CloseAsync()
    {
        using var timeout = new CancellationTokenSource(CloseTimeout);
        try
        {
            await _lastSend.WaitAsync(timeout.Token).ConfigureAwait(false);
            await LeaveAsync(timeout.Token).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            // The connection is given up anyway; a peer that is gone cannot say goodbye.
            Logger.Instance.Debug("Close without goodbye: {0}", error.Message);
        }
        Release();
    }
}
