/*
 * Gives an account's permission as one byte; an unset one is None.
 */
namespace GameCore.AccountsGameCore;

public enum PermissionType : byte
{
    None = 0,
    Player = 1,
    GameMaster = 255,
}
