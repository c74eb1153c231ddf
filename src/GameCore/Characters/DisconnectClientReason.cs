/*
 * Lists the reasons that M2C_Disconnect can give, with 0 for none.
 */
namespace GameCore.CharactersGameCore;

public enum DisconnectClientReason : byte
{
    None = 0,
    SessionRenew = 1,
    SessionExpired = 2,
    OtherClientLogin = 3,
    KickAllPlayer = 4,
    LockAndKickAllPlayer = 5,
}
