/*
 * Makes the mail manager what this module's login wait covers.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Mails;

public class LoginDataWaitable(MailManager manager) : LoginDataWaitableBase(manager);
