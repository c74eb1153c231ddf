namespace PracticeServer.Players;

/// <summary>Whether a player can take what a request would give.</summary>
public enum Room
{
    Enough,
    TooManyBadges,
    TooManyMonsters,
}
