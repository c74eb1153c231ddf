/*
 * Turns one stored fight into a row of the history. SetData picks picture and words by side and
 * outcome, Describe words the fight's age against the server's time, and ReadParty unpacks the
 * opponent's monsters from a string for MonsterObj.ShowParty.
 */
using GameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>A past fight: against whom, when, how it ended and what it did to the player's honor.</summary>
public sealed class PvpResultObj : GameComponent
{
    private const uint JustNowString = 8266;
    private const uint MinutesString = 8267;
    private const uint HoursString = 8268;
    private const uint DaysString = 8269;

    [Wired] private Text OpponentLv = null!;
    [Wired] private Text OpponentName = null!;
    [Wired] private Text Time = null!;
    [Wired] private Image ResultIcon = null!;
    [Wired] private Text Result = null!;
    [Wired] private Text AddHonor = null!;
    [Wired("Monster")] private MonsterObj[] m_OpponentMonsterObjs = null!;

    public void SetData(MonsterPvpResult fight)
    {
        OpponentLv.Content = Settings.Format(MonsterObj.LevelString, fight.OpponentLv);
        OpponentName.Content = fight.OpponentName;
        Time.Content = Describe(Service<ServerTimeManager>().ServerTime - fight.time);
        // A result of 0 is a win on either side. Any side other than Atker takes the defence
        // pictures and words.
        var (picture, words) = ((MonsterPvpResult.Side)fight.side, HasWon: fight.result == 0) switch
        {
            (MonsterPvpResult.Side.Atker, true) => ("beastpvp_atk", 8240u),
            (MonsterPvpResult.Side.Atker, false) => ("beastpvp_atk_fail", 8241u),
            (_, true) => ("beastpvp_defence", 8242u),
            (_, false) => ("beastpvp_defence_fail", 8243u),
        };
        ResultIcon.Load($"GUI_Common/Plates/{picture}");
        Result.Content = Settings.GetString(words);
        // The sign is always written: 12 gives +12 and -5 gives -5. Zero gives +0 and takes the
        // colours of a gain.
        AddHonor.Content = $"{fight.AddHonor:+0;-0}";
        AddHonor.Color = StyleSheet.Current.ColorOf(fight.AddHonor < 0 ? "honor-lost" : "honor-won");
        AddHonor.OutlineColor = StyleSheet.Current.ColorOf(fight.AddHonor < 0 ? "paper" : "ink");
        MonsterObj.ShowParty(m_OpponentMonsterObjs, ReadParty(fight.OpponentParty ?? ""));
    }

    /// <summary>
    /// The first arm that fits wins, so the order must run from short to long. An age of 90 minutes
    /// reads as 1 hour and 26 hours as 1 day; a negative age counts as just now.
    /// </summary>
    private static string Describe(TimeSpan age) => age switch
    {
        { TotalMinutes: < 1 } => Settings.GetString(JustNowString),
        { TotalHours: < 1 } => Settings.Format(MinutesString, age.Minutes),
        { TotalDays: < 1 } => Settings.Format(HoursString, age.Hours),
        _ => Settings.Format(DaysString, age.Days),
    };

    /// <summary>
    /// Entries are split by '/' and id from level by '#', so 12#30/15#28 yields (12, 30) and (15,
    /// 28). An entry that does not parse is skipped and later ones move up; an empty string yields
    /// nothing.
    /// </summary>
    private static IEnumerable<(uint Id, int Level)> ReadParty(string party)
    {
        foreach (var entry in party.Split('/'))
        {
            if (entry.Split('#') is [var first, var second] && uint.TryParse(first, out var id) && int.TryParse(second, out var level))
                yield return (id, level);
        }
    }
}
