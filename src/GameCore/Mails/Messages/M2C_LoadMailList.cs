/*
 * Carries the mails that answer a list request, empty by default.
 */
using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class M2C_LoadMailList : ProtocolBase
{
    public MailData[] Mails = [];
}
