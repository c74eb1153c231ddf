namespace GameCore.MonstersGameCore;

/// <summary>A monster kind that a fusion can produce, and its weight.</summary>
public record ResultProb(uint MonsterId, int Prob);
