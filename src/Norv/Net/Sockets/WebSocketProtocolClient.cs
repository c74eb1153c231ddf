/*
 * Connects to a WebSocket server and exchanges frames as binary messages. Connect blocks through
 * the handshake, reports the result through OnOpened or Fail and, once open, starts ReceiveAsync,
 * which joins the parts of a message, checks its length header and passes a copy to TryReceive. A
 * close message or a refused frame ends that loop through Dispose, an exception through Fail.
 * LeaveAsync waits for the loop, so _receiving must hold its task.
 */
using System.Buffers.Binary;
using System.Net.WebSockets;
using Norv.Loggers;
using Norv.Network.Protocols;

namespace Norv.Net.Sockets;

/// <summary>One binary WebSocket message carries one frame.</summary>
public sealed class WebSocketProtocolClient(IProtocolSerializer serializer) : ProtocolClient(serializer)
{
    private const int HeaderSize = sizeof(ushort);

    /// <summary>The largest payload of a frame that is 65535 bytes long in all.</summary>
    private const int MaxPackageSize = ushort.MaxValue - HeaderSize;

    private static readonly TimeSpan ConnectTimeout = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan KeepAliveTimeout = TimeSpan.FromSeconds(20);

    private readonly ClientWebSocket _webSocket = new();
    /// <summary>
    /// Starts out completed, so that LeaveAsync has nothing to wait for when no loop was started.
    /// </summary>
    private Task _receiving = Task.CompletedTask;

    public override ProtocolClientType ClientType => ProtocolClientType.WebSocket;

    public override bool Connected => !Disposed && _webSocket.State == WebSocketState.Open;

    /// <summary>Blocks until the connection is open or has failed; which of both, the events tell.</summary>
    public void Connect(Uri uri)
    {
        ThrowIfConnected();
        // A silent peer would otherwise go unnoticed for as long as nothing fails to be sent.
        _webSocket.Options.KeepAliveTimeout = KeepAliveTimeout;
        if (uri.IsLoopback)
            _webSocket.Options.Proxy = null;
        try
        {
            using var timeout = new CancellationTokenSource(ConnectTimeout);
            _webSocket.ConnectAsync(uri, timeout.Token).GetAwaiter().GetResult();
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // A failed handshake, or one cut off after ten seconds, is reported and not thrown;
            // exceptions of other kinds reach the caller.
            Fail(error);
            return;
        }
        OnOpened();
        _receiving = Task.Run(ReceiveAsync);
    }

    public void Connect(string host, int port, bool useWss) =>
        Connect(new UriBuilder(useWss ? Uri.UriSchemeWss : Uri.UriSchemeWs, host, port).Uri);

    public override void Connect(string host, int port) => Connect(host, port, false);

    public override Task ConnectAsync(string host, int port) =>
        throw new NotSupportedException("Call the public IEnumerator ConnectRoutine(string host, int port)");

    /// <summary>
    /// Each call sends one complete message. ClientWebSocket allows one send at a time, so a write
    /// must end before the next begins.
    /// </summary>
    protected override Task WriteAsync(byte[] frame) =>
        _webSocket.SendAsync(frame, WebSocketMessageType.Binary, true, CancellationToken.None);

    protected override async Task LeaveAsync(CancellationToken timeout)
    {
        if (_webSocket.State is not (WebSocketState.Open or WebSocketState.CloseReceived))
            return;
        // This sends the close message without waiting for the peer's; the loop goes on reading
        // until that arrives or the timeout cancels the wait.
        await _webSocket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, timeout).ConfigureAwait(false);
        await _receiving.WaitAsync(timeout).ConfigureAwait(false);
    }

    protected override void Release() => _webSocket.Dispose();

    private async Task ReceiveAsync()
    {
        // One byte more than the largest frame: a message that fills it is too long, however much is to come.
        var buffer = new byte[HeaderSize + MaxPackageSize + 1];
        try
        {
            while (true)
            {
                var length = 0;
                ValueWebSocketReceiveResult part;
                do
                {
                    part = await _webSocket.ReceiveAsync(buffer.AsMemory(length), CancellationToken.None).ConfigureAwait(false);
                    length += part.Count;
                }
                while (!part.EndOfMessage && length < buffer.Length);
                // The range copies the bytes into a new array, so the buffer can be filled again
                // without touching a frame already handed on.
                if (part.MessageType == WebSocketMessageType.Close || !HasSoundHeader(buffer.AsSpan(0, length)) || !TryReceive(buffer[..length]))
                    break;
            }
            Dispose();
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    /// <summary>
    /// The header must state exactly the bytes behind it: a message of 5 bytes needs the value 3,
    /// as 5 - 3 = 2. A message too short for a header counts as length 0 and fails, since neither 0
    /// nor 1 is 2. A full buffer of 65536 bytes fails for header values up to 65533, and larger
    /// values are refused first.
    /// </summary>
    private static bool HasSoundHeader(ReadOnlySpan<byte> message)
    {
        var dataLength = message.Length;
        var length = dataLength < HeaderSize ? 0 : BinaryPrimitives.ReadUInt16LittleEndian(message);
        if (length > MaxPackageSize)
            Logger.Instance.Error("Protocol header overflow: {0}", new { length, MaxPackageSize });
        else if (dataLength - length != HeaderSize)
            Logger.Instance.Error("Protocol header mismatch: {0}", new { length, dataLength });
        else
            return true;
        return false;
    }
}
