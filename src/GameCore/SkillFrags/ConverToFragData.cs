using Norv.Network.Protocols;

namespace GameCore.SkillFragsGameCore;

/// <summary>
/// What turning skills into fragments adds, and the stack that receives it. It stays on its side of the wire:
/// without an empty constructor it can't be made from received data.
/// </summary>
public class ConverToFragData : ProtocolBase
{
    public uint addCount;
    public SkillFragData? skillFragData;

    public ConverToFragData(uint addCount, SkillFragData? skillFragData)
    {
        this.addCount = addCount;
        this.skillFragData = skillFragData;
    }

    public void AddCount(uint amount)
    {
        addCount += amount;
        if (skillFragData != null)
            skillFragData.Count += amount;
    }
}
