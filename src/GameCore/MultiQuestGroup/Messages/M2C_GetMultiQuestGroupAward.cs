/*
 * Answers an award claim with a result code and optional arrays: changed event records, grants to
 * show and card-draw results.
 */
using GameCore.DrawCardGameCore;
using GameCore.MultiQuestGroupGameCore;
using Norv.Network.Protocols;

namespace GameCore.ProtocolHandler;

public class M2C_GetMultiQuestGroupAward : ProtocolBase
{
    /// <summary>
    /// Starts as Success, the zero value, so a refusal must set it.
    /// </summary>
    public ErrorResult Result;
    public MultiQuestGroupData[]? UpdateDatas;
    public MultiQuestGet[]? ShowGets;
    public DrawCardResultData[]? ResultDatas;

    public enum ErrorResult
    {
        Success = 0,
        DataError = 1,
        XmlNotExist = 2,
        NotShow = 3,
        DataNotExist = 4,
        GetExist = 5,
        AwardNotExist = 6,
        MonsterCountMax = 7,
        SaveDbError = 8,
    }
}
