/*
 * Fills the main row from the place, where a locked gene counts as level 0, and the extra rows by
 * position from the given list.
 */
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>What a gene gives: its own value, and the three extra ones below it.</summary>
public sealed class GeneAbles : Component
{
    [Wired] private GeneAbleListObj Main = null!;
    [Wired] private GeneAbleListObj[] Sub = null!;

    public void Show(GenePlace place, IReadOnlyList<GeneSubValueData> subValues)
    {
        var damageType = place.Monster.DmgType;
        Main.SetData(place.Able.AbleType, place.Able.GetValue(place.Gene?.Level ?? 0), damageType);
        foreach (var (index, row) in Sub.Index())
        {
            // Past the end of the list there is no value: with two values, a third row is emptied.
            if (subValues.ElementAtOrDefault(index) is { } value)
                row.SetData((MonsterGeneSetting.GeneAbleType)value.ableType, value.Value, damageType);
            else
                row.Empty();
        }
    }
}
