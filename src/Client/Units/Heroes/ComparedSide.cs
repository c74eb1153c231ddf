using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>A piece of equipment or a badge on one side of a comparison, with what it gives.</summary>
public sealed class ComparedSide : GameComponent
{
    private const uint NothingString = 1600;
    private const float EmptyAlpha = 0.4f;

    [Wired] private Text ThingName = null!;
    [Wired] private Image ThingIcon = null!;
    [Wired] private Text StrengthValue = null!;
    [Wired] private CellGroup AbleGrid = null!;

    /// <summary>Empty rows make up for what is missing, so that both sides are as long.</summary>
    public int LeastRows { get; set; }

    public void SetData(BHero hero, string name, string icon, string level, List<AbleEntry> ables)
    {
        ThingName.Content = name;
        ThingIcon.Load(icon);
        StrengthValue.Content = level;
        var nothing = new AbleEntry(AbleType.None, Settings.GetString(NothingString));
        AbleGrid.Show<AbleListObj, AbleEntry>([.. ables, .. Enumerable.Repeat(nothing, Math.Max(LeastRows - ables.Count, 0))], (row, able) =>
        {
            row.SetData(able, hero);
            row.Object.GetOrAdd<CanvasGroup>().Alpha = able == nothing ? EmptyAlpha : 1;
        });
    }
}
