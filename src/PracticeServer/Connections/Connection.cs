using System.Net.WebSockets;
using System.Threading.Channels;
using GameCore.CharactersGameCore;

namespace PracticeServer.Connections;

/// <summary>One client. Each binary message carries one frame: its length in two bytes, then the payload.</summary>
public sealed class Connection(WebSocket socket, IProtocolSerializer serializer)
{
    private const int MaxFrameSize = ushort.MaxValue;

    /// <summary>Several logins' worth. A client that lets more pile up has stopped reading.</summary>
    private const int MaxWaitingBytes = 4 << 20;

    private readonly Channel<byte[]> _frames = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    private int _waitingBytes;
    private volatile bool _isClosed;

    /// <summary>What the client sends from now on is not carried out: it would never hear the answer.</summary>
    public bool IsClosed => _isClosed;

    /// <summary>The account that has signed in, if any.</summary>
    public string? AccountName { get; set; }

    /// <summary>What has been exchanged since the login; none before it.</summary>
    public Session? Session { get; set; }

    /// <summary>What the client says that it has received, before it signs in again.</summary>
    public SessionNote? Note { get; set; }

    /// <summary>Writes the message down at once, so that later changes of its records don't reach it.</summary>
    public byte[] Pack(ProtocolBase message)
    {
        var frame = serializer.SerializePrefixLength(message);
        return frame.Length <= MaxFrameSize ? frame : throw new IOException($"{message.GetType().Name} takes {frame.Length} bytes, more than a frame holds.");
    }

    public void Send(ProtocolBase message) => Send(Pack(message));

    /// <summary>Sends what the client must hear of, on its next line if this one drops.</summary>
    public void Deliver(byte[] frame)
    {
        Session?.Keep(frame);
        Send(frame);
    }

    public void Send(byte[] frame)
    {
        if (!_frames.Writer.TryWrite(frame) || Interlocked.Add(ref _waitingBytes, frame.Length) <= MaxWaitingBytes)
            return;
        Logger.Instance.Warning("A client doesn't read what it is sent, and is disconnected.");
        Close();
        socket.Abort();
    }

    /// <summary>Ends the connection after what was sent.</summary>
    public void Close()
    {
        _isClosed = true;
        _frames.Writer.TryComplete();
    }

    public async Task Run(GameWorld world, CancellationToken aborted)
    {
        var sending = SendFrames(aborted);
        try
        {
            while (await ReadFrame(aborted) is { } frame)
            {
                if (serializer.DeserializePrefixLength(frame) is not { } message)
                    throw new InvalidDataException("The frame holds no message.");
                world.Receive(this, message);
            }
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            // The client is gone.
        }
        catch (Exception error)
        {
            Logger.Instance.Error("A client sent what can't be read, and is disconnected: {0}", error.Message);
        }
        world.Leave(this);
        Close();
        await sending;
    }

    private async Task<byte[]?> ReadFrame(CancellationToken aborted)
    {
        var buffer = new byte[MaxFrameSize + 1];
        var length = 0;
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), aborted);
            if (part.MessageType == WebSocketMessageType.Close)
                return null;
            length += part.Count;
            if (part.EndOfMessage)
                return buffer[..length];
            if (length == buffer.Length)
                throw new InvalidDataException("A frame is too long.");
        }
    }

    private async Task SendFrames(CancellationToken aborted)
    {
        try
        {
            await foreach (var frame in _frames.Reader.ReadAllAsync(aborted))
            {
                await socket.SendAsync(frame, WebSocketMessageType.Binary, true, aborted);
                Interlocked.Add(ref _waitingBytes, -frame.Length);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, aborted);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            // The client is gone; it asks for everything again when it returns.
        }
    }
}
