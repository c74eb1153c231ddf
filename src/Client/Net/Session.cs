using GameCore.CharactersGameCore;
using Norv.Network.Protocols;

namespace Vyr.Net;

/// <summary>
/// What this client has exchanged with the server since the login. A server that keeps account of it too goes on after a lost
/// line where that one ended: each side sends again what the other has not received.
/// </summary>
internal sealed class Session
{
    /// <summary>Far more than is ever on its way.</summary>
    private const int MostKept = 100;

    private readonly Queue<Request> _sent = [];
    private int _sentCount;
    private int _received;
    private int _uncounted;

    /// <summary>The last request that went out on an earlier line and is not repeated. What the server answered until then has arrived.</summary>
    public int LastSettled { get; private set; }

    /// <summary>The server can go on with it after a lost line.</summary>
    public bool IsKeptByServer { get; private set; }

    /// <summary>What the server has to hear of it; nothing if it would not understand.</summary>
    public SessionNote? Note => IsKeptByServer ? new(_received) : null;

    /// <summary>The message that has just come belongs to a login, so it answers no other request.</summary>
    public bool IsReadingLogin { get; private set; }

    /// <summary>The server has ended it: nobody can go on with it.</summary>
    public bool IsOver { get; private set; }

    public void Begin()
    {
        Settle();
        (_sentCount, _received, IsKeptByServer, IsOver) = (0, 0, false, false);
    }

    /// <summary>What was left of the last login does not come any more, and what was missed since then comes first.</summary>
    public void BeginLine() => _uncounted = 0;

    public void CountSent(Request request)
    {
        _sent.Enqueue(request);
        _sentCount++;
        if (_sent.Count > MostKept)
            _sent.Dequeue();
    }

    public void CountReceived(ProtocolBase message)
    {
        IsOver |= message is M2C_Disconnect;
        IsReadingLogin = _uncounted > 0;
        if (IsReadingLogin)
            _uncounted--;
        else if (message is not M2C_Echo)
            _received++;
    }

    /// <summary>The server's note on the session comes with every login.</summary>
    public void Hear(SessionNote note) => (_uncounted, IsKeptByServer) = (note.Uncounted, true);

    /// <summary>Goes on as the note of a restored line says.</summary>
    /// <returns>What has to be sent again. Whatever a server without memory may have done is not among it: nothing is paid twice.</returns>
    public Request[] GoOn(SessionNote note)
    {
        var isKnown = note.Received != SessionNote.Unknown;
        Request[] missing = isKnown ? [.. _sent.TakeLast(_sentCount - note.Received)] : [];
        while (_sent.Count > missing.Length)
            LastSettled = _sent.Dequeue().Number;
        _sent.Clear();
        _sentCount = isKnown ? note.Received : 0;
        if (!isKnown)
            _received = 0;
        return missing;
    }

    /// <summary>No answer comes any more to what was sent until now.</summary>
    public void Settle()
    {
        if (_sent.Count > 0)
            LastSettled = _sent.Last().Number;
        _sent.Clear();
    }

    /// <param name="Number">Its place among all that was handed in to be sent.</param>
    public readonly record struct Request(int Number, ProtocolBase Message);
}
