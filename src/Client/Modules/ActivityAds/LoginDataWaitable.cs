/*
 * Hands the ad manager to the shared base for login waiting.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.ActivityAds;

public class LoginDataWaitable(ActivityAdManager manager) : LoginDataWaitableBase(manager);
