namespace MapSpace;

/// <summary>What the stage page lists.</summary>
public enum ShortCutMode : byte
{
    /// <summary>The stages of one area.</summary>
    None = 0,

    /// <summary>Areas with a village that the hero can reach.</summary>
    Town = 1,

    /// <summary>Areas with a stage to repeat.</summary>
    Stage = 2,

    /// <summary>Chapters with a difficult stage.</summary>
    HardStage = 3,

    /// <summary>Areas with a stage for today.</summary>
    DaliyStage = 4,

    /// <summary>The stages of an event on the way.</summary>
    EventPoint = 5,
}
