/*
 * Tells whether a profile was found; 0 is the error, so an unset result reads as a failure.
 */
namespace GameCore.ChatsGameCore;

public enum GetAccountInfoResult : byte
{
    TargetIdError = 0,
    Success = 1,
}
