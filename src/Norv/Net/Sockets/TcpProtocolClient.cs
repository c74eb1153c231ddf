/*
 * Connects to a host over TCP and turns the byte stream back into frames. ConnectAsync opens the
 * socket, keeps its stream, reports the opening and starts ReceiveAsync in the background, which
 * reads a length prefix, then the payload it announces, and hands the whole frame to TryReceive.
 * The loop ends through Dispose when the stream ends or a frame is refused, and through Fail on an
 * exception.
 */
using System.Net.Sockets;
using Norv.Network.Protocols;

namespace Norv.Net.Sockets;

/// <summary>Frames one after the other on a plain TCP stream.</summary>
public sealed class TcpProtocolClient(IProtocolSerializer serializer) : ProtocolClient(serializer)
{
    private readonly TcpClient _tcp = new()
    {
        LingerState = new LingerOption(true, 1),
        NoDelay = true,
        SendTimeout = 3000,
        ReceiveTimeout = 6000,
    };

    private NetworkStream? _stream;

    public override ProtocolClientType ClientType => ProtocolClientType.Tcp;

    public override bool Connected => !Disposed && _stream is { CanRead: true, CanWrite: true };

    public override void Connect(string host, int port) => ConnectAsync(host, port).GetAwaiter().GetResult();

    public override async Task ConnectAsync(string host, int port)
    {
        ArgumentNullException.ThrowIfNull(host);
        ObjectDisposedException.ThrowIf(Disposed, this);
        ThrowIfConnected();
        await _tcp.ConnectAsync(host, port).ConfigureAwait(false);
        _stream = _tcp.GetStream();
        OnOpened();
        // The loop starts after OnOpened has returned, so no frame is handed on before the opening
        // is reported.
        _ = Task.Run(() => ReceiveAsync(_stream));
    }

    protected override Task WriteAsync(byte[] frame) => _stream!.WriteAsync(frame).AsTask();

    protected override Task LeaveAsync(CancellationToken timeout)
    {
        if (_tcp.Connected)
            _tcp.Client.Shutdown(SocketShutdown.Send);
        return Task.CompletedTask;
    }

    protected override void Release() => _tcp.Dispose();

    private async Task ReceiveAsync(NetworkStream stream)
    {
        var prefix = new byte[Serializer.Options.LenghtByteCount];
        try
        {
            // At the end of the stream this read returns fewer bytes instead of throwing, which
            // ends the loop; an end inside the payload throws and goes to Fail.
            while (await stream.ReadAtLeastAsync(prefix, prefix.Length, false).ConfigureAwait(false) == prefix.Length)
            {
                // With the two-byte prefix 2C 01 the payload size is 300 and the frame takes 302
                // bytes, since TryReceive gets the prefix as well.
                var frame = new byte[prefix.Length + ReadPayloadSize(prefix)];
                prefix.CopyTo(frame, 0);
                await stream.ReadExactlyAsync(frame.AsMemory(prefix.Length)).ConfigureAwait(false);
                if (!TryReceive(frame))
                    break;
            }
            Dispose();
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    private long ReadPayloadSize(byte[] prefix)
    {
        var size = FramePrefix.Read(prefix);
        var limit = Serializer.Options.MaxPayloadByteCount;
        if (size > limit)
            throw new IOException($"ReadAsync payload size over maxPayloadByteCount {limit}.");
        return size > 0 ? size : throw new IOException("ReadAsync payload size zero.");
    }
}
