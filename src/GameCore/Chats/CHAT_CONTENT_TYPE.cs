namespace GameCore.ChatsGameCore;

public enum CHAT_CONTENT_TYPE : byte
{
    TEXT = 0,

    /// <summary>The name of a sticker.</summary>
    PIC = 1,

    GUILD_RECRUIT = 2,
}
