using Norv.Network.Protocols;

namespace GameCore.SkillFragsGameCore;

/// <summary>
/// What turning skills into fragments adds, and the stack that receives it. It never travels: without an empty constructor
/// it is no part of the protocol.
/// </summary>
public class ConverToFragData(uint addCount, SkillFragData? skillFragData) : ProtocolBase
{
    public uint addCount = addCount;
    public SkillFragData? skillFragData = skillFragData;

    public void AddCount(uint amount)
    {
        addCount += amount;
        if (skillFragData != null)
            skillFragData.Count += amount;
    }
}
