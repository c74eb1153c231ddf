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

        private void ContactCustomerService()
        {
            var (address, subject) = (Settings.GetString(HelpAddressString), Settings.GetString(HelpSubjectString));
            var text = Settings.Strings.Format(HelpTextString, UIDText.Content, AppInfo.DeviceModel, Server?.HostName, AppInfo.OperatingSystem);
            // Without a mail program the player can still write from elsewhere.
            if (!Browser.WriteMail(address, subject, text))
                AlertMessage.Create($"{subject}:\n{address}");
        }
    }
}
