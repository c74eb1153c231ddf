using GameCore.GuildsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;
using MsgType = GameCore.GuildsGameCore.GuildMsgMasterData.MsgType;

namespace PracticeServer.Modules.Guilds;

/// <summary>What made-up players do in guilds, so that somebody who plays alone can reach every page. They act in a player's requests.</summary>
public sealed partial class GuildFolk
{
    private const int WanderersAtOnce = 2;

    /// <summary>How long they take to read an application, and from one's gift to the next one's.</summary>
    private static readonly TimeSpan Pace = TimeSpan.FromSeconds(30);

    /// <summary>Some who have no guild hear of a new one, or of one that has changed its door, and join or apply.</summary>
    public void Notice(GuildData guild, Player sender)
    {
        var free = People.Where(person => person.Guild == null).Select(Find).Where(wanderer => _guilds.FindChosen(wanderer) == null);
        foreach (var wanderer in free.Take(WanderersAtOnce).TakeWhile(_ => !_guilds.IsFull(guild)))
        {
            var type = GuildBook.IsFreeToJoin(guild) ? MemberType.Member : MemberType.Joiner;
            wanderer.Character.LoginTime = sender.Now;
            sender.Changes.Reach(wanderer, () => _guilds.Join(guild, wanderer, type, sender.Now));
            if (type == MemberType.Member)
                Greet(guild, wanderer, sender.Now);
        }
    }

    /// <summary>A new member says hello on the board, if it is a made-up one.</summary>
    public void Greet(GuildData guild, Player member, DateTime now)
    {
        if (Array.Find(People, person => Find(person) == member) is not { } person)
            return;
        member.Character.LoginTime = now;
        GuildBook.Post(guild, member, MsgType.Text, person.Greeting, now);
    }

    /// <summary>Lets those in the player's guild do what is due.</summary>
    public void Act(Player player)
    {
        if (_guilds.FindChosen(player) is not { } guild)
            return;
        Player[] mates = [.. _guilds.GetPlayers(GuildBook.GetMembers(guild)).Where(member => Residents.IsResident(member.AccountName))];
        if (!GuildBook.IsMember(guild, player.Id))
        {
            TakeIn(guild, mates, player);
            return;
        }
        AskForHelp(guild, mates, player);
        Help(guild, mates, player);
    }

    private void TakeIn(GuildData guild, Player[] mates, Player player)
    {
        if (!mates.Any(mate => GuildBook.FindMember(guild, mate.Id)!.memberType == MemberType.Leader) || _guilds.IsFull(guild)
            || player.Now < new DateTime(GuildBook.FindMember(guild, player.Id)!.JoinTime) + Pace)
            return;
        _guilds.Join(guild, player, MemberType.Member, player.Now);
        GuildNews.Tell(player, player, _news.Announce(ActType.AgreeJoinGuild_BeJoin, guild, player));
    }

    /// <summary>One of them at a time asks, for what the player has most of.</summary>
    private void AskForHelp(GuildData guild, Player[] mates, Player player)
    {
        if (mates.Any(mate => guild.GetGuildRequest(mate.Id) is { } request && FragmentRequests.IsOpen(request, player.Now)))
            return;
        if (Array.Find(mates, mate => FragmentRequests.MayAsk(guild, mate, player.Now)) is { } asker
            && player.HeroFrags.GetAll().OrderByDescending(frag => frag.Count).FirstOrDefault() is { } plenty)
            _requests.Ask(player, guild, asker, plenty.HeroId);
    }

    /// <summary>Each gives the player one fragment, the first of them at once.</summary>
    private void Help(GuildData guild, Player[] mates, Player player)
    {
        if (guild.GetGuildRequest(player.Id) is not { } request)
            return;
        var given = GuildRequestData.TransReceiveFrom(request.ReceiveFromList);
        foreach (var (place, mate) in mates.Index())
        {
            var due = request.FinishTime - FragmentRequests.Duration + Pace * place;
            if (player.Now >= due && request.GetNum < request.RequestNum && !given.ContainsKey($"{mate.Id}"))
                _requests.Receive(player, guild, player, mate);
        }
    }
}
