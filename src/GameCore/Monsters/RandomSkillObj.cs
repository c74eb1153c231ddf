namespace GameCore.MonstersGameCore;

/// <summary>A skill that a new monster of a kind may have; the chance is in thousandths.</summary>
public record RandomSkillObj(uint SkillId, int Level, int Prob);
