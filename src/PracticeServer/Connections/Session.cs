using GameCore.CharactersGameCore;

namespace PracticeServer.Connections;

/// <summary>
/// What a client and this server have exchanged since the login. It outlives the line: the next one begins with what the client
/// has not received, and the client learns which of its requests have arrived, so that nothing is done twice or not at all.
/// </summary>
/// <param name="received">Unknown if the client goes on with a session that this server has forgotten.</param>
public sealed class Session(int received)
{
    /// <summary>Bytes. Far more than is ever on its way; a client that lacks more receives everything anew.</summary>
    private const int MostKept = 1 << 20;

    private readonly Queue<byte[]> _sent = [];
    private int _sentCount;
    private int _keptBytes;

    /// <summary>
    /// The requests that have arrived, whatever became of them. Unknown until the first one shows that the client has heard that
    /// its earlier ones are forgotten; otherwise it would repeat them.
    /// </summary>
    public int Received { get; private set; } = received;

    /// <summary>How many messages a client has received that has seen what the last summons, battle or sweep has brought.</summary>
    public int SeenAfter { get; private set; }

    public void CountReceived() => Received = Math.Max(Received, 0) + 1;

    public void Keep(byte[] frame)
    {
        _sent.Enqueue(frame);
        _sentCount++;
        for (_keptBytes += frame.Length; _keptBytes > MostKept;)
            _keptBytes -= _sent.Dequeue().Length;
    }

    /// <summary>What was sent last is to be confirmed. A client may still speak of something earlier.</summary>
    public void AwaitLook() => SeenAfter = _sentCount;

    /// <summary>What a client lacks that has received so many messages; null if that is no longer known.</summary>
    public byte[][]? FindMissed(int received)
    {
        var missed = _sentCount - received;
        return Received == SessionNote.Unknown || missed < 0 || missed > _sent.Count ? null : [.. _sent.TakeLast(missed)];
    }
}
