/*
 * Carries a text to the server, which is a SessionNote when a lost line is restored.
 */
using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

public class C2M_Echo : ProtocolBase
{
    public string Content = "";
}
