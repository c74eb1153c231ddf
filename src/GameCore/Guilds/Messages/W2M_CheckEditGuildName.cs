/*
 * Reports for one character how the check of a new guild name ended. M2C_EditGuildName uses the
 * same Result.
 */
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_CheckEditGuildName : ProtocolBase
{
    public Guid CharacterId;
    public Result result;

    /// <summary>
    /// Zero is a failure, so a result that was never set reads as NameRepeat, not as Success.
    /// </summary>
    public enum Result : uint
    {
        NameRepeat = 0,
        NameIllegal = 1,
        NameIsEmpty = 2,
        GuildNotExist = 3,
        GuildNameNotExist = 4,
        Success = 5,
    }
}
