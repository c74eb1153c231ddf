/*
 * Asks for the player's own ranking as soon as the window is created, then lists the reply and
 * scrolls to the row whose id is the player's. A null reply is logged and shows nothing.
 */
using Assets.Modules.Characters;
using Assets.Modules.Pvp;
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>The places around the player's own.</summary>
[Window("GUI/Arena/TargetRankWnd")]
public sealed class TargetRankWnd : SlowPopup
{
    [Wired] private ListView ScrolView = null!;
    [Wired] private Button BackBtn = null!;

    private readonly PvpManager m_PvpManager = Service<PvpManager>();

    public void SetData(MonsterPvpPlayerData[]? players)
    {
        if (players == null)
        {
            EngineLog.Error("ranking data is null");
            return;
        }
        ScrolView.Show<RankObj>(players.Length, (row, index) => row.SetData(players[index]));
        // Entries may be null: the search passes over them, and RankObj logs them when their row
        // is filled.
        ScrolView.ScrollTo(Array.FindIndex(players, player => player?.CharacterId == Service<Character>().Id));
    }

    protected override void OnCreated()
    {
        BackBtn.Clicked = BlockBtn!.Clicked = CloseOnceShown;
        Ask<M2C_GetMyMonsterPvpRanking>(m_PvpManager.SendGetMyMonsterPvpRanking, reply => SetData(reply.monsterPvpPlayers), isQuiet: true);
    }
}
