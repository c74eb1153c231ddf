/*
 * Holds one mail with its state flags and attached gifts. Gifts of the same type and setting id
 * are merged into one entry, and each change to the list builds a new array instead of editing the
 * old one.
 */
using Norv.Network.Protocols;

namespace GameCore.MailsGameCore;

public class MailData : ProtocolBase
{
    public Guid Id;
    public Guid CharacterId;
    public string SystemName = "";
    public string Title = "";
    public string Content = "";
    public bool IsRead;

    /// <summary>The gifts have been claimed.</summary>
    public bool IsGet;

    public bool IsDelete;
    public DateTime CreateTime;
    public MailGiftData[] MailGifts = [];

    /// <summary>Attaches a gift; one of the same kind grows instead and moves to the end.</summary>
    public void AddMailGift(MailGiftData? gift)
    {
        if (gift == null)
            return;
        var same = MailGifts.FirstOrDefault(held => held.giftType == gift.giftType && held.TargetSettingId == gift.TargetSettingId);
        if (same == null)
        {
            MailGifts = [.. MailGifts, gift];
            return;
        }
        // Grows the held gift in place: adding 3 of A to [A 2, B 1] gives [B 1, A 5].
        same.TargetValue += gift.TargetValue;
        MailGifts = [.. MailGifts.Where(held => held != same), same];
    }

    public void AddMailGift(IEnumerable<MailGiftData?>? gifts)
    {
        foreach (var gift in gifts ?? [])
            AddMailGift(gift);
    }

    /// <summary>
    /// The old array stays intact, so a loop over it may call this for its gifts.
    /// </summary>
    public void RemoveMailGift(MailGiftData gift) => MailGifts = [.. MailGifts.Where(held => held != gift)];
}
