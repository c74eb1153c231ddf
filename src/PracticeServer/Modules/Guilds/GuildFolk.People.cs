/*
 * Seeds the made-up players and their guilds when GuildFolk is constructed, and later keeps their
 * login times believable. For each row of People without a saved player, the constructor calls
 * Create and then Settle, which founds a guild, joins one or leaves the person free. Then it fills
 * the residents' message board if that is empty, and saves everybody. Person.Account ties a row to
 * its entry in PlayerBook, so nobody can be looked up with Find before that loop has created them.
 */
using GameCore.GuildsGameCore;
using PracticeServer.Players;
using MsgType = GameCore.GuildsGameCore.GuildMsgMasterData.MsgType;

namespace PracticeServer.Modules.Guilds;

// Who they are, and the guilds that are there before any player.
public sealed partial class GuildFolk
{
    /// <summary>
    /// An upper limit: if the settings offer fewer heroes, Create gives one of each.
    /// </summary>
    private const int HeroCount = 5;
    /// <summary>
    /// Settle matches guilds by name, so the leader's row and the members' rows must share this
    /// text.
    /// </summary>
    private const string ChoosyGuild = "Tidewatch";

    /// <summary>Leaders stand before their members.</summary>
    private static readonly Person[] People =
    [
        new("Wynn", 24, 1, "Kettle's on. Come in!", Residents.GuildName, MemberType.ViceLeader) { Account = Residents.AccountPrefix + "Wren" },
        new("Pell", 11, 5, "I brought biscuits.", Residents.GuildName),
        new("Ilsa", 34, 2, "Boots off at the door.", ChoosyGuild, MemberType.Leader),
        new("Garrick", 29, 30, "I take the night watch.", ChoosyGuild, MemberType.ViceLeader),
        new("Nessa", 17, 9, "Is it low tide yet?", ChoosyGuild),
        new("Fenn", 14, 1, "Thanks for having me!"),
        new("Juno", 19, 3, "Which peg is for my cloak?"),
        new("Corin", 8, 27, "Hello! I am mostly harmless."),
        new("Maud", 22, 6, "Nice hall. Who cooks?"),
    ];

    /// <summary>More than arrive at once, so that there are older ones to pull for. Three speak in turn; a colon marks a sticker.</summary>
    private static readonly string[] OldPosts =
    [
        "The hall is swept. Welcome!", "I hung the lanterns.", ":hello", "Who ate the guild's cheese?", "Not me.", "Define ate.",
        ":angry", "He did leave the rind.", ":sorry", "Mind the third step.", "What about the third step?", "Found it. Ow.",
        "Slimes again on the pier.", "Fire works badly on those.", "So I have learned.", ":laugh", "Ask for keepsakes, all of you.", "They really send them!",
        "Givers earn guild coins.", "Oswin's store takes those.", ":wow", "New faces are coming soon.", "I'll put the kettle on.", "I'll guard the cheese.",
    ];

    private readonly GameSettingContext _settings;
    private readonly PlayerBook _players;
    private readonly GuildBook _guilds;
    private readonly GuildNews _news;
    private readonly FragmentRequests _requests;
    private readonly Residents _residents;

    public GuildFolk(
        GameSettingContext settings, PlayerBook players, GuildBook guilds, GuildNews news, FragmentRequests requests, RewardGiver rewards,
        Residents residents, PracticeServerOptions options)
    {
        (_settings, _players, _guilds, _news, _requests, _residents) = (settings, players, guilds, news, requests, residents);
        // SpecifyKind relabels the time without converting it, so the clock's hour stays the same.
        var now = DateTime.SpecifyKind(options.Clock(), DateTimeKind.Unspecified);
        // Index comes before Where, so place is the row in People even if earlier people are
        // already saved. Those who are saved are neither created nor settled again.
        foreach (var (place, person) in People.Index().Where(entry => players.Find(entry.Item.Account) == null))
            Settle(person, Create(person, place, rewards, now), now);
        // Comes after the loop, so that Wynn and Pell have had their chance to join and can speak.
        // A board with any post is left alone, or a restart would add the old lines again.
        if (guilds.FindOwn(residents.Leader) is { GuildMsgMasters: [] } open)
            FillBoard(open, now);
        players.Save(People.Select(Find));
    }

