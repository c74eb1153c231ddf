/*
 * Answers a request for a level-up award with the outcome, the number of awards taken and the
 * items to show, which may be null.
 */
using GameCore.BattleGameCore;
using Norv.Network.Protocols;

namespace GameCore.ProtocolHandler;

public class M2C_GetLvUpAward : ProtocolBase
{
    public ErrorResult Result;
    public int LvUpAwardIndex;
    public RewardItem[]? ShowItems;

    /// <summary>
    /// An int, as no underlying type is given, unlike the one-byte result of
    /// M2C_ChangeCharacterData.
    /// </summary>
    public enum ErrorResult
    {
        /// <summary>The award was granted.</summary>
        None = 0,
        AwardAllGet = 1,
        AwardNoGet = 2,
        SaveDbError = 3,
    }
}
