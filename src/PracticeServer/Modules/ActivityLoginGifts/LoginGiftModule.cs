/*
 * Pays login gifts by mail and reports how far each has come. LoginDesk runs BeginDay when a new
 * day is counted, before it collects the login data, so the counts sent already include today.
 */
using GameCore.ActivityLoginGiftGameCore;
using GameCore.ItemsGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.ActivityLoginGifts;

/// <summary>Pays each day's gift by mail.</summary>
public class LoginGiftModule(GameSettingContext settings) : Module
{
    public override void BeginDay(Player player)
    {
        foreach (var gift in settings.ActivityLoginGift)
        {
            // The count serves as a zero-based index: 0 picks the first reward. A null count sends
            // no mail.
            if (player.LoginGifts.CountLogin(gift, player.Id, player.Now) is { } day
                && Rewards.All(settings.SpecialValues.Find(gift.SpecialValueId)).ElementAtOrDefault(day) is { } reward)
                Mail.Send(player, gift.MailTitle, gift.MailText, reward);
        }
    }

    /// <summary>The day's first login shows what the day has brought.</summary>
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadActivityLoginGift
        {
            // The first request after a login clears BeginsDay, so a second login that day no
            // longer raises the flag.
            ActivityLoginGiftData = [.. player.LoginGifts.GetAll().Select(gift => new ActivityLoginGiftData(
                gift.CharacterId, gift.ActivityLoginGiftId, gift.Count, gift.LoginDate, gift.FirsLoginTodayFlag && player.BeginsDay))],
        },
    ];
}
