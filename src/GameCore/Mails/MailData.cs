using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class MailData : ProtocolBase
{
}
