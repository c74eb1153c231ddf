/*
 * Moves an account to this device: the player types a code and a password, and the chosen server
 * answers with the account's name. LeadAccount checks the input and starts AskForAccount, which
 * connects, sends the request and waits. The answer arrives separately in ReceiveLeadAccount, for
 * which Begin must have registered the listener. On success the account replaces the stored login,
 * and confirming the message leads to the normal login through OnClickLoginDo.
 */
using System.Collections;
using GameCore;
using GameCore.LeadGameCore;
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>Takes over an account from another device, by the code and the password that were set there.</summary>
public sealed partial class LogoScreen
{
    private const string LastAccountKey = "LastAccount";
    private const uint IncompleteString = 929;
    private const uint WrongCodeString = 931;
    private const uint SearchErrorString = 932;
    private const uint FoundString = 933;
    private const uint FoundOkString = 934;
    private const uint GuestStaysString = 935;
    private const uint NamedStaysString = 936;

    [Wired] private Button LeadBtn = null!;
    [Wired] private SceneObject LeadArea = null!;
    [Wired] private Button LeadCancelBtn = null!;
    [Wired] private Button LeadOKBtn = null!;
    [Wired] private InputField LeadCodeInput = null!;
    [Wired] private InputField LeadPasswordInput = null!;

    /// <summary>
    /// Set by ReceiveLeadAccount for every result, refusals too, so that AskForAccount can tell a
    /// server that said no from one that said nothing.
    /// </summary>
    private bool _isLeadAnswered;

    private void OpenLeadArea()
    {
        LeadCodeInput.Text = LeadPasswordInput.Text = "";
        LeadArea.Active = true;
    }

    private void CloseLeadArea()
    {
        LeadPasswordInput.Text = "";
        LeadArea.Active = false;
    }

    private void LeadAccount()
    {
        // A login and a search would share the one Network. The disabled button marks a running
        // search and is checked here because submitting the password field also leads here,
        // without a click on it.
        if (LoginRoutineHandle != null || !LeadOKBtn.IsInteractable)
            return;
        if (LeadCodeInput.Text.Length == 0 || LeadPasswordInput.Text.Length == 0)
        {
            AlertMessage.Create(IncompleteString);
            return;
        }

        // The request takes both texts when it is built, so the password field can be emptied
        // right after without changing what is sent.
        StartRoutine(AskForAccount(new C2M_LeadAccount { LeadCode = LeadCodeInput.Text, Password = LeadPasswordInput.Text }));
        LeadPasswordInput.Text = "";
    }

    private IEnumerator AskForAccount(C2M_LeadAccount request)
    {
        LeadOKBtn.IsInteractable = false;
        // Cleared before sending: a true left from an earlier search would end the wait at once,
        // and a lost line would pass for an answer.
        _isLeadAnswered = false;
        using (LoadingCanvas.Connecting())
        {
            yield return Network.Connect(m_LoginMethodObj.SelectServerIndex);
            if (Network.Connected)
                Network.SendProtocol(request);
            // Runs after a failed connect too, and ends as soon as the network may receive nothing
            // more. A silent server ends it after Patience seconds.
            yield return LoginExtend.WaitForAnswer(Network, () => _isLeadAnswered);
        }

        LeadOKBtn.IsInteractable = true;
        if (!_isLeadAnswered)
            LoginExtend.TellNotConnected();
    }

    private void ReceiveLeadAccount(M2C_LeadAccount protocol)
    {
        _isLeadAnswered = true;
        switch (protocol.Result)
        {
            case M2C_LeadAccount.ResultType.Success:
                // Must come before the new record is stored, because TellWayBack reads the old
                // one, which SetFireBaseLoginInfo overwrites.
                var wayBack = TellWayBack(protocol.AccountName);
                Preferences.Set(LastAccountKey, protocol.AccountName);
                // Also if the login fails, or the game is closed before it.
                if (LoginInfo.SetFireBaseLoginInfo(new() { AccountName = protocol.AccountName, SignInPlatform = ThirdPartySignInPlatform.Guest }))
                    AlertMessage.Create($"{setting.GetString(FoundString)}{wayBack}", setting.GetString(FoundOkString), LogInWithFoundAccount);
                else
                    AlertMessage.Create(LoginExtend.CannotSaveString);
                break;
            case M2C_LeadAccount.ResultType.LeadCodeOrPasswordError:
                AlertMessage.Create(WrongCodeString);
                break;
            default:
                AlertMessage.Create(SearchErrorString);
                break;
        }
    }

    /// <summary>Says how to find the game again that was played here until now.</summary>
    private string TellWayBack(string found) => LoginInfo.GetFireBaseLoginInfo() switch
    {
        { SignInPlatform: ThirdPartySignInPlatform.Direct } typed when typed.AccountName != found => $"\n\n{setting.Strings.Format(NamedStaysString, typed.AccountName)}",
        _ when GuestSignInApi.HasGuestBeside(found) => $"\n\n{setting.GetString(GuestStaysString)}",
        _ => "",
    };

    /// <summary>From now on the account belongs to this device, as a guest's does.</summary>
    private void LogInWithFoundAccount()
    {
        CloseLeadArea();
        OnClickLoginDo(Preferences.GetText(LastAccountKey), ThirdPartySignInPlatform.Guest, m_LoginMethodObj.SelectServerIndex);
    }
}
