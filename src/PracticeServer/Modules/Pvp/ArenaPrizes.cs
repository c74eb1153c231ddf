using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.PvpGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;
using static GameCore.PvpGameCore.MonsterPvpAccumulationRewardSetting;

namespace PracticeServer.Modules.Pvp;

/// <summary>What the arena pays: for a fight, for win points, for defeated monsters, for a new tier, for a day and for a season.</summary>
public sealed class ArenaPrizes(GameSettingContext settings, Arena arena, ArenaSeasons seasons, RewardGiver rewards)
{
    /// <summary>The coins of an attack.</summary>
    public RewardItem[] PayFight(Player player, bool hasWon)
    {
        var values = settings.SysVal.MonsterPvp;
        player.ArenaDues.SeasonEnd ??= seasons.GetLastEnd(player.Now).AddDays(ArenaSeasons.Days);
        return Pay(player, [new((uint)ItemDefine.ItemID.PvpCoin, (uint)Math.Max(hasWon ? values.WinGetPVPCoin : values.LoseGetPVPCoin, 0))]);
    }

    /// <summary>Counts an attack's win points, and pays the chests that they reach.</summary>
    public RewardItem[] PayWinPoints(Player player, bool hasWon)
    {
        var (values, before) = (settings.SysVal.MonsterPvp, player.Pvp.WinPoint);
        player.Pvp.WinPoint = Math.Min(before + values.WinPointGet_GoBattle + (hasWon ? values.WinPointGet_Win : 0), PvpDefine.MaxWinPoint);
        return Pay(player, Between(DataType.WinPoint, before, player.Pvp.WinPoint));
    }

    public RewardItem[] PayKills(Player player)
    {
        var record = player.Pvp;
        var paid = Pay(player, Between(DataType.Kill, record.LastGetKillRewardBasic, record.TotalKill));
        record.LastGetKillRewardBasic = record.LastGetKillRewardHonor = record.TotalKill;
        return paid;
    }

    /// <summary>Also for tiers that a defence has reached while the player was away.</summary>
    public RewardItem[] PayTiers(Player player)
    {
        var (record, dues) = (player.Pvp, player.ArenaDues);
        var reached = settings.MonsterPvpHierarchyRewards
            .Where(row => (row.hierarchy, row.subHierarchy).CompareTo((record.Hierarchy, record.SubHierarchy)) <= 0 && !dues.PaidTiers.Contains(row.Id)).ToArray();
        dues.PaidTiers = [.. dues.PaidTiers, .. reached.Select(row => row.Id)];
        return Pay(player, reached.SelectMany(row => row.AchieveRewards));
    }

    /// <summary>Sends those who have fought this season the wages of their tier, and the prize of a season that has ended.</summary>
    public void SendMails(Player player, bool isNewDay)
    {
        if (player.ArenaDues.SeasonEnd is not { } end || FindTier(player) is not { } tier)
            return;
        if (player.Now >= end)
        {
            player.ArenaDues.SeasonEnd = null;
            Send("The arena's season has ended", $"Your monsters have fought their way to {tier.Name}.", tier.SettlementRewards);
        }
        else if (isNewDay)
        {
            Send("A day in the arena", $"Your wages as {tier.Name}.", tier.DailyRewards);
        }

        void Send(string title, string text, IReadOnlyList<ItemCnt> items)
        {
            if (items.Count > 0)
                Mail.Send(player, title, text, [.. items.Select(item => Rewards.Item(item.uItemID, item.Num))]);
        }
    }

    /// <summary>Legends are paid by their place, as far as the rows reach.</summary>
    private MonsterPvpHierarchyRewardSetting? FindTier(Player player)
    {
        var record = arena.GetRecord(player, player.Now);
        return settings.MonsterPvpHierarchyRewards.FirstOrDefault(row =>
            row.hierarchy == record.Hierarchy && row.Rank.Length > 0 && record.Rank >= row.Rank[0] && record.Rank <= row.Rank[^1]) ?? settings.GetTier(record);
    }

    private IEnumerable<ItemCnt> Between(DataType type, ulong before, ulong after) =>
        settings.MonsterPvpAccumulationRewards.Where(row => row.dataType == type && row.PointCnt > before && row.PointCnt <= after).SelectMany(row => row.AllItems);

    /// <summary>Honor is shown as an item, but goes into the record.</summary>
    private RewardItem[] Pay(Player player, IEnumerable<ItemCnt> items)
    {
        RewardItem[] paid = [.. items.Where(item => item.Num > 0).Select(item => new RewardItem(item.uItemID, (int)item.Num))];
        foreach (var item in paid)
        {
            if (item.ItemId == PvpDefine.PvpHonorItemId)
                arena.AddHonor(player.Pvp, item.Count);
            else
                rewards.Give(player, Rewards.Item(item.ItemId, (uint)item.Count));
        }
        return paid;
    }
}
