/*
 * Lets the player pick a provider in a window, asks it for an account and starts the login with
 * that. A choice goes from LoginButtonClick, which first asks the player where a guest account is
 * concerned, through ApiLogin and SignIn to SignInResult. ApiLoginLock is held from ApiLogin until
 * SignInResult, so that one provider is asked at a time. A guest account at hand with no other
 * guest beside it skips the provider and goes straight to LogIn.
 */
using System.Collections;
using Vyr.Engine;

namespace Vyr.SignIn;

public sealed partial class LogoScreen
{
    /// <summary>Signs in with a provider.</summary>
    public sealed partial class LoginMethodObj
    {
        private const uint NotKeptString = 118;
        private const uint PlayAnywayString = 119;
        private const uint GuestOkString = 945;
        private const uint AskGuestString = 946;
        private const uint AskOwnGuestString = 947;
        private const uint AskLeaveGuestString = 949;

        private AlertSelectLoginApi? ApiLiginAlert;

        /// <summary>A provider is being asked.</summary>
        private bool ApiLoginLock;

        private static uint LabelOf(ThirdPartySignInPlatform platform) => platform switch
        {
            ThirdPartySignInPlatform.Google => 950,
            ThirdPartySignInPlatform.Apple => 951,
            ThirdPartySignInPlatform.Facebook => 952,
            ThirdPartySignInPlatform.Guest => 953,
            _ => 0,
        };

        private void SwitchAccountButtonClick()
        {
            // Closes a window still open from an earlier click; otherwise the field would lose it
            // and nothing here could close it.
            ApiLiginAlertCloseBack();
            ApiLiginAlert = WindowHost.Open<AlertSelectLoginApi>(Runner.Object);
            ApiLiginAlert?.SetData(LoginButtonClick, ApiLiginAlertCloseBack);
        }

        private void ApiLiginAlertCloseBack()
        {
            ApiLiginAlert?.Close();
            ApiLiginAlert = null;
        }

        private void LoginButtonClick(ThirdPartySignInPlatform platform)
        {
            // The account at hand if it is a guest's, else null. With a guest at hand, choosing
            // Google leads to a question first; without one, Google is asked at once.
            var guest = LoginInfo is { SignInPlatform: ThirdPartySignInPlatform.Guest } ? LoginInfo : null;
            if (platform != ThirdPartySignInPlatform.Guest)
            {
                if (guest == null)
                    ApiLogin(platform);
                else
                    AlertYesNo.Create(Runner.Object, AskLeaveGuestString, 0, 0, () => ApiLogin(platform));
            }
            else if (guest == null)
            {
                AlertYesNo.Create(Runner.Object, AskGuestString, GuestOkString, 0, () => ApiLogin(platform));
            }
            else if (GuestSignInApi.HasGuestBeside(guest.AccountName))
            {
                // The account came by a code, which leads to it again; the guest's game has no other way back.
                AlertYesNo.Create(Runner.Object, AskOwnGuestString, GuestOkString, 0, () => ApiLogin(platform));
            }
            else
            {
                // SetObj may draw another server, so it runs before LogIn, which reads
                // SelectServerIndex.
                SetObj();
                ApiLiginAlertCloseBack();
                LogIn(guest);
            }
        }

        private void ApiLogin(ThirdPartySignInPlatform platform)
        {
            // A second choice during a running sign-in is dropped without a message, as is a
            // platform that has no api.
            if (ApiLoginLock || ThirdPartySignInApiCollection.GetSignInApi(platform) is not { } api)
                return;
            ApiLoginLock = true;
            Runner.StartRoutine(SignIn(api));
        }

        private IEnumerator SignIn(IThirdPartySignInApi api)
        {
            ThirdPartySignInResult? result = null;
            using (LoadingCanvas.Connecting())
            {
                yield return Wait.Until(() => api.IsReady);
                yield return Wait.EndOfFrame;
                api.StartSignInToFirebase(Runner, answer => result = answer);
                // No time limit applies: the api has to call back for cancels and errors too, or
                // the lock and the connecting display stay.
                yield return Wait.Until(() => result != null);
            }

            // Comes after the using block, so the connecting display is released before a message
            // or question appears.
            SignInResult(result!);
        }

        private void SignInResult(ThirdPartySignInResult result)
        {
            ApiLoginLock = false;
            if (result.IsCanceled)
                return;
            if (!string.IsNullOrEmpty(result.Error))
            {
                AlertMessage.Create(result.Error);
            }
            else if (result is { IsSuccess: true, UserId: { } account })
            {
                // Held in memory only. Login stores it once it starts, so nothing is written here
                // for a player who declines the question below.
                LoginInfo = new LoginInfo { AccountName = account, SignInPlatform = result.SignInPlatform, SelectServerIndex = SelectServerIndex };
                SetObj();
                ApiLiginAlertCloseBack();
                if (result.IsKept)
                    LogIn(LoginInfo);
                else
                    AlertYesNo.Create(Runner.Object, NotKeptString, PlayAnywayString, 0, () => LogIn(LoginInfo));
            }
            else
            {
                AlertMessage.Create("SignInResult Else");
            }
        }
    }
}
