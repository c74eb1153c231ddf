/*
 * States of the arena as bytes; Close is the default value.
 */
namespace GameCore.PvpGameCore;

public enum PvpStatus : byte
{
    Close = 0,
    Open = 1,
    Closing = 2,
    Opening = 3,
}
