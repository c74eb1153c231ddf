using GameCore.GuildsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

/// <summary>Tells people what has happened in their guild. It all goes out when the request of <c>sender</c> has been answered.</summary>
public sealed class GuildNews(PlayerBook players, GuildBook guilds)
{
    /// <summary>An outcome that carries the guild as the viewer sees it.</summary>
    public GuildAction Show(ActType type, GuildData guild, Player viewer) =>
        new() { m_ActType = type, GID = guild.GID, CharacterId = viewer.Id, GuildDataS = [guilds.View(guild, viewer)] };

    /// <summary>An outcome after which the guild is no longer the receiver's.</summary>
    public static GuildAction Drop(ActType type, GuildData guild) => new() { m_ActType = type, DelGuildS = [guild.GID] };

    public static GuildAction Posted(GuildMsgMasterData post) =>
        new() { m_ActType = ActType.CreateMsgMaster_Success, GID = post.GID, CharacterId = post.CharacterId, GuildMsgMasterDataS = [post] };

    public static void Tell(Player sender, Player receiver, GuildAction action) =>
        sender.Changes.Pushes.Add((receiver, new M2C_GuildAction { GuildActionS = [action] }));

    /// <summary>Tells those members who are here, but for the one who has done it.</summary>
    public void TellMembers(Player sender, GuildData guild, Player? doer, Func<Player, GuildAction> news) =>
        TellAll(sender, GuildBook.GetMembers(guild), doer, news);

    /// <summary>Lets members and applicants redraw the guild, but for the one who has changed it.</summary>
    public void Redraw(Player sender, GuildData guild, Player? doer = null) =>
        TellAll(sender, guild.GuildMembers, doer, viewer => Show(ActType.Query, guild, viewer));

    /// <summary>Answers a change of the sender's, and shows it to everybody else.</summary>
    public GuildAction Announce(ActType type, GuildData guild, Player sender)
    {
        Redraw(sender, guild, sender);
        return Show(type, guild, sender);
    }

    private void TellAll(Player sender, GuildMemberData[] people, Player? doer, Func<Player, GuildAction> news)
    {
        foreach (var receiver in guilds.GetPlayers(people).Where(receiver => receiver != doer && players.GetConnection(receiver) != null))
            Tell(sender, receiver, news(receiver));
    }
}
