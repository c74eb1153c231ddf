/*
 * Tells the kinds of draw apart in one byte, in both request and reply.
 */
namespace GameCore.DrawCardGameCore;

public enum DrawCardType : byte
{
    SP_ONE_DRAW = 0,
    ONE_DRAW = 1,
    MULTI_DRAW = 2,
}
