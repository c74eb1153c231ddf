using System.Text.RegularExpressions;
using GameCore.MultiQuestGroupGameCore;

namespace GameCore;

/// <remarks>Dates and hours that can't be read, and what ends before it begins.</remarks>
public static partial class SettingNotes
{
    /// <summary>Whoever writes dots begins with the day, and the game reads the month first. Slashes stand in both orders.</summary>
    [GeneratedRegex(@"^\s*\d{1,2}\.\d{1,2}\.\d")]
    private static partial Regex DayAndMonth { get; }

    private static IEnumerable<string> FindWrongTimes(GameSettingContext tables) =>
    [
        .. tables.Shops.SelectMany(goods => WrongDates(SettingDataException.PlaceOf(goods), ("open_time", goods.OpenTime), ("close_time", goods.CloseTime))),
        .. tables.IAPs.SelectMany(product => WrongDates(SettingDataException.PlaceOf(product), ("open_time", product.OpenTime), ("close_time", product.CloseTime))),
        .. tables.ActivityLoginGift.SelectMany(gift => WrongDates(SettingDataException.PlaceOf(gift), ("open_time", gift.OpenTime), ("close_time", gift.CloseTime))),
        .. tables.WeeklyActivitys.SelectMany(activity => WrongDates(SettingDataException.PlaceOf(activity),
            ("open_time", activity.OpenTime), ("end_time", activity.EndTime), ("close_time", activity.CloseTime))),
        .. tables.Quests.SelectMany(quest => WrongDates(SettingDataException.PlaceOf(quest), ("start_time", quest.StartTimeInfo), ("end_time", quest.EndTimeInfo))),
        // That of the first days is counted from the creation of the character.
        .. tables.MultiQuestGroups.Where(side => !side.IsFromCreation()).SelectMany(side => WrongDates(SettingDataException.PlaceOf(side),
            ("start_time", side._StartTime), ("end_time", side._EndTime), ("break_time", side._BreakTime))),
        .. from side in tables.MultiQuestGroups
           where !side.IsFromCreation()
           from day in side.DateMultiQuests ?? []
           from mistake in WrongDates($"{SettingDataException.PlaceOf(side)}, date_multi_quest_id {day.DateMultiQuestId}",
               ("date_start_time", day._DateStartTime), ("date_end_time", day._DateEndTime))
           select mistake,
        .. tables.Stages.SelectMany(stage => WrongDates(SettingDataException.PlaceOf(stage), ("start_time", stage.StartTime), ("end_time", stage.EndTime))),
        .. tables.Stages.SelectMany(stage => WrongTimes<TimeSpan>(SettingDataException.PlaceOf(stage), "time. Write it as 18:30", GameSettingContext.TryGetParseTimeSpan,
            ("open_time", stage.OpenTime), ("close_time", stage.CloseTime))),
    ];

    private static IEnumerable<string> WrongDates(string place, params (string Field, string? Text)[] dates) =>
        WrongTimes<DateTime>(place, "date. Write it as 2026-01-31", GameSettingContext.TryGetParseDateTime, dates).Concat(dates
            .Where(date => DayAndMonth.IsMatch(date.Text ?? ""))
            .SelectMany(date => GameSettingContext.TryGetParseDateTime(date.Text, out var read) && read.Day <= 12 && read.Day != read.Month
                ? [FormattableString.Invariant($"{place}, {date.Field}: '{date.Text}' is read as {read:d MMMM yyyy}. Write it as 2026-01-31.")]
                : Array.Empty<string>()));

    /// <param name="times">When it begins, and then whatever ends it. Nothing is no bound.</param>
    private static IEnumerable<string> WrongTimes<T>(string place, string what, TryRead<T> tryRead, params (string Field, string? Text)[] times)
        where T : struct, IComparable<T>
    {
        foreach (var (field, text) in times.Where(time => !tryRead(time.Text, out _)))
            yield return $"{place}, {field}: '{text}' is no {what}.";
        tryRead(times[0].Text, out var begin);
        foreach (var (field, text) in times.Skip(1))
        {
            if (tryRead(text, out var end) && end.CompareTo(default) > 0 && end.CompareTo(begin) <= 0)
                yield return $"{place}: it is never open: its {field}, {text}, is not after its {times[0].Field}, {times[0].Text}.";
        }
    }

    private delegate bool TryRead<T>(string? text, out T time);
}
