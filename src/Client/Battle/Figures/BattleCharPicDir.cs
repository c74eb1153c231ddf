namespace BattleSpace;

/// <summary>Whether the name of frames follows the figure's front and back, or stands as it is.</summary>
public enum BattleCharPicDir : byte
{
    Original = 0,
    FixedPic = 1,
}
