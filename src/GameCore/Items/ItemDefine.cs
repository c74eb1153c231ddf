namespace GameCore.ItemsGameCore;

public static class ItemDefine
{
    /// <summary>Items that rules and windows refer to by their id.</summary>
    public enum ItemID : uint
    {
        Money = 1,
        Point = 2,
        SkipTicked = 3,
        PvpHonor = 7,
        GuildWarHonor = 8,
        GuildCoin = 9,
        PvpCoin = 10,
        SoulCoin = 13,
    }
}
