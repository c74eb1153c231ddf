using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

public partial class BHero
{
    private readonly List<BSkill> m_SkillS = [];

    public IEnumerable<BSkill> AllSkill => m_SkillS;

    /// <summary>The normal attack, which every unit has.</summary>
    public uint uAtkSkillID => GetSkill(BSKType.AtkSkill)?.uXID ?? throw new InvalidOperationException($"{pName} has no attack.");

    /// <summary>Gives the unit a skill. Active ones need a show; only tactics can do without.</summary>
    /// <param name="removeDuplicates">The skill takes the place of one of the same kind and index.</param>
    public bool UpdateSkill(BSkill? skill, bool removeDuplicates)
    {
        if (skill?.xmlData == null || (skill.cBSKType != BSKType.TacticsSkill && skill.xmlData is { Skilltype: SkillType.ACTIVE, SkpicID: 0 }))
            return false;
        if (removeDuplicates)
            m_SkillS.RemoveAll(old => old.cBSKType == skill.cBSKType && old.nIndex == skill.nIndex);
        m_SkillS.Add(skill);
        return true;
    }

    public BSkill? GetSkill(BSKType bskType) => m_SkillS.Find(skill => skill.cBSKType == bskType);

    public List<BSkill> GetSkillS(BSKType bskType) => m_SkillS.FindAll(skill => skill.cBSKType == bskType);

    public BSkill[] GetSkillS() => [.. m_SkillS];

    public BSkillData[] GetSkillDataS() => [.. m_SkillS.Select(skill => skill.ToBData)];

    /// <summary>Replaces the unit's skills. Of several for the same place the first counts.</summary>
    public void LoadSkillDataS(BSkillData?[] SkillDataS)
    {
        m_SkillS.Clear();
        m_SkillS.AddRange(SkillDataS.OfType<BSkillData>().DistinctBy(data => (data.BSKType, data.nIndex)).Select(data => new BSkill(data, m_settings)));
    }

    public void ReduceSkillCD()
    {
        foreach (var skill in m_SkillS.Where(skill => skill.nCD > 0))
            skill.nCD--;
    }
}
