using GameCore.SkillGameCore;

namespace GameCore;

internal static partial class SettingDataCheck
{
    private static void CheckHeros(GameSettingContext settings)
    {
        foreach (var hero in settings.Heros)
        {
            foreach (var statusId in hero.AllStatusId)
            {
                if (settings.HeroStatus.Find(statusId) == null)
                    throw new SettingDataException(hero, $"英雄#{hero.Id} 填寫的 英雄數值#{statusId} 不存在.");
            }
            if (hero.AtkSkillID == 0)
                continue;
            if (!settings.Skills.TryFind(hero.AtkSkillID, out var skill))
                throw new SettingDataException(hero, $"英雄#{hero.Id} 填寫的 普攻 技能#{hero.AtkSkillID} 不存在.");
            if (!skill.IsAtk)
                throw new SettingDataException(hero, $"英雄#{hero.Id} 填寫的 普攻 技能#{hero.AtkSkillID} 必須是攻擊類型 '傷害'.");
        }
    }

    private static void CheckImmunityBuffs(GameSettingContext settings)
    {
        var groups = settings.Buffs.Select(buff => buff.Group).ToHashSet();
        foreach (var buff in settings.Buffs.Where(buff => buff.Buff_type == BuffType.IMMUNITY))
        {
            var group = (uint)buff.BuffAdd;
            if (!groups.Contains(group))
                throw new SettingDataException(buff, $"buff#{buff.Id} 類型為 '免疫' 但是指定的 buff 群組 '{group}' 不存在.");
        }
    }

    private static void CheckSkillEffectValues(GameSettingContext settings)
    {
        foreach (var skill in settings.Skills)
        {
            for (var i = 0; i < skill.DmgThenBonusDataS.Length; i++)
            {
                var bonus = skill.DmgThenBonusDataS[i];
                var values = (bonus.pBonusEffectVal ?? "").Split('/', StringSplitOptions.RemoveEmptyEntries);
                switch (bonus.bonusEffect)
                {
                    case BonusEffect.RemoveLastBuff or BonusEffect.RemoveLastDebuff
                        when !string.IsNullOrEmpty(bonus.pBonusEffectVal) && !uint.TryParse(bonus.pBonusEffectVal, out _):
                        throw new SettingDataException(skill, $"技能#{skill.Id} 填寫的 附加效果{i + 1} 為 '消除狀態個數' 效果數值 欄位只能是空白或一個整數.");
                    case BonusEffect.RemoveGroupBuff when !values.All(value => uint.TryParse(value, out _)):
                        throw new SettingDataException(skill, $"技能#{skill.Id} 填寫的 附加效果{i + 1} 為 '消除狀態群組' 效果數值 欄位只能是空白或多個用 '/' 分隔的整數.");
                }
            }
        }
    }

    private static void CheckTalents(GameSettingContext settings)
    {
        foreach (var status in settings.HeroStatus.Where(status => status.TalentSkillId != 0))
        {
            if (!settings.Skills.TryFind(status.TalentSkillId, out var talent))
                throw new SettingDataException(status, $"talent #{status.Id}'s skill data not exist,skill id = {status.TalentSkillId}");
            if (talent.Skilltype is not (SkillType.PASSIVE or SkillType.Territory))
                throw new SettingDataException(status, $"talent #{status.Id}'s skill type not passive or territory,skill id = #{talent.Id}");
        }
    }

    private static void CheckSkillRanges(GameSettingContext settings)
    {
        foreach (var skill in settings.Skills)
        {
            if (skill.Skilltype == SkillType.PASSIVE && (skill.aTarget != 0 || skill.CastDistance != 0 || skill.SpreadRange != 0))
                throw new SettingDataException(skill, $"Passive skill #{skill.Id}'s range error");
            if (skill.Skilltype == SkillType.Territory && skill.SpreadRange == 0)
                throw new SettingDataException(skill, $"Territory skill #{skill.Id}'s range error");
        }
    }
}
