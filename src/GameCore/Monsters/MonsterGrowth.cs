/*
 * Serves the requests that make a monster stronger: experience from food items, stars from a
 * second monster, and permanent stat gains from feeding. Each method looks up the monster, refuses
 * with its own result code if a check fails, and only then uses up the material and changes the
 * monster in place. The replies carry that same monster object, so clients get its new state.
 * IsFree is the shared test for whether a monster may be consumed.
 */
using GameCore.ItemsGameCore;

namespace GameCore.MonstersGameCore;

/// <summary>Levels, stars and feeding, as the server does them on request. A refusal changes nothing.</summary>
public static class MonsterGrowth
{
    /// <param name="characterLevel">No monster passes its player's level.</param>
    public static M2C_StrengthenMonster Strengthen(
        C2M_StrengthenMonster request, MonsterManagerBase monsters, int characterLevel, GameSettingContext settings, Purse purse)
    {
        if (!monsters.TryGet(request.MonsterID, out var monster))
            return Refuse(M2C_StrengthenMonster.Result.NO_Monster);
        if (monster.GetSetting(settings) == null)
            return Refuse(M2C_StrengthenMonster.Result.NO_Monster_DATA);
        // Checked before the food is eaten, so a monster that cannot rise costs the player no
        // items.
        if (monster.Level >= characterLevel)
            return Refuse(M2C_StrengthenMonster.Result.Monster_MAX_LV);
        // Eat checks and takes the items in one step and hands back their experience, so nothing
        // after it may refuse.
        var result = ExpFood.Eat(request.ItemCnts, ItemFunction.MonsterEXP, settings, purse, out var exp);
        // The food result is added to NO_ITEM: a result of 2 becomes NO_ITEM + 2. The two enums
        // have to keep the same order from there on.
        if (result != ExpFood.Result.Success)
            return Refuse(M2C_StrengthenMonster.Result.NO_ITEM + (byte)result);

        // Feed changes level and experience by reference, so the old level has to be saved first.
        var oldLevel = monster.Level;
        var levelUp = LevelUp.Feed(settings, row => row.MonsterExp, ref monster.Level, ref monster.Exp, characterLevel, exp);
        monster.UpdateTime = purse.Now;
        if (levelUp)
            monster.LevelUpTime = purse.Now;
        return new M2C_StrengthenMonster { result = M2C_StrengthenMonster.Result.SUCCESS, MonsterData = monster, nOldLv = oldLevel };

        static M2C_StrengthenMonster Refuse(M2C_StrengthenMonster.Result result) => new() { result = result };
    }

    /// <summary>A star costs another monster of the same kind.</summary>
    /// <param name="exploring">Monsters that are away on explorations.</param>
    public static M2C_ExceedMonster Exceed(
        C2M_ExceedMonster request, MonsterManagerBase monsters, IReadOnlySet<Guid> exploring, DateTime now)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return Refuse(M2C_ExceedMonster.Result.MonsterNotExist);
        // Without this a monster could be its own material and be deleted right after gaining the
        // star.
        if (request.MonsterId == request.MaterialMonsterId)
            return Refuse(M2C_ExceedMonster.Result.MaterialRepeat);
        // The lookup comes first because the other two tests need the material. A different kind,
        // a locked monster and one that is away all give the same result.
        if (!monsters.TryGet(request.MaterialMonsterId, out var material) || material.SettingId != monster.SettingId
            || !material.IsFree(exploring))
            return Refuse(M2C_ExceedMonster.Result.MaterialNotExist);
        if (monster.Star >= MonsterDefine.MaxExceedTime)
            return Refuse(M2C_ExceedMonster.Result.MaterialExceedMax);

        // Copied before the star is added, so the reply can show the monster before and after.
        var old = new MonsterData(monster);
        monster.Star++;
        monster.UpdateTime = now;
        monsters.DeleteMonster([material]);
        return new M2C_ExceedMonster
        {
            result = M2C_ExceedMonster.Result.SUCCESS,
            MonsterData = monster,
            OldMonsterData = old,
            DeleteMonsterData = material,
        };

        static M2C_ExceedMonster Refuse(M2C_ExceedMonster.Result result) => new() { result = result };
    }

    /// <summary>
    /// Gives a monster an amount of one feed item at once, limited by a total that depends on its
    /// level.
    /// </summary>
    public static M2C_FeedMonster Feed(C2M_FeedMonster request, MonsterManagerBase monsters, GameSettingContext settings, Purse purse)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return Refuse(M2C_FeedMonster.ResultType.NoMonster);
        if (monster.GetSetting(settings) == null)
            return Refuse(M2C_FeedMonster.ResultType.NoXmlMonster);
        if (settings.Items.Find(request.ItemId) is not { } item)
            return Refuse(M2C_FeedMonster.ResultType.NoXmlItem);
        // Only the item's first ability entry is used, so an item without any is refused.
        if (item.ItemFunction != ItemFunction.MonsterFeed || item.AbleObjs is not [var ables, ..])
            return Refuse(M2C_FeedMonster.ResultType.XmlItemDataError);
        // Zero is refused outright, as it would otherwise succeed without doing anything.
        if (request.Amount == 0 || !purse.HasItem(item.Id, request.Amount))
            return Refuse(M2C_FeedMonster.ResultType.ItemCountError);
        // With a limit of 20 and 18 feeds done, 2 more pass and 3 are refused as a whole. The sum
        // is made in long so that a huge amount cannot wrap round and slip under the limit.
        if (monster.FeedTimes + (long)request.Amount > settings.GetMonsterFeedLimit(monster.Level))
            return Refuse(M2C_FeedMonster.ResultType.FeedTimesFull);

        purse.TakeItem(item.Id, request.Amount);
        monster.FeedTimes += request.Amount;
        monster.UpdateTime = purse.Now;
        foreach (var (able, values) in ables.AllAbles)
        {
            // Multiplied first, then cut to a whole number: 1.5 times 3 gives 4, while three
            // single feeds give 1 each. Only the first value counts; no range is rolled here.
            var gain = (uint)(values[0] * request.Amount);
            // Abilities other than these four add nothing.
            switch (able)
            {
                case AbleObj.Able.Hp: monster.ReinHp += gain; break;
                case AbleObj.Able.Atk: monster.ReinAtk += gain; break;
                case AbleObj.Able.PhysicalDef: monster.ReinPhysicalDef += gain; break;
                case AbleObj.Able.MagicDef: monster.ReinMagicDef += gain; break;
            }
        }
        return new M2C_FeedMonster { Result = M2C_FeedMonster.ResultType.Success, UpdateMonster = monster };

        static M2C_FeedMonster Refuse(M2C_FeedMonster.ResultType result) => new() { Result = result };
    }

    /// <summary>Whether the monster may be used up: neither locked, nor part of a fusion, nor away.</summary>
    internal static bool IsFree(this MonsterData monster, IReadOnlySet<Guid> exploring) =>
        monster.State == (byte)MonsterData.MonsterState.Normal && !exploring.Contains(monster.Id);
}
