/*
 * Fills one row with the icon, name and text of a gene value, or shows the row as empty. SetData
 * and Empty switch the two areas in opposite ways, so a row can change back and forth. Icon, name
 * and number format all rest on TypeOf, which turns a gene's type into the AbleType that AbleEntry
 * works with.
 */
using GameCore;
using Vyr.Engine;
using Vyr.Units;
using static GameCore.MonstersGameCore.MonsterGeneSetting;

namespace MonsterSpace;

/// <summary>One value of a gene, or the room for one.</summary>
public sealed class GeneAbleListObj : GameComponent
{
    private const uint PowerString = 326;
    private const uint PowerPercentString = 327;

    [Wired] private SceneObject ContentArea = null!;
    [Wired] private SceneObject EmptyArea = null!;
    [Wired] private Image AbleIcon = null!;
    [Wired] private Text AbleName = null!;
    [Wired] private Text AbleValue = null!;

    /// <summary>
    /// The mapped type decides the format, not the gene's own. What isn't a percentage gets up to
    /// seven significant digits.
    /// </summary>
    public static string Write(GeneAbleType type, float value) => AbleEntry.IsPercent(TypeOf(type)) ? AbleEntry.WritePercent(value) : $"{value:G7}";

    public void SetData(GeneAbleType type, float value, DamageType damageType)
    {
        (ContentArea.Active, EmptyArea.Active) = (true, false);
        var entry = new AbleEntry(TypeOf(type), Write(type, value));
        AbleIcon.Load(entry.GetIcon(damageType));
        // Both power types map to the same AbleType, so only the gene's type can still give them
        // different names.
        AbleName.Content = entry.Type == AbleType.Power
            ? Settings.GetString(type == GeneAbleType.Power ? PowerString : PowerPercentString)
            : entry.GetName(damageType, Settings);
        AbleValue.Content = entry.Value;
    }

    public void Empty() => (ContentArea.Active, EmptyArea.Active) = (false, true);

    /// <summary>
    /// A type without a line here becomes None instead of throwing, so a new gene type needs its
    /// own line to get a fitting icon and name.
    /// </summary>
    private static AbleType TypeOf(GeneAbleType type) => type switch
    {
        GeneAbleType.Hp => AbleType.Hp,
        GeneAbleType.Atk => AbleType.Atk,
        GeneAbleType.Power or GeneAbleType.PowerPercent => AbleType.Power,
        GeneAbleType.PDef => AbleType.PhysicalDef,
        GeneAbleType.MDef => AbleType.MagicDef,
        GeneAbleType.RapMax => AbleType.AddRapLimit,
        GeneAbleType.HpPercent => AbleType.HpPercent,
        GeneAbleType.AtkPercent => AbleType.AtkPercent,
        GeneAbleType.PDefPercent => AbleType.PhysicalDefPercent,
        GeneAbleType.MDefPercent => AbleType.MagicDefPercent,
        GeneAbleType.Crit => AbleType.Luck,
        _ => AbleType.None,
    };
}
