/*
 * Checks the opening and closing times of rows, first whether each can be read, and then whether
 * an end comes after the beginning. FindWrongTimes names the columns of each table, WrongDates
 * settles on DateTime with its reader and wording, and WrongTimes does the work for dates and for
 * hours of the day alike. Rows that IsSeen rejects are passed over.
 */
using GameCore.MapGameCore;
using GameCore.MultiQuestGroupGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>Dates and hours that can't be read, and what ends before it begins.</remarks>
public static partial class SettingNotes
{
    /// <summary>
    /// The order within each array matters: the first column is taken as the beginning, and those
    /// after it as ends. Stages are checked twice, once for their dates and once for their hours.
    /// </summary>
    private static IEnumerable<string> FindWrongTimes(GameSettingContext tables) =>
    [
        .. WrongDates(tables.Shops, goods => [("open_time", goods.OpenTime), ("close_time", goods.CloseTime)]),
        .. WrongDates(tables.IAPs, product => [("open_time", product.OpenTime), ("close_time", product.CloseTime)]),
        .. WrongDates(tables.ActivityLoginGift, gift => [("open_time", gift.OpenTime), ("close_time", gift.CloseTime)]),
        .. WrongDates(tables.WeeklyActivitys, activity => [("open_time", activity.OpenTime), ("end_time", activity.EndTime), ("close_time", activity.CloseTime)]),
        .. WrongDates(tables.Quests, quest => [("start_time", quest.StartTimeInfo), ("end_time", quest.EndTimeInfo)]),
        // That of the first days is counted from the creation of the character.
        .. WrongDates(tables.MultiQuestGroups.Where(side => !side.IsFromCreation()),
            side => [("start_time", side._StartTime), ("end_time", side._EndTime), ("break_time", side._BreakTime)]),
        .. WrongDates(tables.Stages, stage => [("start_time", stage.StartTime), ("end_time", stage.EndTime)]),
        .. WrongTimes<StageSetting, TimeSpan>(tables.Stages, "time. Write it as 18:30", GameSettingContext.TryGetParseTimeSpan,
            stage => [("open_time", stage.OpenTime), ("close_time", stage.CloseTime)]),
    ];

    private static IEnumerable<string> WrongDates<TRow>(IEnumerable<TRow> rows, Func<TRow, (string Field, string? Text)[]> datesOf)
        where TRow : ISettingEntry =>
        WrongTimes<TRow, DateTime>(rows, "date. Write it as 2026-01-31", GameSettingContext.TryGetParseDateTime, datesOf);

    /// <param name="timesOf">When it begins, and then whatever ends it. Nothing is no bound.</param>
    private static IEnumerable<string> WrongTimes<TRow, T>(
        IEnumerable<TRow> rows, string what, TryRead<T> tryRead, Func<TRow, (string Field, string? Text)[]> timesOf)
        where TRow : ISettingEntry
        where T : struct, IComparable<T>
    {
        foreach (var row in rows.Where(row => IsSeen(row)))
        {
            // There must be at least one column, since the first is read by its position below.
            var times = timesOf(row);
            // Each column that can't be read gets its own note, and the check of the order still
            // runs after that.
            foreach (var (field, text) in times.Where(time => !tryRead(time.Text, out _)))
                yield return $"{SettingDataException.PlaceOf(row)}, {field}: '{text}' is no {what}.";
            // The result is ignored, because a beginning that can't be read has been noted
            // already. If begin is left at the default, no end that counts as a bound is before
            // it, and no second note follows.
            tryRead(times[0].Text, out var begin);
            // Each end is compared with the beginning, never with another end.
            foreach (var (field, text) in times.Skip(1))
            {
                // An end at the default value, such as zero hours, counts as no bound. One equal
                // to the beginning is noted, since nothing lies between them: for an opening at
                // 18:30, closing at 18:30 or 09:00 is noted, and 19:00 isn't.
                if (tryRead(text, out var end) && end.CompareTo(default) > 0 && end.CompareTo(begin) <= 0)
                    yield return $"{SettingDataException.PlaceOf(row)}: it is never open: its {field}, {text}, is not after its {times[0].Field}, {times[0].Text}.";
            }
        }
    }

    /// <summary>
    /// Func has no out parameters, so the readers of dates and hours need a delegate type of their
    /// own to be passed along.
    /// </summary>
    private delegate bool TryRead<T>(string? text, out T time);
}
