/*
 * Shows buttons for the providers and the guest login, and reports which one was clicked.
 * OnCreated sets which buttons are visible, while SetData gives them their handlers, so the
 * creator has to call it after opening the window. Neither a choice nor the close button closes
 * the window here; both only call the creator's delegates.
 */
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>Offers the providers of this build. It stays open until its creator destroys it.</summary>
[Window("GUI/Title/AlertSelectLoginApi")]
public sealed class AlertSelectLoginApi : Popup
{
    [Wired] private Button GoogleLoginButton = null!;
    [Wired] private Button AppleLoginButton = null!;
    [Wired] private Button FaceBookLoginButton = null!;
    [Wired] private Button GuestLoginButton = null!;
    [Wired] private Button CloseButton = null!;

    public void SetData(Action<ThirdPartySignInPlatform> onChosen, Action onClosed)
    {
        // A choice leaves the window open, so that the player can pick again after a cancel or an
        // error.
        GoogleLoginButton.Clicked = () => onChosen(ThirdPartySignInPlatform.Google);
        AppleLoginButton.Clicked = () => onChosen(ThirdPartySignInPlatform.Apple);
        FaceBookLoginButton.Clicked = () => onChosen(ThirdPartySignInPlatform.Facebook);
        GuestLoginButton.Clicked = () => onChosen(ThirdPartySignInPlatform.Guest);
        CloseButton.Clicked = onClosed;
    }

    protected override void OnCreated()
    {
        var option = Service<LoginPlatformOption>();
        GoogleLoginButton.Object.Active = option.GoogleOpen;
        AppleLoginButton.Object.Active = false;
        FaceBookLoginButton.Object.Active = option.FacebookOpen;
        GuestLoginButton.Object.Active = option.GuestOpen;
    }
}
