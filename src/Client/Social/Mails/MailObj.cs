/*
 * Shows a mail with its text, dates and first gift, and a button that claims it through MailWnd.
 * ShowGift fills the icon and reports whether there was something to show, which decides both the
 * icon's visibility and the button's caption.
 */
using Assets.Modules.Mails;
using GameCore;
using GameCore.MailsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Social;

/// <summary>One mail of the mail box, with its first gift.</summary>
public sealed class MailObj : GameComponent
{
    private const string DateForm = "yyyy/MM/dd";
    private const uint ClaimString = 454;
    private const uint ReadString = 462;

    [Wired] private Text TitleVal = null!;
    [Wired] private Text GiftSendDate = null!;
    [Wired] private Text GiftList = null!;
    [Wired] private Text LimitGetDate = null!;
    [Wired] private ItemObj IconArea = null!;
    [Wired] private Button GetGiftButton = null!;

    public void SetData(MailData mail)
    {
        TitleVal.Content = mail.Title ?? "";
        GiftSendDate.Content = mail.CreateTime.ToString(DateForm);
        GiftList.Content = mail.Content ?? "";
        // The last day is not stored in the mail but counted from its creation.
        LimitGetDate.Content = mail.CreateTime.AddDays(MailDefine.MAIL_DAY_REMAIN).ToString(DateForm);
        // The pattern fails for a missing list as well as for an empty one, and both then count as
        // no gift. Further gifts aren't shown.
        IconArea.Object.Active = ShowGift(mail.MailGifts is [var first, ..] ? first : null);
        GetGiftButton.Caption = Settings.GetString(IconArea.Object.Active ? ClaimString : ReadString);
        // The window is looked up at the click; without one nothing is sent.
        GetGiftButton.Clicked = () => MailWnd.Instance?.Claim(() => Service<MailManager>().SendGetMailGift(mail.Id));
    }

    private bool ShowGift(MailGiftData? gift)
    {
        if (gift == null)
            return false;
        var isHero = gift.giftType == (byte)MailGiftData.GiftType.Hero;
        if (Settings.Items.Find(gift.TargetSettingId) is { } item)
        {
            // A hero's fragments are an item with the same id, which stands for the hero too.
            IconArea.SetData(item, (int)gift.TargetValue, doTip: true, isHero: isHero);
            return true;
        }

        // Reached when no item has the id. A hero is then looked up by it, but only for a hero
        // gift; otherwise the result is false, the icon is hidden and the button says read instead
        // of claim.
        var hero = isHero ? Settings.Heros.Find(gift.TargetSettingId) : null;
        IconArea.SetData(hero);
        return hero != null;
    }
}
