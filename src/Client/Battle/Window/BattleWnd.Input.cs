using System.Collections;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// Whether a press counts. All of it is worked out from what the battle and the screen are doing, and nothing is switched by hand.
public sealed partial class BattleWnd
{
    /// <summary>Covers all but the buttons for automatic play and speed.</summary>
    [Wired] private SceneObject m_ClickInputLock = null!;

    /// <summary>How many moves and shows run, one over the other.</summary>
    private int _shows;

    /// <summary>Something moves, and taps don't count.</summary>
    public bool m_bIsAniming => _shows > 0;

    /// <summary>A confirmed command runs.</summary>
    public bool m_bBtnLock => IsCarryingOut;

    /// <summary>A confirmed command waits for the stage's events, still in the state that it was given in.</summary>
    private bool IsCarryingOut => _command is { IsRunning: true };

    private bool IsDeploying => m_battleBase.IsDeploying;

    /// <summary>The turn in which the player commands.</summary>
    private bool IsControllableTurn => m_battleBase.IsPlayersTurn;

    /// <summary>Something runs that must come to its own end.</summary>
    private bool IsBusy => !m_battleBase.AwaitsPlayer;

    /// <summary>A unit walks or strikes, or the battle plays itself.</summary>
    private bool IsActing => IsBusy || (!IsDeploying && (m_IsAutoMode || m_battleBase.IsPlayedByAi));

    private bool IsDeafToTaps => m_bIsAniming || m_bIsStageInfoing || IsActing || !IsControllableTurn;

    private bool MayEndTurn => IsControllableTurn && !IsBusy && m_battleBase.ctrlState is not (CtrlState.PrepareToSetPlayerUnit or CtrlState.ATKCheck);

    /// <summary>The player can only watch, and choose how fast and whether to play.</summary>
    private bool MayOnlyWatch => !IsReady || IsActing || IsCarryingOut || !IsControllableTurn;

    public void LockClickInput(bool isLocked) => m_ClickInputLock.Active = isLocked;

    protected override void OnUpdate()
    {
        LockClickInput(MayOnlyWatch);
        ShowWatcherLeave();
        ShowWhatLessonsCover();
        CopyReplayOnRequest();
    }

    /// <summary>No tap counts until the show is over, or is cut off.</summary>
    private IEnumerator Undisturbed(object show)
    {
        _shows++;
        try
        {
            yield return show;
        }
        finally
        {
            _shows--;
        }
    }
}
