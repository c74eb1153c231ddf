namespace ShopSpace;

/// <summary>The pages of the shop.</summary>
public enum PageType : byte
{
    Charge = 1,
    Point = 2,
    Money = 3,
}
