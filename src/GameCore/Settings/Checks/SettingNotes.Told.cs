using System.Globalization;
using System.Text.RegularExpressions;
using GameCore.ItemsGameCore;
using GameCore.SkillGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>What players read or see otherwise than it is.</remarks>
public static partial class SettingNotes
{
    [GeneratedRegex(@"[0-9]{1,9}(?=.rounds?\b)")]
    private static partial Regex Rounds { get; }

    [GeneratedRegex(@"[0-9]{1,3}(?:[., \u00A0][0-9]{3})+|[0-9]+")]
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
        .. from buff in tables.Buffs
           // Of other kinds, the number tells how much, and not in which direction. A debuff may add something, such as rage, and then says so.
           where buff is { IsDebuff: true, Buff_type: <= BuffType.ALL_STATUS_ADD, BuffScale: >= 0, BuffAdd: >= 0 } && buff.BuffScale + buff.BuffAdd > 0
               && !buff.Comment.Contains('+') && buff.Comment.Split(' ').Any(word => word is ['-' or '−', >= '0' and <= '9', ..])
           select $"{SettingDataException.PlaceOf(buff)}: its comment is \"{buff.Comment}\", and it would add that much. Is a minus missing?",
        // The frame is the item's, and the strength is not. Badges end at SSR, and frames don't.
        .. from piece in tables.Badges.Select(badge => (Row: (ISettingEntry)badge, badge.ItemId, Rarity: (ItemRarity)badge.Rare))
               .Concat(tables.HeroEquips.Select(piece => (Row: (ISettingEntry)piece, piece.ItemId, piece.Rarity)))
           let item = tables.Items.Find(piece.ItemId)
           where item != null && item.Rarity != piece.Rarity && (piece.Rarity, item.Rarity) != (ItemRarity.SSR, ItemRarity.UR)
           select $"{SettingDataException.PlaceOf(piece.Row)}: it is {piece.Rarity}, and its item, {item.Id}, is {item.Rarity}.",
    ];

    /// <summary>Finds rows that ask for ten times the number that they tell, or a tenth. Small ones are often told in words, and what stands in digits counts something else.</summary>
    private static IEnumerable<string> Misread<TRow>(IEnumerable<TRow> rows, string field, Func<TRow, (string Text, int Asked)> read)
        where TRow : ISettingEntry =>
        from row in rows
        let goal = read(row)
        let told = Numbers.Matches(goal.Text).Select(number => string.Concat(number.Value.Where(char.IsAsciiDigit))).ToArray()
        where goal.Asked > 10 && !told.Contains($"{goal.Asked}") && Array.Exists(told, number => number == $"{goal.Asked}0" || (number.Length > 1 && $"{number}0" == $"{goal.Asked}"))
        select $"{SettingDataException.PlaceOf(row)}: its {field} is {goal.Asked}, and players read '{goal.Text}'.";
}
