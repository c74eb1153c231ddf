namespace ShopSpace;

/// <summary>The pages of the shop. The market has tabs for the first three.</summary>
public enum PageType : byte
{
    Charge = 1,
    Point = 2,
    Money = 3,
    Guild = 4,
    Event = 5,
    TimeLimit = 6,
}
