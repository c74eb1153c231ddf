using Assets.Modules.Characters;

namespace Assets.Modules.Banners;

public class LoginDataWaitable(BannerManager manager) : LoginDataWaitableBase(manager);
