namespace GameCore;

/// <summary>One weighted target of a special value.</summary>
public class SpecialValueGroup(ObjType type, uint id, int prob, int num)
{
    public ObjType TargetType = type;
    public uint TargetId = id;
    public int TargetProb = prob;
    public int TargetNum = num;
}
