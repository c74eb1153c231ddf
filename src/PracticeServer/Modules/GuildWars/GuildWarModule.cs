/*
 * Brings the war up to date through WarBook.Update, both at sign-in and at review, before telling
 * the player anything. SignIn only notes the war's state and files a waiting prize as mail; Review
 * also pushes a changed state and new mail. The two share _told, which holds the state each player
 * last heard of.
 */
using GameCore.GuildsGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.ServerValuesGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.GuildWars;

/// <summary>Tells players when a war opens or closes, and sends the prizes of their guild's place.</summary>
public class GuildWarModule(GameSettingContext settings, PlayerBook players, WarBook war) : Module
{
    /// <summary>Whether the war was open when each player last heard of it.</summary>
    private readonly Dictionary<Guid, bool> _told = [];

    public static ServerValueData GetValue(bool isOpen) =>
        new(ServerValueData.Type.GuildWar, (byte)(isOpen ? GuildDefine.WarStatus.Open : GuildDefine.WarStatus.Close));

    public override void SignIn(Player player)
    {
        // Update comes first because it settles a war that has ended, which fills the Prizes that
        // SendPrize reads.
        war.Update(player);
        _told[player.Id] = war.IsOpen(player.Now);
        SendPrize(player);
    }

    public override void Review(Player player)
    {
        war.Update(player);
        var isOpen = war.IsOpen(player.Now);
        // The new state is noted while the push is built, so a change is told once.
        if (_told.GetValueOrDefault(player.Id) != isOpen)
            player.Changes.Pushes.Add((player, new M2C_UpdateServerValue { ServerValues = [GetValue(_told[player.Id] = isOpen)] }));
        if (SendPrize(player) is { } mail)
            player.Changes.Pushes.Add((player, new M2C_UpdateMail { Mails = [mail] }));
    }

    private MailData? SendPrize(Player player)
    {
        // Remove takes the rank out of the record even if no reward row covers it.
        if (!players.Shared.War.Prizes.Remove(player.Id, out var rank)
            || settings.WarRankRewards.FirstOrDefault(row => rank >= row.StartRank && rank <= row.EndRank) is not { } prize)
            return null;
        var mail = Mail.Create(player, "The guild war has ended", $"Your guild has taken place {rank}.", [.. prize.ItemCnts.Select(item => Rewards.Item(item.uItemID, item.Num))]);
        player.Mails.Add(mail);
        return mail;
    }
}
