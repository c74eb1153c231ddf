using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Mails;

public static class Mail
{
    private const string Sender = "Practice server";

    /// <summary>Puts a mail into the player's box, and tells the client if it is there.</summary>
    public static void Send(Player player, string title, string content, params GetItemBoxData[] gifts)
    {
        var mail = Create(player, title, content, gifts);
        player.Mails.Add(mail);
        player.Changes.Mails.Add(mail);
    }

    /// <summary>Brings what was earned, and can no longer be claimed where it waited.</summary>
    public static void SendUnclaimed(Player player, string reason, IEnumerable<GetItemBoxData> gifts) =>
        Send(player, "Rewards you had not claimed", reason, [.. gifts]);

    public static MailData Create(Player player, string title, string content, params GetItemBoxData[] gifts)
    {
        var mail = new MailData
        {
            // Mail boxes show the highest id first, which should be the newest mail.
            Id = Guid.CreateVersion7(player.Now),
            CharacterId = player.Id,
            SystemName = Sender,
            Title = title,
            Content = content,
            CreateTime = player.Now,
        };
        mail.AddMailGift(gifts.Select(gift => new MailGiftData
        {
            MailId = mail.Id,
            giftType = (byte)(gift.Type == GetItemBoxData.GetItemDataType.Hero ? MailGiftData.GiftType.Hero : MailGiftData.GiftType.Item),
            TargetSettingId = gift.SettingId,
            TargetValue = gift.Amount,
        }));
        return mail;
    }
}
