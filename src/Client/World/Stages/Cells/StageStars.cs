using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>The stars that the player has won in a stage. Those of the main story show theirs once they are won, and some stages have none.</summary>
public sealed class StageStars : GameComponent
{
    [Wired] private Image[] Stars = null!;

    public void Show(StageSetting stage, StageData? record)
    {
        Object.Active = stage.Opinions.Length > 0 && (stage.StageType != StageType.Main_Simple || record is { Rate: not 0 });
        foreach (var star in Stars)
            star.Color = Color.White;
        if (Object.Active)
            StageExtensions.SetStageStar(Settings, stage, record, Stars);
    }
}
