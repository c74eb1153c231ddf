using GameCore.GuildsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Guilds;

public class GuildModule : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
        [new M2C_GuildAction { GuildActionS = [new GuildAction { m_ActType = GuildAction.ActType.GetSelfGuild }] }];
}
