/*
 * Carries out three requests on a monster's skills, each against the given monsters, the settings
 * and a purse. Every method runs its checks in order and returns at the first that fails, with a
 * result code of its own made by a local Refuse. Past the last check it changes the monster and
 * the purse, sets the monster's UpdateTime from the purse's clock and sends the monster back in
 * the answer. Quote prices learning and strengthening alike, by the level that is to be reached.
 */
using GameCore.SkillFragsGameCore;
using GameCore.SkillGameCore;

namespace GameCore.MonstersGameCore;

/// <summary>Learning, strengthening and forgetting skills, as the server does them on request. A refusal changes nothing.</summary>
public static class MonsterSkills
{
    /// <summary>What it costs to come by this level of a skill; the first one is learned.</summary>
    public static Price? Quote(SkillSetting skill, GameSettingContext settings) => settings.Exps.Find(skill.Level) is { } row
        ? new Price(0, new SkillFragData(Guid.Empty, skill.GroupID, 0).GetItemSetting(settings)?.Id ?? 0, row.MonsterSkillLvUpCost) { SkillFragsOf = skill.GroupID }
        : null;

    /// <summary>
    /// Adds a first-level skill to the monster for a price. The checks go from finding the data,
    /// through the rules on skills, to the cost, so the code returned names the earliest obstacle.
    /// </summary>
    public static M2C_MonsterLearnSkill Learn(C2M_MonsterLearnSkill request, MonsterManagerBase monsters, GameSettingContext settings, Purse purse)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return Refuse(M2C_MonsterLearnSkill.Result.NoMonster);
        if (monster.GetSetting(settings) is not { } setting)
            return Refuse(M2C_MonsterLearnSkill.Result.NoMonsterData);
        if (settings.Skills.Find(request.SkillId) is not { } skill)
            return Refuse(M2C_MonsterLearnSkill.Result.NoSkillData);
        // The skill must be made for monsters and also suit the damage type of this monster's
        // kind.
        if (skill.dataType != SkillSetting.DataType.Monster || !setting.CheckSkillDmgTypeMatch(skill.DmgType))
            return Refuse(M2C_MonsterLearnSkill.Result.SkillDataTypeError);
        // Learning starts at level 1 only; higher levels are reached through Strengthen. The group
        // must not be 0, since the group tells whether the skill is known already and which
        // fragments pay for it.
        if (skill.Level != 1 || skill.GroupID == 0)
            return Refuse(M2C_MonsterLearnSkill.Result.SkillDataError);
        // Made into an array because both checks below go through it.
        var learned = monster.GetSkillSettings(settings).ToArray();
        // Compares groups, not ids: a monster that knows level 3 of a skill has another row id,
        // yet must not learn level 1 again.
        if (learned.Any(known => known.GroupID == skill.GroupID))
            return Refuse(M2C_MonsterLearnSkill.Result.SkillIsLearned);
        // A monster can know one unique skill at most, whatever its group.
        if (skill.IsUnique && learned.Any(known => known.IsUnique))
            return Refuse(M2C_MonsterLearnSkill.Result.UniqueSkillIsLearned);
        // Counts the stored rows, not the learned array, which leaves out skills that the settings
        // do not have.
        if (monster.SkillDatas.Length >= MonsterDefine.MaxSkillCount)
            return Refuse(M2C_MonsterLearnSkill.Result.SkillCountMax);
        if (Quote(skill, settings) is not { } price)
            return Refuse(M2C_MonsterLearnSkill.Result.NoExpData);
        if (!purse.CanPay(price))
            return Refuse(M2C_MonsterLearnSkill.Result.SkillFragNotEnough);

        // Changes start here, after every check has passed, and the price paid is the very one
        // that CanPay approved.
        purse.Pay(price);
        monster.AddSkillData([new MonsterSkillData(monster.Id, skill.Id)]);
        monster.UpdateTime = purse.Now;
        return new M2C_MonsterLearnSkill
        {
            result = M2C_MonsterLearnSkill.Result.Success,
            UpdateMonster = monster,
            UpdateSkillFrag = purse.ChangedSkillFrags.FirstOrDefault(),
        };

