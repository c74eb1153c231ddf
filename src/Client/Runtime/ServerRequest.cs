using System.Collections;
using Norv.Network.Protocols;
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>
/// The wait for one answer. It outlasts a lost line, and ends with the answer, a time-out, the news that the answer is lost,
/// or its owner. Components start one with <c>Ask</c>.
/// </summary>
public sealed class ServerRequest : IWaitable
{
    /// <summary>Seconds after which the line may be dead, though it has not dropped.</summary>
    private const float Silence = 15;

    private readonly Network _network = GData.Instance.GetRequiredService<Network>();
    private readonly Component _owner;
    private readonly Func<ProtocolBase, bool> _isAnswer;
    private readonly Action<ProtocolBase> _answered;
    private readonly Action? _failed;
    private readonly bool _isQuiet;
    private int _sentCount;
    private IDisposable? _mark;

    internal ServerRequest(Component owner, Func<ProtocolBase, bool> isAnswer, Action<ProtocolBase> answered, Action? failed, bool isQuiet) =>
        (_owner, _isAnswer, _answered, _failed, _isQuiet) = (owner, isAnswer, answered, failed, isQuiet);

    public bool IsDone { get; private set; }

    /// <summary>Nothing while it waits, and if none came.</summary>
    public ProtocolBase? Answer { get; private set; }

    internal double SentAt { get; } = Clock.UnscaledTime;

    /// <summary>Seconds until the mark shows.</summary>
    internal float Patience { get; init; }

    /// <summary>Without a line and somebody to restore it, no answer can come.</summary>
    private bool MayBeAnswered => _network.MayReceive || _network.SendWithDisconnected.HasListeners;

    internal void Send(Action send)
    {
        var sentBefore = _network.SentCount;
        Guard.Run(_owner, send);
        _sentCount = _network.SentCount;
        if (_sentCount == sentBefore)
        {
            Fail();
            return;
        }

        _network.Arrived.Add(Take);
        LoadingCanvas.Instance?.LeavingForTitle.Add(End);
        ShowMark(Patience == 0);
        Routine.StartFree(Watch());
    }

    private IEnumerator Watch()
    {
        var (waited, hasRenewed) = (0f, false);
        while (!IsDone && _owner.Alive() && MayBeAnswered && !_network.IsLost(_sentCount) && waited < LoadingCanvas.TimeoutWaitSecond)
        {
            yield return null;
            // Whoever restores the line has a patience of its own, and may have to ask the player whether to go on.
            var isOnline = _network.MayReceive && !_network.IsRestoring;
            waited = isOnline ? waited + Clock.UnscaledDelta : hasRenewed ? waited : 0;
            if (waited >= Silence && !hasRenewed)
            {
                hasRenewed = true;
                _network.Renew();
            }

            ShowMark((isOnline && waited >= Patience) || _network.IsRestoring);
        }

        if (IsDone)
            yield break;
        if (!_isQuiet && _owner.Alive())
        {
            if (_network.IsLost(_sentCount))
                LoadingCanvas.Instance?.TellLoss();
            else if (waited >= LoadingCanvas.TimeoutWaitSecond)
                LoadingCanvas.Instance?.TellTimeout();
        }

        Fail();
    }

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
        LoadingCanvas.Instance?.LeavingForTitle.Remove(End);
        ShowMark(false);
    }

    private void ShowMark(bool isShown)
    {
        if (isShown && !IsDone && !_isQuiet)
        {
            _mark ??= LoadingCanvas.Connecting();
            return;
        }

        _mark?.Dispose();
        _mark = null;
    }
}
