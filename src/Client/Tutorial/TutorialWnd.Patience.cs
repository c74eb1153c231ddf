using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Tutorial;

// The overlay covers the screen while it waits for a window or an answer. Should that never come, it lets the player go.
public sealed partial class TutorialWnd
{
    private const float Patience = 10;

    /// <summary>Some steps wait for the enemy's whole turn.</summary>
    private const float PatienceInBattle = 45;

    private float _waited;

    /// <summary>Nothing can be pressed, nothing else tells the player to wait, and no talk is being read.</summary>
    private bool IsHoldingUp => Mask.Object.Active && !ClickFrame.Object.Active && !ClickPageBtn.Object.Active
        && Object.Parent?.Children.LastOrDefault(window => window.Active) == Object && !LoadingCanvas.IsWaiting
        && WindowHost.Find<DialogWnd>() == null;

    /// <summary>The battle that the group leads to does not begin.</summary>
    public void GiveUp()
    {
        LeaveOutTheRest();
        // The group before a battle would stay until the scene changes, and its end would ask for that battle again.
        if (StaysForBattle)
        {
            ForgetFinish();
            UpdateTutorialFlagRefused();
            DestroyWnd();
        }
    }

    private void LeaveOutTheRest()
    {
        TutorialSettings.Clear();
        NextGuide();
    }

    private void RestartWait() => _waited = 0;

    private void CountWait()
    {
        _waited = IsHoldingUp ? _waited + Clock.UnscaledDelta : 0;
        if (_waited < Patience || (_waited < PatienceInBattle && TutorialHosts.Find(TutorialHost.Battle) != null))
            return;
        _waited = 0;
        EngineLog.Warning($"Tutorial {Kind} {TutorialGroupId} goes on without an answer to step {TutorialId}.");
        if (_progress == Progress.Kept)
            DestroyWnd();
        else if (_progress == Progress.Reported)
            UpdateTutorialFlagRefused();
        else if (NowTutorialSetting == null)
            NextGuide();
        else
            LeaveOutTheRest();
    }
}