        static M2C_MonsterLearnSkill Refuse(M2C_MonsterLearnSkill.Result result) => new() { result = result };
    }

    /// <summary>
    /// Raises a known skill by one level, by putting the row of the next level in its place.
    /// </summary>
    public static M2C_StrengthenMonsterSkill Strengthen(
        C2M_StrengthenMonsterSkill request, MonsterManagerBase monsters, GameSettingContext settings, Purse purse)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return Refuse(M2C_StrengthenMonsterSkill.Result.NoMonster);
        if (monster.GetSetting(settings) == null)
            return Refuse(M2C_StrengthenMonsterSkill.Result.NoMonsterData);
        // The request names the row the monster has now, level included, so an id from before an
        // earlier strengthening is refused here.
        if (monster.GetSkillData(request.SkillId) == null)
            return Refuse(M2C_StrengthenMonsterSkill.Result.SlotError);
        if (settings.Skills.Find(request.SkillId) is not { } skill)
            return Refuse(M2C_StrengthenMonsterSkill.Result.NoSkillData);
        if (!settings.GroupOfSkill.TryGetValue(skill.GroupID, out var rows))
            return Refuse(M2C_StrengthenMonsterSkill.Result.NotFindSkillGroupData);
        // The next level is looked up by number within the group, so a missing row ends the climb:
        // with rows for levels 1, 2 and 4, level 2 is the highest that can be reached.
        if (rows.Find(row => row.Level == skill.Level + 1) is not { } next)
            return Refuse(M2C_StrengthenMonsterSkill.Result.SkillLvIsMax);
        // The price is that of the level to come: going from 2 to 3 reads the cost in row 3.
        if (Quote(next, settings) is not { } price)
            return Refuse(M2C_StrengthenMonsterSkill.Result.NoExpData);
        if (!purse.CanPay(price))
            return Refuse(M2C_StrengthenMonsterSkill.Result.SkillFragNotEnough);

        purse.Pay(price);
        // Swaps the entry where it stands, so the order and number of skills stay the same and no
        // check against MaxSkillCount is needed.
        monster.SkillDatas = [.. monster.SkillDatas.Select(known =>
            known.SkillId == skill.Id ? new MonsterSkillData(monster.Id, next.Id) : known)];
        monster.UpdateTime = purse.Now;
        return new M2C_StrengthenMonsterSkill
        {
            result = M2C_StrengthenMonsterSkill.Result.Success,
            UpdateMonster = monster,
            UpdateSkillFrag = purse.ChangedSkillFrags.FirstOrDefault(),
        };

        static M2C_StrengthenMonsterSkill Refuse(M2C_StrengthenMonsterSkill.Result result) => new() { result = result };
    }

    /// <summary>
    /// Takes a skill away and gives skill fragments for it. It asks no price and does not look the
    /// skill up in the settings itself.
    /// </summary>
    public static M2C_MonsterForgetSkill Forget(C2M_MonsterForgetSkill request, MonsterManagerBase monsters, GameSettingContext settings, Purse purse)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return Refuse(M2C_MonsterForgetSkill.Result.NoMonster);
        if (monster.GetSkillData(request.SkillId) is not { } skill)
            return Refuse(M2C_MonsterForgetSkill.Result.SkillNotLearned);

        // The removed entry stays in the local variable, as the fragments below are worked out
        // from it.
        monster.RemoveSkillData([skill]);
        monster.UpdateTime = purse.Now;
        // Initialisers run from top to bottom, so the fragments are given before ChangedSkillFrags
        // is read. Keep this order.
        return new M2C_MonsterForgetSkill
        {
            result = M2C_MonsterForgetSkill.Result.Success,
            UpdateMonster = monster,
            AddSkillFragData = purse.GiveSkillFrags([skill], monster.CharacterId, settings).FirstOrDefault(),
            UpdateSkillFragData = purse.ChangedSkillFrags.FirstOrDefault(),
        };

        static M2C_MonsterForgetSkill Refuse(M2C_MonsterForgetSkill.Result result) => new() { result = result };
    }

    /// <summary>
    /// Skips skills whose id the settings do not have, so the result can be shorter than
    /// SkillDatas. It is evaluated anew on each enumeration.
    /// </summary>
    public static IEnumerable<SkillSetting> GetSkillSettings(this MonsterData monster, GameSettingContext settings) =>
        monster.SkillDatas.Select(skill => settings.Skills.Find(skill.SkillId)).OfType<SkillSetting>();
}
