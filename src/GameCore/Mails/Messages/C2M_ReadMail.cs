/*
 * Reports the mail with this id as read.
 */
using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class C2M_ReadMail : ProtocolBase
{
    public Guid MailId;
}
