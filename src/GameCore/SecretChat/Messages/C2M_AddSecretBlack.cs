/*
 * Asks to block the character whose id it carries.
 */
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class C2M_AddSecretBlack : ProtocolBase
{
    public Guid TargetCharacterId;
}
