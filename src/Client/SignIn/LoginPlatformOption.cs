namespace Vyr.SignIn;

/// <summary>The ways to sign in that this build offers. Its values ship with the program.</summary>
public class LoginPlatformOption
{
    public bool GoogleOpen;
    public bool AppleOpen;
    public bool FacebookOpen;
    public bool GuestOpen;

    /// <summary>A name is enough, without any proof; offered for servers on this machine only.</summary>
    public bool DirectOpen;
}
