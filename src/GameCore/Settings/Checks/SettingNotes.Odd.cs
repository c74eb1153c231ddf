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
        .. Odd(tables.Skills, skill => skill.GroupID, isEven: true, "cost", "cd_time", "cast_distance", "spread_range"),
        // A boss is like no other, and somebody may well be weak.
        .. Odd(tables.Enemys, enemy => (enemy.Group, enemy.IsBoss), isEven: false, "hp", "rap", "max_rap"),
        .. Odd(tables.Monsters, _ => 0, isEven: false, "rap", "max_rap", "base_move", "base_jump"),
        .. Odd(tables.Heros, _ => 0, isEven: false, "base_move", "base_jump"),
        .. Odd(tables.HeroEquips, piece => (piece.EquipClass, piece.Rarity), isEven: false),
        .. FindOddLevels(tables.Enemys),
    ];

    /// <summary>Where ids begin with the monster and its level, hardly any says another.</summary>
    private static IEnumerable<string> FindOddLevels(IEnumerable<EnemySetting> enemies)
    {
        var told = enemies.Where(enemy => enemy.Id / 1000 == enemy.Group).ToLookup(enemy => enemy.Id / 10 % 100 == enemy.level);
        return told[false].Count() > told[true].Count() / 10 ? []
            : told[false].Select(enemy => $"{SettingDataException.PlaceOf(enemy)}: its level is {enemy.level}, and its id says {enemy.Id / 10 % 100}.");
    }

    /// <param name="kindOf">What rows have in common that can be compared.</param>
    /// <param name="isEven">Whether far less is odd, too.</param>
    /// <param name="counts">Which whole numbers are compared. Others are mostly ids; all with a point are measures.</param>
    private static IEnumerable<string> Odd<TRow, TKind>(IEnumerable<TRow> rows, Func<TRow, TKind> kindOf, bool isEven, params string[] counts)
        where TRow : ISettingEntry =>
        from kind in rows.GroupBy(kindOf)
        from field in typeof(TRow).GetFields()
        let name = field.GetCustomAttribute<XmlAttributeAttribute>()?.AttributeName
        where name != null && (field.FieldType == typeof(float) || counts.Contains(name))
        let values = kind.Select(row => (Row: row, Size: Math.Abs(Convert.ToSingle(field.GetValue(row), CultureInfo.InvariantCulture))))
            .Where(value => value.Size > 0).ToArray()
        let odd = OddNumber.Find(values, value => value.Size) ?? (isEven ? OddNumber.Find(values, value => 1 / value.Size) : null)
        where odd != null
        select FormattableString.Invariant(
            $"{SettingDataException.PlaceOf(odd.Value.Odd.Row)}, {name}: {odd.Value.Odd.Size} is far off the rows like it, where the next is {odd.Value.Next.Size}.");
}
