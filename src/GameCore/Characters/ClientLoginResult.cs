/*
 * Tells how a login ended: 200 to 203 are the successes, 500 to 504 the refusals, and 0 is what an
 * unset field holds.
 */
namespace GameCore.CharactersGameCore;

public enum ClientLoginResult : ushort
{
    None = 0,
    Success = 200,
    SuccessNew = 201,
    SuccessTaking = 202,
    SuccessReconnect = 203,
    RejectProtocolMismatch = 500,
    RejectLoadAccountDataFail = 501,
    RejectDuplicateLogin = 502,
    RejectReconnectWithEmptyAccount = 503,
    RejectIsOtherLogin = 504,
}
