/*
 * Hands the login gift manager to the shared base for login waiting.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.ActivityLoginGifts;

public class LoginDataWaitable(ActivityLoginGiftManager manager) : LoginDataWaitableBase(manager);
