namespace Assets.Modules.Battle;

/// <summary>What is needed to give a unit a skill again.</summary>
public class BSkillData
{
    public BSKType BSKType;
    public uint uXID;
    public int nIndex;
}
