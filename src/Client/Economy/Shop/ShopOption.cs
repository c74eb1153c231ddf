using GameCore.IAPGameCore;

namespace Vyr.Economy;

/// <summary>How this build sells. Its values ship with the program.</summary>
public class ShopOption
{
    /// <summary>The store whose products are listed.</summary>
    public Platform IAPPlatform;
}
