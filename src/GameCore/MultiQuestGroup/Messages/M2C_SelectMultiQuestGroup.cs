/*
 * Answers the selection of an event with a result code and, optionally, the changed event records.
 */
using GameCore.MultiQuestGroupGameCore;
using Norv.Network.Protocols;

namespace GameCore.ProtocolHandler;

public class M2C_SelectMultiQuestGroup : ProtocolBase
{
    /// <summary>
    /// Starts as Success unless set.
    /// </summary>
    public ErrorResult Result;
    public MultiQuestGroupData[]? UpdateDatas;

    public enum ErrorResult
    {
        Success = 0,
        XmlNotExist = 1,
        NotRuning = 2,
        BeSelect = 3,
        SaveDbError = 4,
    }
}
