namespace GameCore.ChatsGameCore;

public enum SendWorldChatErrorResult
{
    Success = 0,
    Error = 1,
    ChatLength = 2,

    /// <summary>Sent too soon after the last message.</summary>
    TryLayter = 3,

    /// <summary>The player is muted.</summary>
    SLient = 4,

    SmallCharacterNotExtst = 5,
}
