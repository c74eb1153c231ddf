/*
 * Carries guild actions in a batch; GuildManagerBase.CalcGuildAction takes them one at a time.
 */
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

public class M2C_GuildAction : ProtocolBase
{
    public GuildAction[] GuildActionS = [];
}
