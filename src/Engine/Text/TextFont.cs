namespace Vyr.Engine;

/// <summary>The two faces of the game. Characters that they lack come from the system's fonts.</summary>
public enum TextFont
{
    /// <summary>For everything that is read.</summary>
    Body,

    /// <summary>For names of windows, places and victories.</summary>
    Title,
}
