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

    public override void SignIn(Player player, bool firstToday)
    {
        war.Update(player);
        _told[player.Id] = war.IsOpen(player.Now);
        SendPrizes(player);
    }

    public override void Review(Player player)
    {
        war.Update(player);
        var isOpen = war.IsOpen(player.Now);
        if (_told.GetValueOrDefault(player.Id) != isOpen)
            player.Changes.Pushes.Add((player, new M2C_UpdateServerValue { ServerValues = [GetValue(_told[player.Id] = isOpen)] }));
        if (SendPrizes(player) is { Length: > 0 } mails)
            player.Changes.Pushes.Add((player, new M2C_UpdateMail { Mails = mails }));
    }

    private MailData[] SendPrizes(Player player)
    {
        var waiting = players.Shared.War.Prizes;
        MailData[] mails =
        [
            .. from prize in waiting
               where prize.CharacterId == player.Id
               from row in settings.WarRankRewards.Where(row => prize.Rank >= row.StartRank && prize.Rank <= row.EndRank).Take(1)
               select Mail.Create(
                   player, "The guild war has ended", $"Your guild has taken place {prize.Rank}.", [.. row.ItemCnts.Select(item => Rewards.Item(item.uItemID, item.Num))]),
        ];
        waiting.RemoveAll(prize => prize.CharacterId == player.Id);
        foreach (var mail in mails)
            player.Mails.Add(mail);
        return mails;
    }
}
