namespace PracticeServer.Modules.GuildWars;

/// <summary>What is saved of the latest war. What a guild has won on each stage stands in the guild.</summary>
public class WarRecord
{
    public DateTime Start, Close;

    /// <summary>The places are final, and their prizes noted.</summary>
    public bool IsSettled;

    /// <summary>On how many of its days the made-up players have fought.</summary>
    public int Days;

    /// <summary>By character, not by guild: changing guilds brings neither new tickets nor the same rewards again.</summary>
    public Dictionary<Guid, WarFighter> Fighters = [];

    /// <summary>By character, the place whose prize waits, also from an earlier war. It is sent before its player can fight in another.</summary>
    public Dictionary<Guid, int> Prizes = [];
}
