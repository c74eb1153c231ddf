/*
 * Tells normal chat from secret chat; an unset field means NORMAL.
 */
namespace GameCore.ChatsGameCore;

public enum CHANNEL_TYPE : byte
{
    NORMAL = 0,
    SECRET = 1,
}
