/*
 * Checks how a mail merges a list of gifts when some share a kind and a setting id.
 */
using GameCore.MailsGameCore;

namespace GameCore.Tests.Economy;

public class MailGiftTests
{
    [Fact]
    public void GiftsOfOneKindMergeAtTheEnd()
    {
        var mail = new MailData();
        mail.AddMailGift([Gift(5, 2), Gift(7, 1), null, Gift(5, 3), Gift(5, 1, MailGiftData.GiftType.Hero)]);
        // The 2 and 3 of item 5 become 5 behind item 7, null is skipped, and the hero with id 5
        // stays apart.
        Assert.Equal([(7u, 1u), (5u, 5u), (5u, 1u)], mail.MailGifts.Select(gift => (gift.TargetSettingId, gift.TargetValue)));
    }

    private static MailGiftData Gift(uint id, uint count, MailGiftData.GiftType type = MailGiftData.GiftType.Item) =>
        new() { giftType = (byte)type, TargetSettingId = id, TargetValue = count };
}
