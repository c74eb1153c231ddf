/*
 * Checks that heroes, talents and immunity buffs point at skills, status rows and buff groups that
 * exist, and that skills carry values fitting their type and effects. Each method goes through one
 * table and yields its mistakes as they are asked for, without needing what another found. Find
 * runs them in a fixed order with other checks between them, and since Check throws the first
 * mistake, that order decides which one is seen when there are several.
 */
using GameCore.SkillGameCore;

namespace GameCore;

internal static partial class SettingDataCheck
{
    private static IEnumerable<SettingDataException> CheckHeros(GameSettingContext settings)
    {
        foreach (var hero in settings.Heros)
        {
            foreach (var statusId in hero.AllStatusId)
            {
                if (settings.HeroStatus.Find(statusId) == null)
                    yield return new SettingDataException(hero, $"英雄#{hero.Id} 填寫的 英雄數值#{statusId} 不存在. (hero_status.xml has no {statusId})");
            }
            // With 0 there is no attack skill to look up. The status ids have been checked by now,
            // so this skips the skill checks alone.
            if (hero.AtkSkillID == 0)
                continue;
            if (!settings.Skills.TryFind(hero.AtkSkillID, out var skill))
                yield return new SettingDataException(hero, $"英雄#{hero.Id} 填寫的 普攻 技能#{hero.AtkSkillID} 不存在. (skill.xml has no {hero.AtkSkillID} for its atkskillid)");
            else if (!skill.IsAtk)
                yield return new SettingDataException(hero, $"英雄#{hero.Id} 填寫的 普攻 技能#{hero.AtkSkillID} 必須是攻擊類型 '傷害'. (the atk_type of its atkskillid must be Dmg)");
        }
    }

    private static IEnumerable<SettingDataException> CheckImmunityBuffs(GameSettingContext settings)
    {
        // Collected once as a set, so that an immunity buff doesn't need another pass through the
        // whole table.
        var groups = settings.Buffs.Select(buff => buff.Group).ToHashSet();
        foreach (var buff in settings.Buffs.Where(buff => buff.Buff_type == BuffType.IMMUNITY))
        {
            // For this type BuffAdd holds the number of a buff group, and the cast makes it
            // comparable with Group.
            var group = (uint)buff.BuffAdd;
            if (!groups.Contains(group))
                yield return new SettingDataException(buff, $"buff#{buff.Id} 類型為 '免疫' 但是指定的 buff 群組 '{group}' 不存在. (no buff has the group {group})");
        }
    }

    /// <summary>
    /// Looks at the effects in DmgThenBonusDataS, and there at the three kinds that remove buffs.
    /// Other effects match no case and pass.
    /// </summary>
    private static IEnumerable<SettingDataException> CheckSkillEffectValues(GameSettingContext settings)
    {
        foreach (var skill in settings.Skills)
        {
            for (var i = 0; i < skill.DmgThenBonusDataS.Length; i++)
            {
                var bonus = skill.DmgThenBonusDataS[i];
                // Null counts as blank, and empty pieces are dropped: "1/2" and "1//2" both give 1
                // and 2, and a blank gives no pieces.
                var values = (bonus.pBonusEffectVal ?? "").Split('/', StringSplitOptions.RemoveEmptyEntries);
                switch (bonus.bonusEffect)
                {
                    // The condition holds for both effects. The whole text must be one number, so
                    // "2" and a blank pass, while "1/2" is reported.
                    case BonusEffect.RemoveLastBuff or BonusEffect.RemoveLastDebuff
                        when !string.IsNullOrEmpty(bonus.pBonusEffectVal) && !uint.TryParse(bonus.pBonusEffectVal, out _):
                        yield return new SettingDataException(skill, $"技能#{skill.Id} 填寫的 附加效果{i + 1} 為 '消除狀態個數' 效果數值 欄位只能是空白或一個整數. (effect {i + 1} needs a whole number as its value, or none)");
                        break;
                    // All is true when there are no pieces, so a blank passes. "1/2" passes too,
                    // and "1/x" is reported because of its second piece.
                    case BonusEffect.RemoveGroupBuff when !values.All(value => uint.TryParse(value, out _)):
                        yield return new SettingDataException(skill, $"技能#{skill.Id} 填寫的 附加效果{i + 1} 為 '消除狀態群組' 效果數值 欄位只能是空白或多個用 '/' 分隔的整數. (effect {i + 1} needs whole numbers as its value, such as 1/2, or none)");
                        break;
                }
            }
        }
    }

    private static IEnumerable<SettingDataException> CheckTalents(GameSettingContext settings)
    {
        foreach (var status in settings.HeroStatus.Where(status => status.TalentSkillId != 0))
        {
            // The skill must be found before its type can be read, so a status yields at most one
            // of these two mistakes.
            if (!settings.Skills.TryFind(status.TalentSkillId, out var talent))
                yield return new SettingDataException(status, $"talent #{status.Id}'s skill data not exist,skill id = {status.TalentSkillId}");
            else if (talent.Skilltype is not (SkillType.PASSIVE or SkillType.Territory))
                yield return new SettingDataException(status, $"talent #{status.Id}'s skill type not passive or territory,skill id = #{talent.Id}");
        }
    }

    private static IEnumerable<SettingDataException> CheckSkillRanges(GameSettingContext settings)
    {
        foreach (var skill in settings.Skills)
        {
            // One value other than 0 among the three is enough for a mistake, since a passive
            // skill must have neither target nor range.
            if (skill.Skilltype == SkillType.PASSIVE && (skill.aTarget != 0 || skill.CastDistance != 0 || skill.SpreadRange != 0))
                yield return new SettingDataException(skill, $"Passive skill #{skill.Id}'s range error");
            // For a territory it is the other way round: SpreadRange must be set. Its target and
            // cast distance are not looked at, nor are skills of other types.
            if (skill.Skilltype == SkillType.Territory && skill.SpreadRange == 0)
                yield return new SettingDataException(skill, $"Territory skill #{skill.Id}'s range error");
        }
    }
}
