/*
 * Requests the war ranking when created and fills its list from each successful ranking that
 * arrives while it listens.
 */
using Assets.Modules.Guilds;
using GameCore.GuildsGameCore;

namespace GuildSpace;

/// <summary>The guilds that lead the war.</summary>
[Window("GUI/GuildWar/WarRankingWnd")]
public sealed class WarRankingWnd : WarListWnd
{
    protected override void OnCreated()
    {
        // The base wires both ways of closing the pop-up, so it must still be called.
        base.OnCreated();
        var guilds = Service<GuildManager>();
        Listen(guilds.RecvGuildAction, Recv);
        Ask<M2C_GuildAction>(() => guilds.SendGetWarRanks(WarExtensions.RanksAtOnce), isQuiet: true);
    }

    private void Recv(GuildAction action)
    {
        if (action is { m_ActType: GuildAction.ActType.GetWarRank_Success, GuildWarDatas: { } entries })
            GuildRankObj.Fill(ScrollView, entries);
    }
}
