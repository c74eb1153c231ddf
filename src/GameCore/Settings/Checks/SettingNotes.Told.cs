using System.Globalization;
using System.Text.RegularExpressions;
using Norv.Settings;

namespace GameCore;

/// <remarks>Conditions that players read otherwise than they hold.</remarks>
public static partial class SettingNotes
{
    [GeneratedRegex(@"\d+(?=.rounds?\b)")]
    private static partial Regex Rounds { get; }

    [GeneratedRegex(@"\d+(?:[., \u00A0]\d{3})*")]
    private static partial Regex Numbers { get; }

    private static IEnumerable<string> FindWronglyTold(GameSettingContext tables) =>
    [
        .. Misread(tables.Quests, "finish_num1", quest => (quest.QuestConditionStr, quest.FinishNum)),
        .. Misread(tables.ActivityQuest, "finish_num", quest => (quest.QuestConditionStr, (int)quest.FinishNum)),
        // The stage's own file may end it sooner than its limit.
        .. from stage in tables.Stages
           from text in stage.FaultTexts
           where stage.RoundLimit > 0 && Rounds.Match(text) is { Success: true } told && stage.RoundLimit < int.Parse(told.Value, CultureInfo.InvariantCulture)
           select $"{SettingDataException.PlaceOf(stage)}: its roundlimit is {stage.RoundLimit}, and players read '{text}'.",
        .. from stage in tables.Stages
           from list in ((string Field, string[] Conditions)[])[("win_text", stage.WinTexts), ("fault_text", stage.FaultTexts)]
           // Nobody begins a condition with such a word.
           let torn = list.Conditions.Skip(1).FirstOrDefault(text => text.All(char.IsAsciiLetterLower))
           where torn != null
           select $"{SettingDataException.PlaceOf(stage)}, {list.Field}: '{torn}' would be a condition of its own. Write the blanks within one as &#160;.",
    ];

    /// <summary>Finds rows that ask for a number with a digit more or less than the one they tell. Texts may well count something else.</summary>
    private static IEnumerable<string> Misread<TRow>(IEnumerable<TRow> rows, string field, Func<TRow, (string Text, int Asked)> read)
        where TRow : ISettingEntry =>
        from row in rows
        let goal = read(row)
        let asked = $"{goal.Asked}"
        let told = Numbers.Matches(goal.Text).Select(number => string.Concat(number.Value.Where(char.IsAsciiDigit))).ToArray()
        where goal.Asked > 1 && !told.Contains(asked) && Array.Exists(told, number => number.Contains(asked) || asked.Contains(number))
        select $"{SettingDataException.PlaceOf(row)}: its {field} is {goal.Asked}, and players read '{goal.Text}'.";
}
