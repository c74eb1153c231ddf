using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

/// <summary>What the player has reached in one stage.</summary>
public class StageData : ProtocolBase
{
    public Guid CharacterId;
    public uint StageId;

    /// <summary>The best rating; 0 means not cleared.</summary>
    public byte Rate;

    /// <summary>The challenge conditions met: pairs of an index and a value, each joined by "#", separated by "/".</summary>
    public string OpinionPass = "";

    public uint ClearCnt;
    public DateTime FinishTime;
    public DateTime UpdateTime;
    public DateTime CreateTime;

    public StageData()
    {
    }

    public StageData(StageData other)
        : this(other.CharacterId, other.StageId, other.Rate, other.OpinionPass, other.ClearCnt, other.FinishTime, other.UpdateTime, other.CreateTime)
    {
    }

    public StageData(
        Guid characterId, uint stageId, byte rate, string opinionPass, uint clearCnt, DateTime finishTime, DateTime updateTime, DateTime createTime)
    {
        CharacterId = characterId;
        StageId = stageId;
        Rate = rate;
        OpinionPass = opinionPass;
        ClearCnt = clearCnt;
        FinishTime = finishTime;
        UpdateTime = updateTime;
        CreateTime = createTime;
    }
}
