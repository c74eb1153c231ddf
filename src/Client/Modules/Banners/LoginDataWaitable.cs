using Assets.Modules.Characters;

namespace Assets.Modules.Banners;

/// <summary>Registered as itself, so that no login waits for it: a server without news must keep nobody out.</summary>
[AutoInject]
public class LoginDataWaitable(BannerManager manager) : LoginDataWaitableBase(manager);
