using GameCore.BattleGameCore;

namespace Assets.Modules.Battle;

// Where the player goes after a battle: set by the screens that leave for it, read by the main screen.
public partial class BattleManager
{
    private Action? m_RunAfterToTargetWnd;

    public ToTargetWnd toTargetWnd { get; set; }

    /// <summary>The stage area of the event to open again.</summary>
    public uint param { get; set; }

    public uint villageId { get; set; }

    /// <summary>The area to open again among the old tales.</summary>
    public uint uSelectHistoryStageArea { get; set; }

    /// <summary>Rewards that the arena shows when it opens.</summary>
    public GetItemData[]? PVPShowItems { get; set; }

    /// <summary>What follows once the window is open. Reading hands it over, so that it runs once.</summary>
    public Action? RunAfterToTargetWnd
    {
        get
        {
            var action = m_RunAfterToTargetWnd;
            m_RunAfterToTargetWnd = null;
            return action;
        }
        set => m_RunAfterToTargetWnd = value;
    }

    private void KeepForReturn(M2C_BattleFinish answer) => PVPShowItems = answer.PvpShowGetItemDatas is { Length: > 0 } items ? items : null;

    /// <summary>Whoever signs in next, perhaps somebody else, has chosen no battle yet.</summary>
    public void ForgetReturn() => (toTargetWnd, RunAfterToTargetWnd, PVPShowItems) = (ToTargetWnd.None, null, null);
}
