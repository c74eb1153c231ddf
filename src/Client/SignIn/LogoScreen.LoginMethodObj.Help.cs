using GameCore;
using Vyr.Engine;

namespace Vyr.SignIn;

public sealed partial class LogoScreen
{
    /// <summary>Writes to those who can help.</summary>
    public sealed partial class LoginMethodObj
    {
        private const uint HelpAddressString = 121;
        private const uint HelpSubjectString = 123;
        private const uint HelpTextString = 124;

        private void ContactCustomerService() => Browser.WriteMail(
            Settings.GetString(HelpAddressString),
            Settings.GetString(HelpSubjectString),
            Settings.Strings.Format(HelpTextString, UIDText.Content, AppInfo.DeviceModel, Server?.HostName, AppInfo.OperatingSystem));
    }
}
