namespace GameCore.CharactersGameCore;

/// <summary>The rewards for coming back day after day. They begin anew after the last.</summary>
public static class LoginCycle
{
    /// <summary>The special value that lists them.</summary>
    public const uint Rewards = 1;

    private const int Days = 7;

    /// <summary>The place of today's reward in the list.</summary>
    /// <param name="loginCount">Days in a row, with today.</param>
    public static int GetToday(int loginCount) => (loginCount + Days - 1) % Days;

    public static int GetTomorrow(int loginCount) => loginCount % Days;
}
