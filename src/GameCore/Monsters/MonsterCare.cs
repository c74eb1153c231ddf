/*
 * Handles requests on the monsters of a MonsterManagerBase. Each handler looks a monster up by id,
 * checks the request, and only then writes, answering with a result code and the changed data.
 * Rename, ToggleLock and See edit the object that TryGet hands out and return that same object.
 * Release checks all requested monsters before it deletes the first, then gives money and skill
 * fragments through the Purse.
 */
namespace GameCore.MonstersGameCore;

/// <summary>Names, locks and releases, as the server does them on request. A refusal changes nothing.</summary>
public static class MonsterCare
{
    public static (int Min, int Max) GetNameLengths(GameSettingContext settings)
    {
        settings.TryGetSysVal(SysValSetting.ID.MonsterNameMinLength, out int min);
        settings.TryGetSysVal(SysValSetting.ID.MonsterNameMaxLength, out int max);
        return (min, max);
    }

    public static bool IsValidName(string name, GameSettingContext settings)
    {
        var (min, max) = GetNameLengths(settings);
        // Both length limits are inclusive and count the UTF-16 units of the name as sent; the
        // blank test looks at the tidied text instead.
        return name.Length >= min && name.Length <= max && !string.IsNullOrWhiteSpace(NameText.Tidy(name)) && !settings.IsReservedWord(name);
    }

    public static M2C_MonsterRename Rename(C2M_MonsterRename request, MonsterManagerBase monsters, GameSettingContext settings)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return new M2C_MonsterRename { result = M2C_MonsterRename.Result.NoMonster };
        // IsValidName reads name.Length, so null must become an empty string first.
        var name = request.Name ?? "";
        if (!IsValidName(name, settings))
            return new M2C_MonsterRename { result = M2C_MonsterRename.Result.InvalidName };
        monster.Name = name;
        return new M2C_MonsterRename { result = M2C_MonsterRename.Result.Success, MonsterData = monster };
    }

    public static M2C_MonsterLock ToggleLock(C2M_MonsterLock request, MonsterManagerBase monsters)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return new M2C_MonsterLock { result = M2C_MonsterLock.Result.NoMonster };
        // Only Normal and Locked swap. OnFusion and Material are refused, because overwriting
        // OnFusion would make MonsterFusion.SelectSkill reject the pending choice of skills.
        switch ((MonsterData.MonsterState)monster.State)
        {
            case MonsterData.MonsterState.Normal:
                monster.State = (byte)MonsterData.MonsterState.Locked;
                break;
            case MonsterData.MonsterState.Locked:
                monster.State = (byte)MonsterData.MonsterState.Normal;
                break;
            default:
                return new M2C_MonsterLock { result = M2C_MonsterLock.Result.MonsterOnOtherState };
        }
        return new M2C_MonsterLock { result = M2C_MonsterLock.Result.Success, MonsterData = monster };
    }

    public static M2C_MonsterSeeing See(C2M_MonsterSeeing request, MonsterManagerBase monsters)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return new M2C_MonsterSeeing { result = M2C_MonsterSeeing.Result.NoMonster };
        monster.IsNew = 0;
        return new M2C_MonsterSeeing { result = M2C_MonsterSeeing.Result.Success, MonsterData = monster };
    }

    /// <summary>Turns monsters into money and skill fragments.</summary>
    /// <param name="exploring">Monsters that are away on explorations.</param>
    public static M2C_ReleaseMonster Release(
        C2M_ReleaseMonster request, MonsterManagerBase monsters, IReadOnlySet<Guid> exploring, GameSettingContext settings, Purse purse)
    {
        var released = new List<MonsterData>();
        // Distinct keeps a repeated id from being paid twice: ids a, a, b release two monsters.
        foreach (var id in (request.MonsterIds ?? []).Distinct())
        {
            // Tested before IsFree, which is also given the exploring set, so that a monster on an
            // exploration gets its own result code.
            if (exploring.Contains(id))
                return new M2C_ReleaseMonster { result = M2C_ReleaseMonster.Result.MonsterIsExploring };
            if (!monsters.TryGet(id, out var monster) || !monster.IsFree(exploring))
                return new M2C_ReleaseMonster { result = M2C_ReleaseMonster.Result.NotFindedMonster };
            released.Add(monster);
        }
        // A null or empty list ends here, which also guarantees that released[0] exists below.
        if (released.Count == 0)
            return new M2C_ReleaseMonster { result = M2C_ReleaseMonster.Result.NotFindedMonster };

        // Nothing is refused from here on, so a new check belongs above this line; otherwise a
        // refusal could leave monsters deleted and unpaid.
        monsters.DeleteMonster(released);
        // A monster without a setting row adds 0 to the money but is released all the same.
        var money = released.Sum(monster => monster.GetSettingTo(settings, setting => settings.GetReleaseMonsterGetMoney(setting.Rare), 0));
        purse.GiveMoney(money);
        // The fragments of the whole batch are credited to the first monster's CharacterId.
        var gained = purse.GiveSkillFrags(released.SelectMany(monster => monster.SkillDatas), released[0].CharacterId, settings);
        return new M2C_ReleaseMonster
        {
            result = M2C_ReleaseMonster.Result.Success,
            RewardMoney = money,
            DeleteMonsters = [.. released],
            GetItemDatas = [],
            UpdateSkillFragDatas = [.. purse.ChangedSkillFrags],
            AddSkillFragDatas = gained,
        };
    }
}