    /// <summary>They never sign in, but shall not look as if they had left the game. Who has just done something was there then.</summary>
    public void KeepComing(DateTime now)
    {
        _residents.Leader.Character.LoginTime = now.AddHours(-2);
        foreach (var person in People)
        {
            // Garrick's usual time is 30 hours ago. A login 40 hours old moves up to it, one 10
            // hours old stays, and one that lies after now moves back to it.
            var (character, usual) = (Find(person).Character, now.AddHours(-person.HoursAway));
            if (character.LoginTime < usual || character.LoginTime > now)
                character.LoginTime = usual;
        }
    }

    /// <summary>
    /// Never null once the constructor's loop is through, since it adds a player for each row that
    /// has none.
    /// </summary>
    private Player Find(Person person) => _players.Find(person.Account)!;

    /// <summary>Each has other heroes, who are as far as their player.</summary>
    private Player Create(Person person, int place, RewardGiver rewards, DateTime now)
    {
        var player = _players.Add(PlayerRecord.Create(person.Account, now));
        player.BeginRequest(now);
        (player.Character.Name, player.Character.Level, player.Character.Description) = (person.Name, person.Level, person.Greeting);
        player.Character.LoginTime = now.AddHours(-person.HoursAway);
        var heroes = _settings.Heros.Where(hero => hero.SortNum != 0).ToArray();
        // With ten heroes, place 0 gets indexes 3 to 7, and place 8 gets 1 to 5, as 11 to 15 wrap
        // round. Stopping at heroes.Length keeps a short list from giving a hero twice and an
        // empty one from dividing by zero.
        for (var i = 0; i < Math.Min(HeroCount, heroes.Length); i++)
            rewards.GiveHero(player, heroes[(place + 3 + i) % heroes.Length].Id);
        foreach (var hero in player.Heros.GetAll())
            hero.Level = person.Level;
        // Zero if there was no hero to give.
        player.Character.SetHeroSettingId = player.Heros.GetAll().FirstOrDefault()?.SettingId ?? 0;
        return player;
    }

    /// <summary>
    /// Leans on the order of People: Ilsa founds her guild before Garrick and Nessa look for it by
    /// name. Whoever finds no guild of that name stays without one, and no error is raised.
    /// </summary>
    private void Settle(Person person, Player player, DateTime now)
    {
        if (person.Guild == null)
            return;
        if (person.Rank == MemberType.Leader)
        {
            if (!_guilds.IsTaken(person.Guild))
                _guilds.Found(player, person.Guild, "We keep the coast. Knock, and come back in a minute.", false, now).pAnnounce = person.Greeting;
        }
        else if (_guilds.All.FirstOrDefault(guild => guild.Name == person.Guild) is { } guild)
        {
            _guilds.Join(guild, player, person.Rank, now);
        }
    }

    private void FillBoard(GuildData guild, DateTime now)
    {
        // At least one resident must be a member here, or the remainder below would divide by
        // zero.
        var speakers = _guilds.GetPlayers(GuildBook.GetMembers(guild)).Where(member => Residents.IsResident(member.AccountName)).ToArray();
        foreach (var (place, line) in OldPosts.Index())
        {
            var type = line.StartsWith(':') ? MsgType.MsgPic : MsgType.Text;
            // Of 24 lines the first is dated 97 * 24 = 2328 minutes back and the last 97, so times
            // rise in posting order. GetPosts relies on that when it takes the newest from the
            // end.
            GuildBook.Post(guild, speakers[place % speakers.Length], type, line.TrimStart(':'), now.AddMinutes(-97 * (OldPosts.Length - place)));
        }
        guild.pAnnounce = "Say hello, and ask if you need keepsakes.";
        // Twenty minutes back is later than the last line's 97, so the notice is the newest post.
        GuildBook.Post(guild, speakers[0], MsgType.Announce, guild.pAnnounce, now.AddMinutes(-20));
    }

    /// <param name="Guild">Nothing for one who waits for a player's guild.</param>
    private sealed record Person(string Name, int Level, int HoursAway, string Greeting, string? Guild = null, MemberType Rank = MemberType.Member)
    {
        /// <summary>Saved games know them by it, so it outlasts a new name.</summary>
        public string Account { get; init; } = Residents.AccountPrefix + Name;
    }
}
