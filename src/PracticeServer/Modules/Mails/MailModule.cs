using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Mails;

public class MailModule(RewardGiver rewards) : Module
{
    /// <summary>What one message can carry. The others wait, and move up when these are deleted.</summary>
    private const int MaxShown = 200;

    /// <summary>What has ended is only hidden until another day says so, too: the clock may have been wrong.</summary>
    public override void BeginDay(Player player)
    {
        var oldest = GetOldest(player);
        player.Mails.DeleteMail(player.Mails.GetAll(mail => mail.CreateTime < oldest && mail.CreateTime < player.OldestMail).ToArray());
        player.OldestMail = oldest;
    }

    public override void SignIn(Player player) => Review(player);

    /// <summary>A clock that has gone back was wrong before, or is now.</summary>
    public override void Review(Player player)
    {
        if (GetOldest(player) is var oldest && oldest < player.OldestMail)
            player.OldestMail = oldest;
    }

    public override void StartAnew(Player player) => UnseenGains.Tell(player);

    public override void GoOnWithoutAnswers(Player player)
    {
        if (!player.IsUnseenAskedFor)
            UnseenGains.Tell(player);
    }

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [Load(player)];

    public M2C_LoadMailList Load(C2M_LoadMailList request, Player player) => Load(player);

    public M2C_UpdateMail Read(C2M_ReadMail request, Player player)
    {
        var mails = Find(player, request.MailId);
        foreach (var mail in mails)
            mail.IsRead = true;
        return new() { Mails = mails };
    }

    /// <summary>Gifts are paid once; asking again brings the same mail without them.</summary>
    public ProtocolBase Claim(C2M_GetMailItem request, Player player) => Claim(player, Find(player, request.MailId));

    public ProtocolBase ClaimAll(C2M_GetAllMailItem request, Player player) =>
        Claim(player, [.. GetShown(player).Where(mail => !mail.IsGet)]);

    public M2C_UpdateMail Delete(C2M_DeleteMail request, Player player)
    {
        var mails = Find(player, request.MailIDs ?? []);
        foreach (var mail in mails)
            mail.IsDelete = true;
        return new() { Mails = mails };
    }

    private ProtocolBase Claim(Player player, MailData[] asked)
    {
        var refusal = M2C_GetMailItem.ResultType.SaveGetItemFaulted;
        var (mails, gains) = (new List<MailData>(), new List<GetItemBoxData>());
        foreach (var mail in asked)
        {
            GetItemBoxData[] gifts = mail.IsGet ? [] : [.. GetGifts(mail)];
            // What the game data have lost may come back to them, so it waits in its mail.
            if (!gifts.All(rewards.CanGive))
                continue;
            if (rewards.FindRoom(player, gifts) != Room.Enough)
            {
                refusal = M2C_GetMailItem.ResultType.BadgeCountMax;
                continue;
            }
            (mail.IsRead, mail.IsGet) = (true, true);
            rewards.Give(player, gifts);
            mails.Add(mail);
            gains.AddRange(gifts);
        }
        return mails.Count == 0 && asked.Length > 0
            ? new M2C_GetMailItem { Result = refusal }
            : new M2C_UpdateMail { Mails = [.. mails], RewardItems = [.. Rewards.Sum(gains).Select(gift => new ItemData(player.Id, gift.SettingId, gift.Amount))] };
    }

    private static IEnumerable<GetItemBoxData> GetGifts(MailData mail) => mail.MailGifts.Select(gift => new GetItemBoxData
    {
        Type = gift.giftType == (byte)MailGiftData.GiftType.Hero ? GetItemBoxData.GetItemDataType.Hero : GetItemBoxData.GetItemDataType.Item,
        SettingId = gift.TargetSettingId,
        Amount = gift.TargetValue,
    });

    private static MailData[] Find(Player player, params IEnumerable<Guid> ids) =>
        [.. ids.Select(id => player.Mails.TryGet(id, out var mail) ? mail : null).OfType<MailData>().Distinct().Take(MaxShown)];

    private static M2C_LoadMailList Load(Player player) => new() { Mails = [.. GetShown(player)] };

    private static IEnumerable<MailData> GetShown(Player player) =>
        player.Mails.GetAll(mail => !mail.IsDelete && mail.CreateTime >= GetOldest(player)).OrderByDescending(HasGifts).ThenByDescending(mail => mail.CreateTime).Take(MaxShown);

    /// <summary>Letters name the day until which they are kept, so they last to its end.</summary>
    private static DateTime GetOldest(Player player) => player.Now.Date.AddDays(-MailDefine.MAIL_DAY_REMAIN);

    private static bool HasGifts(MailData mail) => !mail.IsGet && mail.MailGifts.Length > 0;
}
