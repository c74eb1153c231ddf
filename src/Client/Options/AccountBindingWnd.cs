/*
 * Shows a button for each sign-in provider the platform options allow, binds the stored login to
 * the one clicked, and can sign the player out. A click passes the checks in BindingButtonClick,
 * then the routine Bind waits for the provider and collects its answer through a callback.
 * BindingResult turns that answer into a message and, on success, rewrites the stored login.
 * LoginInfo is read once when the window is made and is shared by these steps.
 */
using System.Collections;
using Vyr.Engine;
using Vyr.SignIn;

namespace SettingSpace;

/// <summary>Links the account to an outside one, through which the player can sign in from then on, and signs out.</summary>
[Window("GUI/Setting/AccountBindingWnd")]
public sealed class AccountBindingWnd : OptionPage
{
    private const uint LinkedString = 9604;
    private const uint NotLinkedString = 9605;
    private const uint InUseString = 9607;
    private const uint LogoutString = 9611;

    /// <summary>Seconds after which a provider that isn't ready counts as out of reach.</summary>
    private const float Patience = 30;

    [Wired] private Button GoogleBindingButton = null!;
    [Wired] private Button AppleBindingButton = null!;
    [Wired] private Button FaceBookBindingButton = null!;
    [Wired] private Button LogoutBindingButton = null!;
    [Wired] private SceneObject NoProviderHint = null!;

    /// <summary>
    /// Null when no login is stored: the logout button is then hidden and a binding click ends in a
    /// message. A successful binding changes this same object, so later clicks compare against the
    /// new platform.
    /// </summary>
    private readonly LoginInfo? LoginInfo = Vyr.SignIn.LoginInfo.GetFireBaseLoginInfo();
    /// <summary>
    /// The last binding started; while it runs, further clicks on other providers do nothing, so
    /// two bindings never overlap in this window.
    /// </summary>
    private Routine? _binding;

    protected override uint TitleString => 2500;

    public static void Open() => WindowHost.Open<AccountBindingWnd>();

    protected override void OnCreated()
    {
        var option = Service<LoginPlatformOption>();
        GoogleBindingButton.Clicked = () => BindingButtonClick(ThirdPartySignInPlatform.Google);
        AppleBindingButton.Clicked = () => BindingButtonClick(ThirdPartySignInPlatform.Apple);
        FaceBookBindingButton.Clicked = () => BindingButtonClick(ThirdPartySignInPlatform.Facebook);
        LogoutBindingButton.Clicked = () =>
            AlertYesNo.Create(null, LogoutString, okFunc: Logout);
        GoogleBindingButton.Object.Active = option.GoogleOpen;
        AppleBindingButton.Object.Active = false;
        FaceBookBindingButton.Object.Active = option.FacebookOpen;
        LogoutBindingButton.Object.Active = LoginInfo != null;
        NoProviderHint.Active = !option.GoogleOpen && !option.FacebookOpen;
    }

    private void BindingButtonClick(ThirdPartySignInPlatform platform)
    {
        if (LoginInfo == null)
            AlertMessage.Create("LoginInfo == null");
        else if (platform == LoginInfo.SignInPlatform)
            AlertMessage.Create(InUseString);
        else if (_binding is not { IsRunning: true } && ThirdPartySignInApiCollection.GetSignInApi(platform) is { } provider)
            _binding = StartRoutine(Bind(provider, LoginInfo));
    }

    /// <summary>
    /// Leaves result null if the provider does not become ready, which the last step turns into a
    /// failed binding.
    /// </summary>
    private IEnumerator Bind(IThirdPartySignInApi provider, LoginInfo login)
    {
        ThirdPartySignInResult? result = null;
        using (LoadingCanvas.Connecting())
        {
            // With Patience at 30, a click at real time 100 gives up on readiness at 130. IsReady
            // is asked again below because the wait ends in either case.
            var end = Clock.RealTime + Patience;
            yield return Wait.Until(() => provider.IsReady || Clock.RealTime >= end);
            yield return Wait.EndOfFrame;
            if (provider.IsReady)
            {
                // The answer arrives through the callback, so the routine waits until it has
                // filled result.
                provider.StartBindingToFirebase(this, answer => result = answer);
                yield return Wait.Until(() => result != null);
            }
        }

        // Stands after the using block, so the connecting display is disposed of before a message
        // appears.
        BindingResult(result ?? new ThirdPartySignInResult { IsBindingFail = true }, login);
    }

    private static void BindingResult(ThirdPartySignInResult result, LoginInfo login)
    {
        // The order of the tests decides what is shown: a cancelled attempt stays silent even if
        // it carries an error, and a failed binding gets the general text rather than the
        // provider's own.
        if (result.IsCanceled)
            return;
        if (result.IsBindingFail)
        {
            AlertMessage.Create(NotLinkedString);
        }
        else if (!string.IsNullOrEmpty(result.Error))
        {
            AlertMessage.Create(result.Error);
        }
        else if (result is { IsSuccess: true, UserId: { } user })
        {
            AlertMessage.Create(LinkedString);
            // The name and the platform change together and are then stored, so the stored login
            // does not pair one provider's user with another's platform.
            login.AccountName = user;
            login.SignInPlatform = result.SignInPlatform;
            Vyr.SignIn.LoginInfo.SetFireBaseLoginInfo(login);
        }
        else
        {
            AlertMessage.Create("BindingResult Else");
        }
    }

    /// <summary>The title then offers the ways to sign in by itself.</summary>
    private void Logout()
    {
        // Static, so the request outlives this window on the way to the title.
        LogoScreen.IsAutoOpenAlertApiLigin = true;
        LoadingCanvas.LeaveForTitle();
    }
}
