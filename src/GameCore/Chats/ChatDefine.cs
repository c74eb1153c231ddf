/*
 * Fixes two chat limits as constants, so code built against them must be rebuilt after a change.
 */
namespace GameCore.ChatsGameCore;

public static class ChatDefine
{
    public const int MAX_CHAT_MSG = 30;
    public const int MAX_SERVER_CHAT_CNT = 300;
}
