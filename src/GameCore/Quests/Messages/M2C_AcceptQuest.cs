/*
 * Answers the acceptance of a quest; an unset result reads as DataError, and the quest may be
 * null.
 */
using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

public class M2C_AcceptQuest : ProtocolBase
{
    public Result result;
    public QuestData? UpdateQuest;

    public enum Result
    {
        DataError = 0,
        NoQuestData = 1,
        NotOpen = 2,
        QuestIsExist = 3,
        Success = 4,
    }
}
