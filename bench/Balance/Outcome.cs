namespace Bench.Balance;

/// <summary>How a battle ended, and what happened in it.</summary>
/// <param name="HpLeft">The party's, in percent; 0 for a lost battle.</param>
internal sealed record Outcome(bool IsWon, int Rounds, int Fallen, double HpLeft)
{
    /// <summary>Each hero's share of the damage that the party dealt.</summary>
    public Dictionary<uint, double> DamageShares { get; init; } = [];

    /// <summary>How often an enemy could reach the nearest of its targets and a weaker one, and how often it struck the weakest.</summary>
    public int Choices { get; init; }

    public int WeakestStruck { get; init; }

    /// <summary>Whoever lost with somebody left has lost a mark, or too much time.</summary>
    public bool IsPartyStanding { get; init; }

    /// <summary>Somebody must not fall in this battle.</summary>
    public bool HasWard { get; init; }

    public bool IsWardAttacked { get; init; }

    public bool IsWardLost { get; init; }
}
