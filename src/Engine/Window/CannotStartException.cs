namespace Vyr.Engine;

/// <summary>Says to the player, in whole sentences, why the game can't be played here.</summary>
public sealed class CannotStartException(string message, Exception? cause = null) : Exception(message, cause);
