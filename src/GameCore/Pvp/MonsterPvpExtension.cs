namespace GameCore.PvpGameCore;

public static class MonsterPvpExtension
{
    /// <summary>From this difference on a fight counts as harder or easier.</summary>
    public const long EqualRange = 100;

    /// <summary>Only who has set up a defence takes part in the arena.</summary>
    public static bool HasDefence(this MonsterPvpPlayerData player) => player.DefPartyDatas is { Length: > 0 };

    public static MonsterPvpHierarchyRewardSetting? GetTier(this GameSettingContext settings, MonsterPvpPlayerData player) =>
        settings.MonsterPvpHierarchyRewards.FirstOrDefault(row => row.hierarchy == player.Hierarchy && row.subHierarchy == player.SubHierarchy);

    public static long CalcTotalHonor(this GameSettingContext settings, MonsterPvpPlayerData player) =>
        settings.CalcTotalHonor(player.Honor, player.Hierarchy, player.SubHierarchy);

    public static long CalcTotalHonor(this GameSettingContext settings, OpponentData opponent) =>
        settings.CalcTotalHonor(opponent.Honor, opponent.Hierarchy, opponent.SubHierarchy);

    /// <summary>The thresholds of every step reached, the present one included, and the honor earned beyond.</summary>
    public static long CalcTotalHonor(this GameSettingContext settings, int honor, Hierarchy hierarchy, SubHierarchy subHierarchy) =>
        honor + settings.MonsterPvpHierarchyRewards
            .Where(row => row.hierarchy < hierarchy || (row.hierarchy == hierarchy && row.subHierarchy <= subHierarchy))
            .Sum(row => (long)row.Threshold);

    /// <summary>What an attack changes for the attacker, before the bonus of the week. Nobody loses more than they have in their tier.</summary>
    public static int GetHonorChange(this GameSettingContext settings, MonsterPvpPlayerData attacker, long defenderTotal, bool attackerWon)
    {
        var rules = settings.MonsterPvpHonorCalcS.FirstOrDefault(row => row.hierarchy == attacker.Hierarchy);
        return Math.Max(rules?.GetAddHonor(settings.CalcTotalHonor(attacker), defenderTotal, attackerWon) ?? 0, -attacker.Honor);
    }

    /// <summary>What an attack changes for the attacker, by the rules of the attacker's tier.</summary>
    public static int GetAddHonor(this MonsterPvpHonorCalcSetting setting, long attackerTotal, long defenderTotal, bool attackerWon) =>
        (defenderTotal - attackerTotal) switch
        {
            >= EqualRange => attackerWon ? setting.AtkWinH : setting.AtkLoseH,
            <= -EqualRange => attackerWon ? setting.AtkWinE : setting.AtkLoseE,
            _ => attackerWon ? setting.AtkWinN : setting.AtkLoseN,
        };
}
