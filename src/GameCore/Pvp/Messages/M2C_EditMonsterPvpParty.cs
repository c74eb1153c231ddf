/*
 * Answers a party edit with a result byte and, where set, the player's arena data.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class M2C_EditMonsterPvpParty : ProtocolBase
{
    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public MonsterPvpPlayerData? UpdatePvpPlayerData;

    /// <summary>
    /// Success is 5, so an unset result reads as XmlMonsterNotExist.
    /// </summary>
    public enum Result : byte
    {
        XmlMonsterNotExist = 0,
        MonsterDataNotExist = 1,
        PartyCountError = 2,
        DataPartyTypeError = 3,
        MonsterReUse = 4,
        Success = 5,
    }
}
