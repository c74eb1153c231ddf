/*
 * Puts two server-run players into the player book and lets them write to the others. The
 * constructor creates whichever is missing, has the leader found a guild if it is in none, and
 * saves both. After that, Talker and Leader find them by account name and count on the
 * constructor's work, since they allow for no null. Welcome and Answer send through the
 * RelationBook and put the push that comes back into the receiving player's Changes.
 */
using GameCore.ChatsGameCore;
using PracticeServer.Modules.Guilds;
using PracticeServer.Modules.SecretChat;

namespace PracticeServer.Players;

/// <summary>Two made-up players who live on the server, so that nobody is alone: one likes to talk, one leads a guild.</summary>
public sealed class Residents
{
    /// <summary>No one can sign in under a name that begins so.</summary>
    public const string AccountPrefix = "\u0001";

    private const string TalkerName = "Mira";
    private const string LeaderName = "Toben";
    public const string GuildName = "Lanterns";
    private const int Level = 20;
    private const uint TalkerFace = 10011;
    private const uint LeaderFace = 10008;

    private static readonly string[] Lines =
    [
        "Hello! Good to see somebody here.",
        "Did you feed your monsters today? They remember it.",
        "My last draw was three archers in a row. Don't ask.",
        "An element that beats the enemy's is worth two levels.",
        "See you at the arena!",
    ];

    private readonly PlayerBook _players;
    private readonly RelationBook _relations;
    /// <summary>
    /// Shared by all who are answered, and moved on by each read of NextLine. It isn't saved, so a
    /// new instance starts at the first line; after five reads, 5 % 5 = 0 leads back there.
    /// </summary>
    private int _nextLine;

    public Residents(PlayerBook players, RelationBook relations, GuildBook guilds, StartingKit startingKit, PracticeServerOptions options)
    {
        _players = players;
        _relations = relations;
        var now = DateTime.SpecifyKind(options.Clock(), DateTimeKind.Unspecified);
        foreach (var (name, text, face) in new[] { (TalkerName, "I read everything in the chat.", TalkerFace), (LeaderName, "There is room in my guild.", LeaderFace) })
        {
            // Whoever is in the book already stays as saved. The loop has to come before the first
            // use of Leader.
            if (players.Find(AccountPrefix + name) == null)
                Create(name, text, face, startingKit, now);
        }
        if (Leader.Character.GID == null)
            guilds.Found(Leader, GuildName, "New players are welcome.", true, now);
        players.Save(Talker, Leader);
    }

    public Player Talker => _players.Find(AccountPrefix + TalkerName)!;

    public Player Leader => _players.Find(AccountPrefix + LeaderName)!;

    /// <summary>
    /// Ordinal, because a comparison by culture may ignore a control character and would then match
    /// any name.
    /// </summary>
    public static bool IsResident(string accountName) => accountName.StartsWith(AccountPrefix, StringComparison.Ordinal);

    /// <summary>Invites a player who has not been asked yet into the guild.</summary>
    public void Welcome(Player player)
    {
        if (player.Character.GID == null && _relations.FindWith(player, Leader.Id) == null
            && _relations.Send(Leader, player, CHAT_CONTENT_TYPE.GUILD_RECRUIT, "", player.Now, out _, out _) is { } push)
            player.Changes.Pushes.Add((player, push));
    }

    /// <summary>What the talker says next.</summary>
    public string NextLine => Lines[_nextLine++ % Lines.Length];

    /// <summary>Answers a private message, if it was for the talker.</summary>
    public void Answer(Player player, Player partner)
    {
        // The partner is checked first, so a message to somebody else uses up no line.
        if (partner == Talker && _relations.Send(Talker, player, CHAT_CONTENT_TYPE.TEXT, NextLine, player.Now, out _, out _) is { } push)
            player.Changes.Pushes.Add((player, push));
    }

    private void Create(string name, string description, uint face, StartingKit startingKit, DateTime now)
    {
        var player = _players.Add(PlayerRecord.Create(AccountPrefix + name, now));
        // The gifts are stamped with player.Now, so the request has to begin before them.
        player.BeginRequest(now);
        startingKit.Give(player);
        startingKit.GiveCompanions(player);
        player.Character.Name = name;
        player.Character.Description = description;
        // Set after the kit, which picks a face of its own and would overwrite this one.
        player.Character.SetHeroSettingId = face;
        player.Character.Level = Level;
        player.Character.LoginTime = now;
    }
}
