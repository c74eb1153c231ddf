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

    /// <summary>The places whose prizes wait for their players, also from earlier wars.</summary>
    public List<WarPrize> Prizes = [];
}

public sealed record WarPrize(Guid CharacterId, int Rank);
