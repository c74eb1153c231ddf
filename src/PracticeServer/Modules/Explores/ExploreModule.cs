/*
 * Sends a player's heroes and monsters away for a set time and pays out when they return. Start
 * checks the request and stores an ExploreData with its finish time; Finish looks it up by id,
 * draws the rewards, deletes it and hands them over. SignIn shortens finish times that lie too far
 * ahead, and GetLoginData lists what is still stored.
 */
using GameCore.ExploresGameCore;
using GameCore.ItemsGameCore;
using Norv.Utilities;
using PracticeServer.Players;

namespace PracticeServer.Modules.Explores;

public class ExploreModule(GameSettingContext settings, RandomSource random, RewardGiver rewards) : Module
{
    /// <summary>Nobody is away for longer than the way takes, though the clock may have been ahead when they left.</summary>
    public override void SignIn(Player player)
    {
        foreach (var explore in player.Explores.GetAll())
        {
            // With two hours needed and the clock at 10:00, a stored finish of 15:00 becomes
            // 12:00, while 11:00 stays.
            var latest = player.Now + ExploreRules.GetNeedTime(settings, explore.ExploreType);
            if (explore.FinishTime > latest)
                explore.FinishTime = latest;
        }
    }

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadExploreList { ExploreDatas = [.. player.Explores.GetAll()] }];

    public M2C_StartExplore Start(C2M_StartExplore request, Player player)
    {
        // The two lookups give the rules a way to check ids against the heroes and monsters this
        // player has.
        var result = ExploreRules.CheckStart(
            player.Explores, request, settings, id => player.Heros.TryGet(id, out _), id => player.Monsters.TryGet(id, out _));
        if (result != M2C_StartExplore.Result.SUCCESS)
            return new() { result = (byte)result };
        var explore = new ExploreData
        {
            Id = Guid.NewGuid(),
            CharacterId = player.Id,
            ExploreType = request.cExploreType,
            Hero1Id = request.Character1Id,
            Hero2Id = request.Character2Id,
            MonsterId = request.MonsterId,
            FinishTime = player.Now + ExploreRules.GetNeedTime(settings, request.cExploreType),
        };
        player.Explores.UpdateExplore(explore);
        return new() { exploreData = explore };
    }

    public M2C_CheckExploreFinish Finish(C2M_CheckExploreFinish request, Player player)
    {
        if (!player.Explores.TryGet(request.ExploreId, out var explore))
            return new() { result = (byte)M2C_CheckExploreFinish.Result.ExploreDataError };
        // The client asks only once, by a clock that may be a little ahead.
        if (player.Now.AddSeconds(1) < explore.FinishTime)
            return new() { result = (byte)M2C_CheckExploreFinish.Result.ExploreNotFinish };
        // The monster may be gone by now, or its setting missing; the helper is then null and the
        // draw goes on without it.
        var helper = player.Monsters.TryGet(explore.MonsterId, out var monster) ? settings.Monsters.Find(monster.SettingId) : null;
        var gains = ExploreRules.DrawRewards(settings, explore.ExploreType, random, helper);
        // An empty draw ends here with the exploration still stored, so the player can ask again.
        if (gains.Length == 0)
            return new() { result = (byte)M2C_CheckExploreFinish.Result.ReWardItemDataError };
        // Deleted only once there is something to give. A second request for the same id then
        // finds nothing, so it pays once.
        player.Explores.DeleteExplore(explore);
        rewards.Give(player, gains);
        return new() { rewardData = new ExploreRewardData(explore, [.. gains.Select(gain => new ItemData(player.Id, gain.SettingId, gain.Amount))]) };
    }
}
