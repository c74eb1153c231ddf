/*
 * Sets the limits, page sizes and war states of the guild feature. The numbers are compile-time
 * constants, which callers build in, so everything that uses a changed one must be rebuilt.
 */
namespace GameCore.GuildsGameCore;

public static class GuildDefine
{
    // The longest texts, in characters.
    public const int MAX_GUILD_NAME_CHAR = 10;
    public const int MAX_GUILD_RECRUIT_CHAR = 60;
    public const int MAX_GUILD_ANNOUNCE_CHAR = 60;
    public const int MAX_GUILD_MSG_CHAR = 30;

    public const int MAX_GUILD_CNT_PER_PAGE = 9;
    public const int MAX_GUILD_MEMBER_CNT_PER_PAGE = 14;
    public const int MAX_GUILD_JOINER_CNT_PER_PAGE = 14;

    public const int MAX_GUILD_JOINER_CNT = 50;
    public const int MAX_GUILD_VICELEADER_CNT = 2;
    public const int GUILD_MONEY_ADD_TRANS = 10;
    public const int PLAYER_GUILD_MONEY_ADD_TRANS = 10;
    public const uint GuildWarHonorItemId = 8;

    /// <summary>How many posts of the message board arrive at once.</summary>
    public const int OnceShowMsgCount = 20;

    /// <summary>
    /// The numbers don't follow the course of a war (Opening is 3, Open is 1), so test for
    /// equality, not for greater or less.
    /// </summary>
    public enum WarStatus : byte
    {
        Close = 0,
        Open = 1,
        Closing = 2,
        Opening = 3,
    }
}
