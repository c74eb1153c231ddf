namespace Vyr.SignIn;

/// <summary>How a sign-in ended: cancelled, not linked, failed with a message for the player, or with an account.</summary>
public class ThirdPartySignInResult
{
    public bool IsSuccess { get; init; }

    public bool IsCanceled { get; init; }

    /// <summary>The provider could not be linked to the account that is signed in.</summary>
    public bool IsBindingFail { get; init; }

    public string? UserId { get; init; }

    /// <summary>Whether the player will be led back to the same account next time.</summary>
    public bool IsKept { get; init; } = true;

    public ThirdPartySignInPlatform SignInPlatform { get; init; }

    public string? Error { get; init; }
}
