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

    public StageData(StageData other) => RecordCopy.Fill(this, other);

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

    /// <summary>Which goals such an <see cref="OpinionPass"/> calls met, by their index: "0#1/1#0" says that the first is and the second is not.</summary>
    public static Dictionary<int, bool> ReadGoals(string? opinionPass)
    {
        Dictionary<int, bool> met = [];
        foreach (var piece in (opinionPass ?? "").Split('/'))
        {
            if (piece.Split('#') is [var first, var second] && int.TryParse(first, out var index) && int.TryParse(second, out var value))
                met[index] = value > 0;
        }
        return met;
    }
}
