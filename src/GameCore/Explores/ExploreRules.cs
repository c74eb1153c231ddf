using GameCore.ItemsGameCore;
using Norv.Utilities;
using StartResult = GameCore.ExploresGameCore.M2C_StartExplore.Result;

namespace GameCore.ExploresGameCore;

/// <summary>What the server decides about explorations.</summary>
public static class ExploreRules
{
    private const int KindCount = 3;
    private const int RewardGroupCount = 4;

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

    /// <summary>Zero for an unknown kind.</summary>
    public static TimeSpan GetNeedTime(GameSettingContext settings, byte exploreType) =>
        exploreType is >= 1 and <= KindCount && settings.TryGetSysVal(NeedTimeId(exploreType), out int hours) ? TimeSpan.FromHours(hours) : TimeSpan.Zero;

    /// <summary>One draw from each of the kind's reward groups.</summary>
    public static GetItemBoxData[] DrawRewards(GameSettingContext settings, byte exploreType, RandomSource random)
    {
        var rewards = new List<GetItemBoxData>();
        for (var group = 1u; group <= RewardGroupCount; group++)
            if (settings.TryGetSysVal(NeedTimeId(exploreType) + group, out uint specialValueId))
                rewards.AddRange(Rewards.Draw(settings.SpecialValues.Find(specialValueId), 1, random));
        return [.. rewards];
    }

    // The values of a kind stand together: its time, then its reward groups; the kinds stand ten apart.
    private static SysValSetting.ID NeedTimeId(byte exploreType) => SysValSetting.ID.Explore1NeedTime + (exploreType - 1u) * 10;
}
