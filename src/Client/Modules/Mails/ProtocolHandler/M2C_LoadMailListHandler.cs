/*
 * Loads the mail list into the mail manager, which then marks its login data as ready.
 */
using GameCore.MailsGameCore;

namespace Assets.Modules.Mails.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadMailList>))]
public class M2C_LoadMailListHandler(MailManager mails) : ProtocolHandler<M2C_LoadMailList>
{
    public override void Handle(M2C_LoadMailList protocol) => mails.LoadData(protocol.Mails);
}
