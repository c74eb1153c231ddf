using System.Collections;
using Norv.Network.Protocols;
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>
/// The wait for one answer. It ends with the answer, a time-out, a lost line or its owner, and always takes its connecting
/// mark along. Components start one with <c>Ask</c>.
/// </summary>
public sealed class ServerRequest : IWaitable
{
    private readonly Network _network = GData.Instance.GetRequiredService<Network>();
    private readonly Component _owner;
    private readonly Func<ProtocolBase, bool> _isAnswer;
    private readonly Action<ProtocolBase> _answered;
    private readonly Action? _failed;
    private IDisposable? _mark;

    internal ServerRequest(Component owner, Func<ProtocolBase, bool> isAnswer, Action<ProtocolBase> answered, Action? failed) =>
        (_owner, _isAnswer, _answered, _failed) = (owner, isAnswer, answered, failed);

    public bool IsDone { get; private set; }

    /// <summary>Nothing while it waits, and if none came.</summary>
    public ProtocolBase? Answer { get; private set; }

    internal double SentAt { get; } = Clock.UnscaledTime;

    internal void Send(Action send, bool isQuiet)
    {
        var sentBefore = _network.SentCount;
        Guard.Run(_owner, send);
        if (_network.SentCount == sentBefore)
        {
            Fail();
            return;
        }

        _mark = isQuiet ? null : LoadingCanvas.Connecting();
        _network.Arrived.Add(Take);
        Routine.StartFree(Watch());
    }

    private IEnumerator Watch()
    {
        var waited = 0f;
        // Without a connection the request waits to be sent, and whoever restores the line has a patience of its own.
        yield return Wait.While(() => IsWanted && _network.HasOfflineProtocols);
        while (IsWanted && _network.MayReceive && waited < LoadingCanvas.TimeoutWaitSecond)
        {
            yield return null;
            waited += Clock.UnscaledDelta;
        }

        if (IsDone)
            yield break;
        if (_mark != null)
        {
            // A manager may have switched the mark on as well, and would wait for the answer to switch it off.
            LoadingCanvas.SetConnecting(false);
            if (waited >= LoadingCanvas.TimeoutWaitSecond)
                LoadingCanvas.Instance?.TellTimeout();
        }

        Fail();
    }

    private bool IsWanted => !IsDone && _owner.Alive();

    /// <summary>Ends before the managers hear of the answer, so that their listeners can ask again.</summary>
    private void Take(ProtocolBase message)
    {
        if (!_isAnswer(message))
            return;
        Answer = message;
        End();
        _network.Handled.Add(HandOver);
    }

    private void HandOver(ProtocolBase message)
    {
        _network.Handled.Remove(HandOver);
        if (_owner.Alive())
            _answered(message);
    }

    private void Fail()
    {
        End();
        if (_owner.Alive())
            _failed?.Invoke();
    }

    private void End()
    {
        IsDone = true;
        _network.Arrived.Remove(Take);
        _mark?.Dispose();
    }
}
