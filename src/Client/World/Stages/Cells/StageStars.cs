using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>The stars that the player has won in a stage. The main story shows none, and some stages have none.</summary>
public sealed class StageStars : GameComponent
{
    [Wired] private Image[] Stars = null!;

    public void Show(StageSetting stage, StageData? record)
    {
        Object.Active = stage.Opinions.Length > 0 && stage.StageType != StageType.Main_Simple;
        foreach (var star in Stars)
            star.Color = Color.White;
        if (Object.Active)
            StageExtensions.SetStageStar(Settings, stage, record, Stars);
    }
}
