/*
 * Runs the title's login area, from showing the account at hand to starting a login on the runner.
 * Init must come first, since it sets the runner and the options; Begin then connects the buttons
 * and reads the stored record. SetObj brings the display in line with LoginInfo and picks a
 * server, and LogIn or a typed name passes the account and SelectServerIndex to OnClickLoginDo.
 * When a login fails, the runner calls CleanLogin, which reads the record again and allows typing.
 */
using System.Collections;
using System.Text.RegularExpressions;
using GameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.SignIn;

public sealed partial class LogoScreen
{
    /// <summary>The ways in: the account of last time, a typed name, or a provider.</summary>
    public sealed partial class LoginMethodObj : GameComponent
    {
        /// <summary>With the account's name behind it: where the player's UID is kept for the time before the login.</summary>
        public const string AccountInviteKey = "AccountInviteKey:";

        private const uint BadAccountString = 131;
        private const uint ServerString = 956;

        [Wired] private SceneObject LoginArea = null!;
        [Wired] private SceneObject AccountInputArea = null!;
        [Wired] private InputField AccountInputField = null!;
        [Wired] private Button AccountInputLoginButton = null!;
        [Wired] private Button SwitchAccountButton = null!;
        [Wired] private Button ApiLoginButton = null!;
        [Wired] private Text ShowLoginInfo = null!;
        [Wired] private Button SelectServerButton = null!;
        [Wired] private Text SelectServerInfo = null!;
        [Wired] private Button ContactCustomerServiceButton = null!;
        [Wired] private SceneObject UIDAreaObj = null!;
        [Wired] private SceneObject UIDCaption = null!;
        [Wired] private Text UIDText = null!;

        private ServerOption m_ServerOption = null!;
        private LoginPlatformOption _platforms = null!;
        private LogoScreen Runner = null!;
        /// <summary>
        /// The account at hand, or null when none is stored or the record can't be read. After a
        /// provider's sign-in it is ahead of the stored one until the login stores it.
        /// </summary>
        private LoginInfo? LoginInfo;

        /// <summary>The stored record has been read.</summary>
        private bool APILoginCanClick;

        public int SelectServerIndex { get; private set; }

        private ServerOption.PathSetting.ServerLink[] Links => m_ServerOption.PathSettingData?.ServerLinks ?? [];

        /// <summary>
        /// Null while the index lies outside Links; SetSelectServer relies on this to find a bad
        /// index.
        /// </summary>
        private ServerOption.PathSetting.ServerLink? Server => Links.ElementAtOrDefault(SelectServerIndex);

        public void Init(LogoScreen runner)
        {
            Runner = runner;
            m_ServerOption = Service<ServerOption>();
            _platforms = Service<LoginPlatformOption>();
            UIDAreaObj.Active = false;
            AccountInputArea.Active = false;
        }

        public IEnumerator Begin(bool opensProviders)
        {
            ApiLoginButton.Clicked = ApiLoginButtonClick;
            SelectServerButton.Clicked = SelectServerButtonClick;
            SwitchAccountButton.Clicked = SwitchAccountButtonClick;
            ContactCustomerServiceButton.Clicked = ContactCustomerService;
            AccountInputLoginButton.Clicked = OnClickLoginButton;
            AccountInputField.Submitted = _ => OnClickLoginButton();
            ReadLoginInfo();
            APILoginCanClick = true;
            if (!opensProviders)
                yield break;
            // Waits out the delay of the tween on LoginArea before the window opens, or 0 seconds
            // without a tween.
            yield return Wait.Seconds(LoginArea.Get<UITweener>()?.delay ?? 0);
            SwitchAccountButtonClick();
        }

        /// <summary>Lets the player try again, or another name.</summary>
        public void CleanLogin()
        {
            // Login stores its account before it connects, so after a failure this shows the
            // account that was just tried.
            ReadLoginInfo();
            SetTyping(true);
        }

        private void ReadLoginInfo()
        {
            LoginInfo = LoginInfo.GetFireBaseLoginInfo();
            SetObj();
        }

        /// <summary>Shows whose account is at hand, and chooses a server.</summary>
        private void SetObj()
        {
            ShowLoginInfo.Content = LoginInfo == null ? "" : Settings.GetString(LabelOf(LoginInfo.SignInPlatform));
            // Other accounts bear names that nobody may read over the player's shoulder.
            AccountInputField.Text = LoginInfo is { SignInPlatform: ThirdPartySignInPlatform.Direct } typed ? typed.AccountName : "";
            // Login saves the InviteId under this key after a success, so that it can be shown
            // before the next one.
            UIDText.Content = LoginInfo == null ? "" : Preferences.GetText(AccountInviteKey + LoginInfo.AccountName);
            UIDAreaObj.Active = LoginInfo != null;
            // Who has never come in yet has none.
            UIDCaption.Active = UIDText.Content.Length > 0;
            // Each call draws anew among several servers. With a single link or none the index
            // stays as it is, and SetSelectServer checks it.
            if (Links.Length > 1)
                SelectServerIndex = LookChance.Below(Links.Length);
            SetSelectServer();
        }

        private void SetSelectServer()
        {
            // Two fallbacks: with 2 links, index 5 and a default of 7, the index goes from 5 to 7
            // to 0. Without links it ends at 0 and Server stays null, which the lines below allow
            // for.
            if (Server == null)
                SelectServerIndex = m_ServerOption.PathSettingData?.DefaultServerLink ?? 0;
            if (Server == null)
                SelectServerIndex = 0;
            SelectServerButton.Object.Active = false;
            SelectServerInfo.Content = Settings.Strings.Format(ServerString, Server?.HostName);
            // Typing a name is offered only with DirectOpen and a host that means this machine, as
            // localhost does. The scheme only serves to build the Uri.
            AccountInputArea.Active = _platforms.DirectOpen && Server is { } server && new UriBuilder("ws", server.Host).Uri.IsLoopback;
        }

        private void ApiLoginButtonClick()
        {
            if (!APILoginCanClick)
                return;
            if (LoginInfo == null)
                SwitchAccountButtonClick();
            else
                LogIn(LoginInfo);
        }

        /// <summary>
        /// Uses the current index, not the one in the record, which may stem from an earlier draw.
        /// </summary>
        private void LogIn(LoginInfo info) => Runner.OnClickLoginDo(info.AccountName, info.SignInPlatform, SelectServerIndex);

        private void OnClickLoginButton()
        {
            var name = AccountInputField.Text.Trim();
            if (name.Length == 0)
            {
                EngineLog.Warning("Account can't be empty.");
                AccountInputField.Write();
                return;
            }

            // Typing is blocked only if this call started the login; CleanLogin allows it again
            // when that login fails.
            if (!AccountPattern().IsMatch(name))
                AlertMessage.Create(BadAccountString);
            else if (Runner.OnClickLoginDo(name, ThirdPartySignInPlatform.Direct, SelectServerIndex))
                SetTyping(false);
        }

        private void SetTyping(bool isPossible) =>
            AccountInputField.IsInteractable = AccountInputLoginButton.IsInteractable = isPossible;

        private void SelectServerButtonClick() =>
            WindowHost.Open<AlertSelectServer>(Runner.Object)?.SetData(index =>
            {
                SelectServerIndex = index;
                SetSelectServer();
            });

        /// <summary>
        /// The \z matches only at the very end, whereas $ would let a final line break pass. ann_7
        /// fits and ann-7 doesn't; an empty text fits too, so the caller handles that first.
        /// </summary>
        [GeneratedRegex("^[0-9a-zA-Z_]*\\z")]
        private static partial Regex AccountPattern();
    }
}
