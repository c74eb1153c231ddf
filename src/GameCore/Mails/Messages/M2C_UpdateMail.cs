/*
 * Carries changed mails and the item stacks from claimed gifts.
 */
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class M2C_UpdateMail : ProtocolBase
{
    public MailData[] Mails = [];
    public ItemData[] RewardItems = [];
}
