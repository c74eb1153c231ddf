/*
 * Carries a text to the client, which is a SessionNote when a lost line is restored.
 */
using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

public class M2C_Echo : ProtocolBase
{
    public string Content = "";
}
