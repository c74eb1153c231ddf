/*
 * Passes mail updates to the mail manager, which changes its records before it tells the
 * listeners.
 */
using Assets.Modules.Mails;
using GameCore.MailsGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateMail>))]
public class M2C_UpdateMailHandler(MailManager mails) : ProtocolHandler<M2C_UpdateMail>
{
    public override void Handle(M2C_UpdateMail protocol) => mails.Recv(protocol);
}
