using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>
/// An account that belongs to this device. Its id is drawn once and kept, since it is all that leads back to the player's
/// heroes.
/// </summary>
public class GuestSignInApi : IThirdPartySignInApi
{
    private const string IdKey = "GuestId";

    public ThirdPartySignInPlatform Platform => ThirdPartySignInPlatform.Guest;

    public bool IsReady => true;

    /// <summary>Whether this device has a guest of its own who is not this account.</summary>
    public static bool HasGuestBeside(string account) => Preferences.Has(IdKey) && Preferences.GetText(IdKey) != account;

    public void StartSignInToFirebase(Component runner, Action<ThirdPartySignInResult>? callback) =>
        callback?.Invoke(new ThirdPartySignInResult { IsSuccess = true, UserId = GetId(), SignInPlatform = Platform, IsKept = Preferences.Flush() });

    public void StartBindingToFirebase(Component runner, Action<ThirdPartySignInResult>? callback) =>
        callback?.Invoke(new ThirdPartySignInResult { Error = "Guest No Binding" });

    private static string GetId()
    {
        // Another window may have drawn one since this one began.
        Preferences.Refresh();
        if (!Preferences.Has(IdKey))
            Preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
        return Preferences.GetText(IdKey);
    }
}
