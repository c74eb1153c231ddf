/*
 * Carries changed mails under a type separate from W2M_UpdateMail.
 */
using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class M2W_UpdateMail : ProtocolBase
{
    public MailData[] Mails = [];
}
