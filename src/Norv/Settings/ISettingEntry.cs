namespace Norv.Settings;

/// <summary>A row of the game data.</summary>
public interface ISettingEntry
{
    /// <summary>Called once after the columns are filled; derives computed values. False drops the row.</summary>
    bool OnLoadFinished();
}
