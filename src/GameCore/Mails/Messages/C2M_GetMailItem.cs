/*
 * Asks for the gifts of the mail with this id.
 */
using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class C2M_GetMailItem : ProtocolBase
{
    public Guid MailId;
}
