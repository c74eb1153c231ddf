/*
 * Lets players join events and collect the awards one after another. A joined event is a
 * MultiQuestGroupData, created by SignIn or Select, whose GetAwardIndex points at the next award
 * due. The score is not kept in it, but worked out from the player's quests whenever it is needed.
 * GetAward pays while an event is open, and Review takes over once it has closed.
 */
using GameCore.ItemsGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using PracticeServer.Modules.DrawCards;
using PracticeServer.Players;

namespace PracticeServer.Modules.MultiQuestGroups;

/// <summary>Events of several days, of which the player chooses one in each group.</summary>
public partial class MultiQuestGroupModule(GameSettingContext settings, RewardGiver rewards) : Module
{
    /// <summary>Every new player takes part in the first days.</summary>
    public override void SignIn(Player player)
    {
        // At most one event is entered this way, the first open one that counts from the
        // character's creation. A record that exists is left alone, since a fresh one would start
        // without its award index.
        foreach (var starter in settings.MultiQuestGroups.Where(setting => setting.IsOpen && setting.IsFromCreation()).Take(1))
        {
            if (!player.MultiQuestGroups.ContainsKey(starter.Id))
                player.MultiQuestGroups.UpdateData([new MultiQuestGroupData { CharacterId = player.Id, SettingId = starter.Id }]);
        }
        // Settles events that closed while the player was away, so that the login data already
        // show the moved index.
        Review(player);
    }

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
        [new M2C_LoadMultiQuestGroup { Datas = [.. player.MultiQuestGroups.GetAll()] }];

    public M2C_SelectMultiQuestGroup Select(C2M_SelectMultiQuestGroup request, Player player)
    {
        if (settings.MultiQuestGroups.Find(request.SelectId) is not { IsOpen: true } setting)
            return new() { Result = M2C_SelectMultiQuestGroup.ErrorResult.XmlNotExist };
        // Events that count from creation have no common calendar, so only the others must be
        // running now.
        if (!setting.IsFromCreation() && !setting.IsRuning(player.Now))
            return new() { Result = M2C_SelectMultiQuestGroup.ErrorResult.NotRuning };
        // Compares groups, not events, so this refuses a second event of the same group as well as
        // the same event twice.
        if (player.MultiQuestGroups.GetAll().Any(data => settings.MultiQuestGroups.Find(data.SettingId)?.GroupId == setting.GroupId))
            return new() { Result = M2C_SelectMultiQuestGroup.ErrorResult.BeSelect };
        var chosen = new MultiQuestGroupData { CharacterId = player.Id, SettingId = setting.Id };
        player.MultiQuestGroups.UpdateData([chosen]);
        return new() { UpdateDatas = [chosen] };
    }

    public M2C_GetMultiQuestGroupAward GetAward(C2M_GetMultiQuestGroupAward request, Player player)
    {
        if (settings.MultiQuestGroups.Find(request.MultiQuestGroupId) is not { } setting)
            return new() { Result = M2C_GetMultiQuestGroupAward.ErrorResult.XmlNotExist };
        // The closing moment itself already counts as closed. Review starts paying at that same
        // moment, so the two never overlap.
        if (player.Now >= setting.GetClosing(player.Character.CreateTime) || (!setting.IsFromCreation() && !setting.IsShow(player.Now)))
            return new() { Result = M2C_GetMultiQuestGroupAward.ErrorResult.NotShow };
        if (!player.MultiQuestGroups.TryGet(setting.Id, out var data))
            return new() { Result = M2C_GetMultiQuestGroupAward.ErrorResult.DataNotExist };
        if (data.GetAwardIndex >= setting.Awards.Count)
            return new() { Result = M2C_GetMultiQuestGroupAward.ErrorResult.GetExist };
        // The client names only the event. Which award is due follows from the index, so none can
        // be skipped or taken twice.
        var award = setting.Awards[data.GetAwardIndex];
        if (setting.GetScore(player.Quests, settings) < award.Score)
            return new() { Result = M2C_GetMultiQuestGroupAward.ErrorResult.AwardNotExist };

        var gain = GetGain(award);
        // Has to come before the index moves, or a monster without room would be lost. No other
        // answer of FindRoom refuses the award.
        if (rewards.FindRoom(player, gain) == Room.TooManyMonsters)
            return new() { Result = M2C_GetMultiQuestGroupAward.ErrorResult.MonsterCountMax };
        data.GetAwardIndex++;
        rewards.Give(player, gain);
        return new()
        {
            UpdateDatas = [data],
            ShowGets = [new MultiQuestGet { GetAwardId = award.AwardId, GetAwardType = award.AwardType, GetAwardNum = award.AwardNum }],
            ResultDatas = award.AwardType == MultiQuestGroupAwardType.Hero
                ? [DrawCardModule.Describe(award.AwardId, gain.IsNew, settings)]
                : [],
        };
    }

    private static GetItemBoxData GetGain(MultiQuestGroupAward award) =>
        new() { Type = GetGainType(award.AwardType), SettingId = award.AwardId, Amount = award.AwardNum };

    /// <summary>
    /// Any type but Hero and Monster is given as an item, with AwardId read as the item's id. A new
    /// kind of award needs its own case here.
    /// </summary>
    private static GetItemBoxData.GetItemDataType GetGainType(MultiQuestGroupAwardType type) => type switch
    {
        MultiQuestGroupAwardType.Hero => GetItemBoxData.GetItemDataType.Hero,
        MultiQuestGroupAwardType.Monster => GetItemBoxData.GetItemDataType.Monster,
        _ => GetItemBoxData.GetItemDataType.Item,
    };
}
