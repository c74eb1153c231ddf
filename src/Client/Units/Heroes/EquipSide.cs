/*
 * Fills one half of an equipment comparison in a single SetData call: name, icon, step and the
 * values the piece has at 0. The hero is only handed on to the rows.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.HeroEquipsGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>A piece of equipment on one side of a comparison, with what it gives before any growth.</summary>
public sealed class EquipSide : GameComponent
{
    private const int LeastRows = 5;
    private const uint NothingString = 1600;

    [Wired] private Text EquipName = null!;
    [Wired] private Image EquipIcon = null!;
    [Wired] private Text StrengthValue = null!;
    [Wired] private CellGroup AbleGrid = null!;

    public void SetData(BHero hero, HeroEquipSetting piece, int step)
    {
        EquipName.Content = piece.EquipName;
        EquipIcon.Load(piece.IconPath());
        StrengthValue.Content = $"+{step}";
        var ables = piece.GetAbles(0);
        // Pads short lists to five rows, so 3 values get 2 fillers. Math.Max keeps the count at 0
        // for longer lists, as Enumerable.Repeat throws on a negative one.
        ables.AddRange(Enumerable.Repeat(new AbleEntry(AbleType.None, Settings.GetString(NothingString)), Math.Max(LeastRows - ables.Count, 0)));
        AbleGrid.Show<AbleListObj, AbleEntry>(ables, (row, able) => row.SetData(able, hero));
    }
}
