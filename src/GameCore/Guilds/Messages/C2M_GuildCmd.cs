/*
 * Carries guild commands in a batch, so one message can hold several.
 */
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

public class C2M_GuildCmd : ProtocolBase
{
    public GuildCmd[] GuildCmdS = [];
}
