/*
 * Hands the badge manager to the shared base for login waiting.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Badges;

public class LoginDataWaitable(BadgeManager badges) : LoginDataWaitableBase(badges);
