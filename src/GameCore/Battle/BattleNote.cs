namespace GameCore.BattleGameCore;

/// <summary>
/// What the client says in an echo's text when the party is placed and the fight begins, so that a game that ends before costs
/// nothing. A server that does not know the note takes it for any other echo.
/// </summary>
public static class BattleNote
{
    public const string Begun = "Battle begun";
}
