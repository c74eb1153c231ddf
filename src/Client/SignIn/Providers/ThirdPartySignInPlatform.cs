namespace Vyr.SignIn;

/// <summary>Who vouches for the player.</summary>
public enum ThirdPartySignInPlatform : byte
{
    /// <summary>Nobody: the account's name was typed.</summary>
    Direct = 0,
    Apple = 1,
    Google = 2,
    Facebook = 3,
    Guest = 4,
}
