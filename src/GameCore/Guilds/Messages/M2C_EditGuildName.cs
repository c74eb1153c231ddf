/*
 * Carries the outcome of renaming a guild, in the values of W2M_CheckEditGuildName.Result.
 */
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

public class M2C_EditGuildName : ProtocolBase
{
    public W2M_CheckEditGuildName.Result result;
}
