/*
 * Carries two unsigned point counts, both zero until they are set.
 */
using Norv.Network.Protocols;

namespace GameCore.AccountsGameCore;

public class AccountResourceData : ProtocolBase
{
    public uint MallPoint;
    public uint FreePoint;
}
