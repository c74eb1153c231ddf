using System.Globalization;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>
/// The choice between a gene's old values and drawn ones, which were paid for. Both stay with the gene until the next draw, so
/// the choice can be made later; that the player has kept the old ones is remembered on this device.
/// </summary>
public static class GeneChoice
{
    private const string Key = "GeneKeptOld_";

    /// <summary>Whether something was drawn for which the player has not decided yet.</summary>
    public static bool IsOpen(MonsterGeneData gene) =>
        gene.InactivationSubValues.Length > 0 && Preferences.GetText(Key + gene.Id) != Describe(gene);

    public static bool IsSameDraw(MonsterGeneData shown, MonsterGeneData now) => Describe(shown) == Describe(now);

    public static void KeepOld(MonsterGeneData gene) => Preferences.Set(Key + gene.Id, Describe(gene));

    /// <summary>The same in whatever order a server sends them.</summary>
    private static string Describe(MonsterGeneData gene) => string.Join(' ', gene.InactivationSubValues.OrderBy(drawn => drawn.ableType)
        .Select(drawn => string.Create(CultureInfo.InvariantCulture, $"{drawn.ableType}:{drawn.Value}")));
}
