using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;

namespace GameCore.SkillFragsGameCore;

public static class ExtensionsToProtocol
{
    /// <summary>The item that stands for the fragments in lists.</summary>
    public static ItemSetting? GetItemSetting(this SkillFragData frag, GameSettingContext settings) =>
        settings.Items.FirstOrDefault(item => item.ItemFunction == ItemFunction.SkillFrag && item.FuncValue1 == frag.SkillGroupId);

    /// <summary>
    /// What a monster's skill gives back. The amount is added to the group's stack among the given ones, or to a new stack;
    /// a preview passes copies.
    /// </summary>
    public static ConverToFragData? MonsterSkillConvertToFrag(
        this MonsterSkillData monsterSkill, Guid characterId, GameSettingContext settings, IEnumerable<SkillFragData> frags)
    {
        if (characterId == Guid.Empty || settings.Skills.Find(monsterSkill.SkillId) is not { GroupID: not 0 } skill
            || settings.Exps.Find(skill.Level) is not { } exp)
            return null;
        var amount = skill.IsUnique ? exp.UniqueSkillFragReturn : exp.SkillFragReturn;
        if (amount == 0)
            return null;
        var result = new ConverToFragData(
            0, frags.FirstOrDefault(frag => frag.SkillGroupId == skill.GroupID) ?? new SkillFragData(characterId, skill.GroupID, 0));
        result.AddCount(amount);
        return result;
    }

    /// <summary>The same for several skills, with one result for each skill group.</summary>
    public static ConverToFragData[] MonsterSkillConvertToFrag(
        this IEnumerable<MonsterSkillData> monsterSkills, Guid characterId, GameSettingContext settings, IEnumerable<SkillFragData> frags)
    {
        var stacks = frags.ToList();
        var results = new OrderedDictionary<uint, ConverToFragData>();
        foreach (var monsterSkill in monsterSkills)
        {
            if (monsterSkill.MonsterSkillConvertToFrag(characterId, settings, stacks) is not { skillFragData: { } stack } gain)
                continue;
            if (results.TryAdd(stack.SkillGroupId, gain))
                stacks.Add(stack);
            else
                results[stack.SkillGroupId].addCount += gain.addCount;
        }
        return [.. results.Values];
    }
}
