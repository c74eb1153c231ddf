using System.Collections;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.SignIn;

namespace BattleSpace;

// The report goes out until it is answered, and only its first answer counts. The server pays a battle once, however often it hears of it.
public sealed partial class BattleWnd
{
    private const float ResendTime = 10;

    /// <summary>How often a silent server is asked before the player decides.</summary>
    private const int MostResends = 4;
    private const uint LineLostString = 133;

    private Routine? _resending;
    private IDisposable? _mark;
    private AlertYesNo? _lineLostPrompt;

    /// <summary>The report that waits for its answer.</summary>
    public C2M_BattleFinish? WaitSendProtocol { get; private set; }

    private void ListenToServer()
    {
        var reconnector = Service<Reconnector>();
        Listen(BattleManager.OnBattleFinish, recvBattleFinish);
        // What could not be sent waits in the network's queue, which needs no more copies.
        Listen(Service<Network>().SendWithDisconnected, _ => _resending?.Stop());
        Listen(reconnector.Restored, AwaitAnswer);
        Listen(reconnector.Restored, RepeatBegun);
        Listen(reconnector.Failed, OfferAnotherTry);
    }

    /// <summary>The note may have gone down with the line.</summary>
    private void RepeatBegun()
    {
        if (!IsOver && m_battleBase is { m_nRound: > 0 })
            BattleManager.SendBegun();
    }

    private void Send(C2M_BattleFinish report)
    {
        WaitSendProtocol = report;
        AwaitAnswer();
        BattleManager.SendBattleFinish(report);
    }

    private void AwaitAnswer()
    {
        if (WaitSendProtocol == null)
            return;
        _mark ??= LoadingCanvas.Connecting();
        _resending?.Stop();
        _resending = StartRoutine(WaitAgainSendProtocol());
    }

    private IEnumerator WaitAgainSendProtocol()
    {
        for (var resends = 1; ; resends++)
        {
            yield return Wait.UnscaledSeconds(ResendTime);
            BattleManager.SendBattleFinish(WaitSendProtocol!);
            if (resends == MostResends)
                OfferAnotherTry();
        }
    }

    private void OfferAnotherTry()
    {
        // It would go on turning behind the question.
        HideMark();
        var reconnector = Service<Reconnector>();
        // A battle that has been reported has nothing to lose any more.
        _lineLostPrompt = IsOver && WaitSendProtocol == null
            ? reconnector.OfferAnotherTry() : reconnector.OfferAnotherTry(LineLostString, ConnectAlertBackTitle);
    }

    private void recvBattleFinish(M2C_BattleFinish receive)
    {
        if (WaitSendProtocol == null || receive.Skip)
            return;
        StopAsking();
        Service<Network>().ConfirmSeen();
        _lineLostPrompt.OrNone()?.Close();
        StartRoutine(recvBattleFinishAni(receive));
    }

    private void StopAsking()
    {
        if (WaitSendProtocol == null)
            return;
        WaitSendProtocol = null;
        _resending?.Stop();
        HideMark();
    }

    private void HideMark()
    {
        _mark?.Dispose();
        _mark = null;
    }
}
