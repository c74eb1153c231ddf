using System.Collections;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.SignIn;

public sealed partial class LogoScreen
{
    /// <summary>The login that runs, or has succeeded: there is one at most.</summary>
    private Routine? LoginRoutineHandle;

    /// <summary>Starts the login, unless one runs already.</summary>
    public bool OnClickLoginDo(string account, ThirdPartySignInPlatform platform, int serverIndex)
    {
        if (LoginRoutineHandle != null)
            return false;
        LoginRoutineHandle = StartRoutine(Login(new() { AccountName = account, SignInPlatform = platform, SelectServerIndex = serverIndex }));
        return true;
    }

    /// <summary>Lets the player try again.</summary>
    public void CleanLogin()
    {
        LoginRoutineHandle = null;
        m_LoginMethodObj.CleanLogin();
    }

    private IEnumerator Login(LoginInfo info)
    {
        var overlay = Service<LoadingCanvas>();
        yield return Cover(overlay);
        LoginInfo.SetFireBaseLoginInfo(info);
        var (hasSucceeded, reason) = (false, "");
        using (LoadingCanvas.Connecting())
        {
            yield return LoginExtend.LoginRoutine(
                info.AccountName, info.SelectServerIndex, Network, character, setting, (success, text) => (hasSucceeded, reason) = (success, text));
        }

        if (!hasSucceeded)
        {
            EngineLog.Warning(reason);
            yield return Uncover(overlay);
            CleanLogin();
            yield break;
        }

        Preferences.Set(LoginMethodObj.AccountInviteKey + info.AccountName, character.InviteId);
        // Whatever ends the program, the title knows the player next time.
        Preferences.Flush();
        if (character.Name.Length == 0)
        {
            yield return NameCharacter(overlay);
            yield return Cover(overlay);
            AppsFlyerSendEvent.SendCompleteRegistrationp();
        }

        yield return overlay.LoadScene(MainScreen.SceneName);
        // This screen goes with its scene. If it is still here, the main scene is missing, and the title fetches it.
        EngineLog.Error("The main scene could not be loaded.");
        LoadingCanvas.LeaveForTitle();
    }

    /// <summary>Puts the loading panel before the screen.</summary>
    private IEnumerator Cover(LoadingCanvas overlay)
    {
        Fade(1, 0);
        overlay.ShowLoading();
        yield return Wait.Until(() => overlay.IsShowLoadEnd);
    }

    private IEnumerator Uncover(LoadingCanvas overlay)
    {
        overlay.SetLoad(100, 100);
        yield return Wait.Until(() => overlay.IsLoadComplete);
        Fade(0, 1);
    }
}
