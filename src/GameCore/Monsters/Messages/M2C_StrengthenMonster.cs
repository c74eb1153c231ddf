/*
 * Reports the strengthening of a monster with its data and old level. The outcome is stored as the
 * byte cResult, and the result property casts it to and from the enum.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_StrengthenMonster : ProtocolBase
{
    public byte cResult;
    public MonsterData? MonsterData;
    public int nOldLv;

    public Result result
    {
        // A byte without a member, such as 14, casts to an unnamed value instead of throwing.
        get => (Result)cResult;
        set => cResult = (byte)value;
    }

    public enum Result : byte
    {
        ERROR = 0,
        Monster_CARD_OVERLOAD = 1,
        NON_ENOUGH_MONEY = 2,
        NON_ENOUGH_EXP = 3,
        NO_Monster = 4,
        NO_Monster_DATA = 5,
        Monster_MAX_LV = 6,
        REPEAT_Monster = 7,
        NO_ITEM = 8,
        ITEM_COUNT_ERROR = 9,
        NO_ITEM_DATA = 10,
        ITEM_FUNCTION_ERROR = 11,
        COST_ITEM_FAULT = 12,
        SUCCESS = 13,
    }
}
