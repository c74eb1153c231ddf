/*
 * Reports how redeeming a gift code ended; W2M_GetVitem carries the same codes.
 */
using Norv.Network.Protocols;

namespace GameCore.VitemsGameCore;

public class M2C_GetVitem : ProtocolBase
{
    public enum Result : byte
    {
        /// <summary>
        /// Zero is the default, so a result left unset reads as Success.
        /// </summary>
        Success = 0,
        CardNoError = 1,
        CardNoNotExist = 2,
        CardTypeError = 3,
        CardSettingNotExist = 4,
        TimeOut = 5,
        Used = 6,
        TypeUsed = 7,
        ItemNotExist = 8,
        QueryLogFail = 9,
        SaveChangeFail = 10,
    }

    public Result result;
}
