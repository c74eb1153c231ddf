/*
 * Warns the player when a mail item comes back with BadgeCountMax; any other result passes here
 * without a word.
 */
using GameCore.MailsGameCore;

namespace Assets.Modules.DrawCards.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetMailItem>))]
public class M2C_GetMailItemHandler : ProtocolHandler<M2C_GetMailItem>
{
    public override void Handle(M2C_GetMailItem protocol)
    {
        if (protocol.Result == M2C_GetMailItem.ResultType.BadgeCountMax)
            AlertMessage.Create(SharedStrings.TooManyBadges);
    }
}
