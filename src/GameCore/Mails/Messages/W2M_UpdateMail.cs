/*
 * Carries changed mails, with the same content as M2W_UpdateMail.
 */
using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class W2M_UpdateMail : ProtocolBase
{
    public MailData[] Mails = [];
}
