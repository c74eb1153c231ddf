using System.Globalization;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using Norv.Utilities;
using StartResult = GameCore.ExploresGameCore.M2C_StartExplore.Result;

namespace GameCore.ExploresGameCore;

/// <summary>What the server decides about explorations.</summary>
public static class ExploreRules
{
    private const int RewardGroupCount = 4;
    private const int KindCount = 3;

    /// <summary>Whether the request may start, given what already runs and what the player owns.</summary>
    public static StartResult CheckStart(
        ExploreManagerBase explores, C2M_StartExplore request, GameSettingContext settings, Func<Guid, bool> haveHero, Func<Guid, bool> haveMonster)
    {
        var running = explores.GetAll().ToArray();
        Guid[] heroes = [request.Character1Id, request.Character2Id];
        if (running.Any(explore => explore.ExploreType == request.cExploreType))
            return StartResult.AlreadyExplore;
        if (heroes.Contains(Guid.Empty))
            return StartResult.HeroIdIsNull;
        if (!heroes.All(haveHero))
            return StartResult.HeroNotFind;
        if (heroes[0] == heroes[1])
            return StartResult.UseSameHero;
        if (running.Any(explore => heroes.Contains(explore.Hero1Id) || heroes.Contains(explore.Hero2Id)))
            return StartResult.OtherExploreUseHero;
        if (request.MonsterId != Guid.Empty)
        {
            if (!haveMonster(request.MonsterId))
                return StartResult.MonsterNotFind;
            if (running.Any(explore => explore.MonsterId == request.MonsterId))
                return StartResult.OtherExploreUseMonster;
        }
        return GetNeedTime(settings, request.cExploreType) > TimeSpan.Zero ? StartResult.SUCCESS : StartResult.ExploreTimeDataError;
    }

    /// <summary>The game data give whole hours, or "0:05" for a short errand. Zero for an unknown kind.</summary>
    public static TimeSpan GetNeedTime(GameSettingContext settings, byte exploreType)
    {
        if (exploreType is < 1 or > KindCount)
            return TimeSpan.Zero;
        return ReadNeedTime(settings.SysValS.Find((uint)NeedTimeId(exploreType))?.pSpVal);
    }

    internal static TimeSpan ReadNeedTime(string? text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var hours))
            return TimeSpan.FromHours(hours);
        return TimeSpan.TryParseExact(text, @"h\:mm", CultureInfo.InvariantCulture, out var time) ? time : TimeSpan.Zero;
    }

    /// <summary>A taste of what the kind may bring home: the first item of each reward group, if it has them all.</summary>
    public static ItemSetting[] GetShownItems(GameSettingContext settings, byte exploreType) =>
        GetRewardGroups(settings, exploreType).ToArray() is { Length: RewardGroupCount } groups
            ? [.. groups.Select(group => settings.Items.Find(group?.ValueGroups.FirstOrDefault()?.TargetId ?? 0)).OfType<ItemSetting>()]
            : [];

    /// <summary>One draw from each of the kind's reward groups, and what a monster that went along adds.</summary>
    public static GetItemBoxData[] DrawRewards(GameSettingContext settings, byte exploreType, RandomSource random, MonsterSetting? monster = null)
    {
        GetItemBoxData[] rewards = [.. GetRewardGroups(settings, exploreType).SelectMany(group => Rewards.Draw(group, 1, random))];
        if (monster is not { AdditionNum: > 0 }
            || (monster.AdditionExplore != ExploreAddition.AllExplore && monster.AdditionExplore != ExploreAddition.AllExplore + exploreType))
            return rewards;
        foreach (var reward in rewards.Where(reward => IsRaisedBy(monster, reward)))
            // A part of an item is the chance of a whole one, so that the help counts for rare finds too.
            reward.Amount += (uint)(((reward.Amount * monster.AdditionNum) + random.Next(100)) / 100);
        return rewards;
    }

    private static IEnumerable<SpecialValueSetting?> GetRewardGroups(GameSettingContext settings, byte exploreType)
    {
        for (var group = 1u; group <= RewardGroupCount; group++)
            if (settings.TryGetSysVal(NeedTimeId(exploreType) + group, out uint specialValueId))
                yield return settings.SpecialValues.Find(specialValueId);
    }

    private static bool IsRaisedBy(MonsterSetting monster, GetItemBoxData reward) => reward.Type == GetItemBoxData.GetItemDataType.Item
        && (monster.AdditionType == AdditionType.AllItem || (monster.AdditionType == AdditionType.TargetItem && monster.AdditionItem == reward.SettingId));

    // The values of a kind stand together: its time, then its reward groups; the kinds stand ten apart.
    private static SysValSetting.ID NeedTimeId(byte exploreType) => SysValSetting.ID.Explore1NeedTime + (exploreType - 1u) * 10;
}
