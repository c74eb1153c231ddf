/*
 * Ties the private chat manager to the shared login-wait base class.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.SecretChat;

public class LoginDataWaitable(SecretChatManager manager) : LoginDataWaitableBase(manager);
