using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using Norv.Utilities;
using PracticeServer.Players;

namespace PracticeServer.Modules.Pvp;

/// <summary>The monster arena: who stands where, who meets whom, and what a fight changes.</summary>
public sealed class Arena(GameSettingContext settings, PlayerBook players, RandomSource random)
{
    /// <summary>The player's record as it is now. A day brings new tickets; who has no defence yet gets the strongest monsters.</summary>
    public MonsterPvpPlayerData GetRecord(Player player, DateTime now)
    {
        var record = player.Pvp;
        if (record.CharacterId == Guid.Empty)
            (record.CharacterId, record.Hierarchy, record.SubHierarchy) = (player.Id, Enum.GetValues<Hierarchy>().Min(), Enum.GetValues<SubHierarchy>().Min());
        if (now >= record.NextResetTime)
        {
            record.NextResetTime = Settings.GetNextDailyRefreshTime(now, settings.DefaultRefreshTime);
            (record.TicketCnt, record.RefreshCnt) = (PvpDefine.MaxPvpTicketCnt, PvpDefine.MaxPvpRefreshCount);
        }
        record.PartyDatas = [.. (record.PartyDatas ?? []).Where(member => player.Monsters.TryGet(member.MonsterId, out _))];
        if (record.DefPartyDatas is not { Length: > 0 })
            record.PartyDatas = [.. record.PartyDatas, .. GetStrongest(player)];
        foreach (var member in record.PartyDatas)
            member.MonsterData = player.Monsters.TryGet(member.MonsterId, out var monster) ? monster : null;
        record.Name = player.Character.Name;
        record.Desc = player.Character.Description;
        record.MainHeroId = player.Character.SetHeroSettingId;
        record.Rank = 1 + players.All.Count(other => settings.CalcTotalHonor(other.Pvp) > settings.CalcTotalHonor(record));
        return record;
    }

    public void DrawOpponents(Player player, DateTime now) => GetRecord(player, now).Opponents =
    [
        .. players.All.Where(other => other != player && other.Monsters.GetAll().Any())
            .OrderBy(_ => random.Next()).Take(PvpDefine.MonsterPvpMaxOpponentCount).Select(other => ToOpponent(other, now)),
    ];

    public MonsterPvpPlayerData[] GetRanking(DateTime now) =>
        [.. players.All.Select(player => GetRecord(player, now)).OrderBy(record => record.Rank)];

    /// <summary>Moves honor, and the step with it, after an attack.</summary>
    /// <returns>What the attacker has gained or lost.</returns>
    public int Settle(Player attacker, Player defender, bool attackerWon)
    {
        var rules = settings.MonsterPvpHonorCalcS.FirstOrDefault(row => row.hierarchy == attacker.Pvp.Hierarchy);
        var change = rules?.GetAddHonor(settings.CalcTotalHonor(attacker.Pvp), settings.CalcTotalHonor(defender.Pvp), attackerWon) ?? 0;
        attacker.Pvp.AtkCnt++;
        defender.Pvp.DefCnt++;
        if (attackerWon)
        {
            attacker.Pvp.AtkWinCnt++;
            attacker.Pvp.ContinueAtkWinCnt++;
        }
        else
        {
            attacker.Pvp.ContinueAtkWinCnt = 0;
            defender.Pvp.DefWinCnt++;
        }
        AddHonor(attacker.Pvp, change);
        return change;
    }

    private void AddHonor(MonsterPvpPlayerData record, int change)
    {
        record.Honor = Math.Max(0, record.Honor + change);
        while (settings.MonsterPvpHierarchyRewards.Where(row => (row.hierarchy, row.subHierarchy).CompareTo((record.Hierarchy, record.SubHierarchy)) > 0)
            .OrderBy(row => (row.hierarchy, row.subHierarchy)).FirstOrDefault() is { Threshold: > 0 } next && record.Honor >= next.Threshold)
        {
            record.Honor -= (int)next.Threshold;
            (record.Hierarchy, record.SubHierarchy) = (next.hierarchy, next.subHierarchy);
        }
    }

    private IEnumerable<MonsterPvpPartyData> GetStrongest(Player player)
    {
        var cells = GetDefenceCells();
        return player.Monsters.GetAll().OrderByDescending(monster => monster.Level).Take(PvpDefine.MaxMonsterPvpPartyCount).Select((monster, order) =>
        {
            var (x, y) = cells.ElementAtOrDefault(order);
            return new MonsterPvpPartyData(player.Id, monster.Id, (byte)PartyType.Def, x, y, (uint)order, monster);
        });
    }

    /// <summary>Defenders only appear where the arena's stage string has its enemies: "1-x,y-…", joined by "#", before the "/".</summary>
    private (int X, int Y)[] GetDefenceCells() =>
    [
        .. (settings.Stages.Find(PvpDefine.MonsterPvpStageId)?.StageInfo ?? "").Split('/')[0].Split('#')
            .Where(piece => piece.StartsWith("1-", StringComparison.Ordinal))
            .Select(piece => piece.Split('-')[1].Split(',')).Select(cell => (int.Parse(cell[0]), int.Parse(cell[1]))),
    ];

    private OpponentData ToOpponent(Player player, DateTime now)
    {
        var record = GetRecord(player, now);
        return new OpponentData
        {
            CharacterId = player.Id,
            CharacterName = player.Character.Name,
            CharacterLv = player.Character.Level,
            Hierarchy = record.Hierarchy,
            SubHierarchy = record.SubHierarchy,
            Honor = record.Honor,
            Rank = record.Rank,
            MainHeroId = record.MainHeroId,
            DefWinCnt = record.DefWinCnt,
            DefCnt = record.DefCnt,
            PartyDatas = record.DefPartyDatas,
        };
    }
}
