/*
 * Settles fights and works out the honor that they move. Settle refreshes both records, takes the
 * attacker's change from the settings, adds the weekly bonus, and sends both sides through
 * AddHonor. What AddHonor has really applied goes into each player's results. Prizes and made-up
 * rivals use AddHonor too, so tiers rise by one rule everywhere.
 */
using GameCore.PvpGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Pvp;

public sealed partial class Arena
{
    private const int MaxResults = 50;

    /// <summary>Counts an attack for both sides, moves their honor and writes it into their records.</summary>
    /// <returns>What the attacker has gained or lost.</returns>
    public int Settle(Player attacker, Player defender, bool attackerWon, DateTime now)
    {
        // Refresh fills in the MonsterData of the party members, which the bonus and the notes
        // below read without a check.
        var (attack, defence) = (Refresh(attacker), Refresh(defender));
        var change = settings.GetHonorChange(attack, HonorOf(defender), attackerWon);
        if (attackerWon)
        {
            var bonus = GetBonusMonsters(now);
            // Each bonus monster in the attacking party adds its share: with a change of 20, a
            // BonusVal of 0.1 and three such monsters, 6 more. Only a won attack gets it.
            change += (int)MathF.Round(change * settings.SysVal.MonsterPvp.BonusVal * attack.AtkPartyDatas!.Count(member => bonus.Contains(member.MonsterData!.SettingId)));
            attack.AtkWinCnt++;
            attack.TotalKill += (ulong)defence.DefPartyDatas!.Length;
        }
        else
        {
            defence.DefWinCnt++;
        }
        attack.AtkCnt++;
        defence.DefCnt++;
        attack.ContinueAtkWinCnt = attackerWon ? attack.ContinueAtkWinCnt + 1 : 0;
        change = AddHonor(attack, change);
        // The defender's change comes from the row of their own tier, and is 0 if there is none.
        var defenderChange = AddHonor(defence, (attackerWon ? RulesOf(defender)?.DefLose : RulesOf(defender)?.DefWin) ?? 0);
        Note(attacker, MonsterPvpResult.Side.Atker, attackerWon, change, defender, defence.DefPartyDatas!, now);
        Note(defender, MonsterPvpResult.Side.Defer, !attackerWon, defenderChange, attacker, attack.AtkPartyDatas!, now);
        return change;
    }

    /// <summary>The kinds of monsters whose wins bring more honor this week.</summary>
    public uint[] GetBonusMonsters(DateTime now)
    {
        var values = settings.SysVal.MonsterPvp;
        var kinds = settings.Monsters.Select(monster => monster.Id).Order().ToArray();
        var week = (int)(StartOfWeek(now, values.BonusUpdateWeekOfDay, values.BonusUpdateHour).Ticks / TimeSpan.TicksPerDay / 7);
        var count = Math.Clamp(values.BonusCount, 0, kinds.Length);
        // A window of count places moves on by its own width each week and wraps round. With 10
        // kinds and a count of 3, week 4 takes places 2, 3 and 4, and week 5 takes 5, 6 and 7.
        return [.. Enumerable.Range(week * count, count).Select(place => kinds[place % kinds.Length])];
    }

    /// <summary>Moves honor, and the tier with it. Nobody falls out of a tier.</summary>
    /// <returns>The change that was made.</returns>
    public int AddHonor(MonsterPvpPlayerData record, int change)
    {
        // A loss stops at zero honor within the tier: with 5 honor, a change of -8 becomes -5.
        change = Math.Max(change, -record.Honor);
        record.Honor += change;
        // Climbs one row at a time, paying each threshold from the honor. With 260 honor and
        // thresholds of 100 and 150 ahead, two tiers are gained and 10 remains. A next row with a
        // threshold of 0 ends the climb.
        while (settings.MonsterPvpHierarchyRewards.Where(row => (row.hierarchy, row.subHierarchy).CompareTo((record.Hierarchy, record.SubHierarchy)) > 0)
            .OrderBy(row => (row.hierarchy, row.subHierarchy)).FirstOrDefault() is { Threshold: > 0 } next && record.Honor >= next.Threshold)
        {
            record.Honor -= (int)next.Threshold;
            (record.Hierarchy, record.SubHierarchy) = (next.hierarchy, next.subHierarchy);
        }
        return change;
    }

    /// <summary>The last time that it was this hour of this day of the week.</summary>
    public static DateTime StartOfWeek(DateTime now, int day, int hour)
    {
        // For day 1 and hour 5, a Wednesday gives that week's Monday at 5:00, but Monday at 3:00
        // gives the Monday before. Day 7 counts as Sunday, like 0.
        var start = now.Date.AddDays((day % 7) - (int)now.DayOfWeek).AddHours(hour);
        return start > now ? start.AddDays(-7) : start;
    }

    private MonsterPvpHonorCalcSetting? RulesOf(Player player) => settings.MonsterPvpHonorCalcS.FirstOrDefault(row => row.hierarchy == player.Pvp.Hierarchy);

    /// <summary>
    /// Keeps the newest results, oldest first, by dropping all but 49 before adding one. A result
    /// of 0 means won, and the party reads like "12#5/40#7", kind and level.
    /// </summary>
    private static void Note(Player player, MonsterPvpResult.Side side, bool hasWon, int honor, Player opponent, MonsterPvpPartyData[] party, DateTime now) => player.PvpResults =
    [
        .. player.PvpResults.TakeLast(MaxResults - 1),
        new MonsterPvpResult
        {
            result = (byte)(hasWon ? 0 : 1),
            side = (byte)side,
            AddHonor = honor,
            OpponentName = opponent.Character.Name,
            OpponentLv = opponent.Character.Level,
            OpponentParty = string.Join('/', party.Select(member => $"{member.MonsterData!.SettingId}#{member.MonsterData.Level}")),
            time = now,
        },
    ];
}
