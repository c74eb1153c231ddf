using System.Globalization;
using System.Reflection;
using System.Xml.Serialization;
using GameCore.BattleGameCore;
using Norv.Settings;
using Norv.Utilities;

namespace GameCore;

/// <remarks>Numbers that are far off those in the rows like theirs.</remarks>
public static partial class SettingNotes
{
    private static IEnumerable<string> FindOddNumbers(GameSettingContext tables) =>
    [
        // The stars of a hero and the levels of a skill differ little, in both directions.
        .. Odd(tables.HeroStatus, star => star.Id / 10, isEven: true),
        .. Odd(tables.Skills, skill => skill.GroupID, isEven: true, "atk_scale", "atk_add"),
        .. Odd(tables.Skills, skill => skill.GroupID, isEven: false, "cost", "cd_time", "cri_rate", "life_steal_rate"),
        // A boss is like no other, and a giant has a name of its own.
        .. Odd(tables.Enemys.Where(enemy => !enemy.IsBoss), enemy => (enemy.Group, enemy.Name), isEven: false,
            "hp", "grow_hp", "atk", "grow_atk", "physical_def", "magic_def", "rap", "max_rap", "move"),
        .. Odd(tables.Monsters, _ => 0, isEven: false),
        .. Odd(tables.Monsters, _ => 0, isEven: false, "rap", "max_rap", "base_move"),
        .. Odd(tables.Heros, _ => 0, isEven: false, "base_move"),
        .. Odd(tables.HeroEquips, piece => (piece.EquipClass, piece.Rarity), isEven: false),
        .. FindOddLevels(tables),
    ];

    /// <summary>Ids mostly begin with the monster and its level. Where most of a monster's rows say another, they are numbered otherwise.</summary>
    private static IEnumerable<string> FindOddLevels(GameSettingContext tables)
    {
        return
            from rows in tables.Enemys.Where(enemy => enemy.Id / 1000 == enemy.Group && tables.Exps.Find(LevelIn(enemy)) != null).GroupBy(enemy => enemy.Group)
            let odd = rows.Where(enemy => enemy.level != LevelIn(enemy)).ToArray()
            where odd.Length <= rows.Count() / 2
            from enemy in odd
            select $"{SettingDataException.PlaceOf(enemy)}: its level is {enemy.level}, and its id says {LevelIn(enemy)}.";

        static uint LevelIn(EnemySetting enemy) => enemy.Id / 10 % 100;
    }

    /// <param name="kindOf">What rows have in common that can be compared.</param>
    /// <param name="isEven">Whether they are steps of one thing, which differ little. Others may be far less, and far more in several numbers at once: that is meant.</param>
    /// <param name="fields">What is compared, or else all numbers with a point, which are measures.</param>
    private static IEnumerable<string> Odd<TRow, TKind>(IEnumerable<TRow> rows, Func<TRow, TKind> kindOf, bool isEven, params string[] fields)
        where TRow : ISettingEntry
    {
        var compared = typeof(TRow).GetFields().Select(field => (Value: field, Name: field.GetCustomAttribute<XmlAttributeAttribute>()?.AttributeName))
            .Where(field => field.Name != null && (fields.Length > 0 ? fields.Contains(field.Name) : field.Value.FieldType == typeof(float))).ToArray();
        return
            from kind in rows.GroupBy(kindOf)
            from notes in (
                from field in compared
                let values = kind.Select(row => (Row: row, Size: Math.Abs(Convert.ToSingle(field.Value.GetValue(row), CultureInfo.InvariantCulture))))
                    .Where(value => value.Size > 0).ToArray()
                let odd = Outlier.Find(values, value => value.Size) ?? (isEven ? Outlier.Find(values, value => 1 / value.Size) : null)
                // A chance may be anything up to 1.
                where odd != null && (odd.Value.Odd.Size > 1 || odd.Value.Odd.Size < odd.Value.Next.Size)
                select (odd.Value.Odd.Row, Text: FormattableString.Invariant(
                    $"{SettingDataException.PlaceOf(odd.Value.Odd.Row)}, {field.Name}: {odd.Value.Odd.Size} is far off the rows like it, where the next is {odd.Value.Next.Size}.")))
                .GroupBy(note => note.Row)
            where isEven || notes.Count() == 1
            from note in notes
            select note.Text;
    }
}
