namespace Vyr.Economy;

internal static class ShopPictures
{
    /// <summary>The pictures of everything that shops sell, by the names in the game data.</summary>
    public const string Folder = "Assets/Bundles/GUI_Common/Shop/";
}
