/*
 * Plays guild wars over real connections against a practice server. The constructor writes a small
 * set of game data, starts the server, signs in two players and lets Ann found a guild. A fight
 * then runs through the helpers: Start asks for the battle, Report turns its answer into a finish
 * message, Fight adds the wolves' remaining HP, and Finish sends it and writes the rewards as
 * text. Info and Self read the guild's state back. Tests turn days by setting _files.Now, which
 * the server's clock reads; xUnit builds the class anew for each case, so no war carries over.
 */
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.GuildsGameCore;
using GameCore.HerosGameCore;
using GameCore.MailsGameCore;
using GameCore.ServerValuesGameCore;
using PracticeServer;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace Client.Tests.Practice;

/// <summary>A war from the 2nd to the 20th, with three tickets a day, on a stage of two wolves that is won with 250 honor.</summary>
public sealed class GuildWarTests : IDisposable
{
    /// <summary>
    /// Items 30 to 33 serve one kind of reward each, so the item number in an answer or a mail
    /// tells which rule has paid: 30 for the stage's honor, 31 for killing all, 32 for 125 honor,
    /// 33 for the guild's rank. The six values go to the system values 161 to 166 in that order.
    /// </summary>
    private readonly PracticeFiles _files = new(
        ("sysval.xml", TestGameData.Least["sysval.xml"] + string.Concat(new[] { 2, 0, 20, 12, 0, 3 }.Select((value, i) => $"<sysval id='{161 + i}' sp_val='{value}'/>"))),
        ("hero.xml", "<hero id='1' name='Ann' sort_num='1'/><hero id='2' name='Ben' sort_num='2'/>"),
        ("item.xml", string.Concat(Enumerable.Range(30, 4).Select(id => $"<item id='{id}' item_name='Prize' effect_type='物品'/>"))),
        ("enemy.xml", "<enemy id='7' name='Wolf' guild_war_honor='100'/>"),
        ("stage_area.xml", "<stage_area id='1' area_type='公會戰'/><stage_area id='2'/>"),
        ("stage.xml", "<stage id='1' stage_info='1' stage_area_id='1' open='true' guild_war_max_honor='250' guild_war_reward='30 1' guild_war_all_kill_reward='31 1'/>"
            + "<stage id='2' stage_area_id='2' open='true'/>"),
        ("war_honor_reward.xml", "<war_honor_reward id='1' honor='125' item_id1='32' item_num1='1'/>"),
        ("war_rank_reward.xml", "<war_rank_reward id='1' start_rank='1' end_rank='4' item_id1='33' item_num1='9'/><war_rank_reward id='2' start_rank='5' end_rank='9' item_id1='33' item_num1='2'/>"));

    private readonly PlainClient _ann, _bob;
    private readonly Guid _guild;
    /// <summary>
    /// Not readonly, because one test stops the server and puts a second one in its place, which
    /// Dispose then closes.
    /// </summary>
    private PracticeServerHost _server;

    public GuildWarTests()
    {
        // Both entries name enemy 7 of enemy.xml, which makes the stage's two wolves. The file is
        // written before the server starts, so no battle can be asked for without it.
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(_files.Resources, "StageInfoVyr")).FullName, "1.txt"),
            """{"cBirthType":1,"uHeroID":7};{"cBirthType":1,"uHeroID":7}""");
        _server = _files.StartServer();
        (_ann, _bob) = (new(_server.Address, "ann"), new(_server.Address, "bob"));
        // Who skips the lessons has both heroes at once.
        _ann.Ask<M2C_ChangeCharacterData>(
            new C2M_ChangeCharacterData { ChangeType = ChangeDataType.SetSkipTutorialState, ChangeId = (uint)CharacterData.SkipTutorialState.SkipTutorial });
        // Ann alone founds the guild; a test that needs Bob in it lets him join. Later commands
        // name the guild by this id.
        _guild = _ann.Command(new(CmdType.CreateGuild) { StringVal = "Owls", Val = true }).GID;
    }

    /// <summary>
    /// A wolf brings 100 honor times the share of its HP that is gone: with 0 and 75 of 100 left,
    /// that is 100 + 25 = 125, just enough for item 32. The next fight brings 200, and 125 + 200
    /// passes the stage's 250, so items 31 and 30 follow.
    /// </summary>
    [Fact]
    public void DamageEarnsHonorAndEachRewardComesOnce()
    {
        _bob.Command(new(CmdType.WantJoinGuild, _guild));
        var report = Fight(0, 75);
        Assert.Equal("8x125 32x1", Finish(report));
        // The same report gets the same answer but earns nothing more: the honor checked at the
        // end is 325, not 450.
        Assert.Equal("8x125 32x1", Finish(report));
        // The stage has no third wolf.
        Assert.Equal("8x200 31x1 30x1", Finish(Fight(0, 0, 0)));

        // Has to come before Bob's next request, since Ask drops the events still waiting. He has
        // not fought, yet gets the stage's reward as a member.
        Assert.Equal(30u, _bob.Wait<M2C_UpdateMail>().Mails.Single().MailGifts.Single().TargetSettingId);
        Assert.Equal(BattleStartResult.GuildWarStageIsClear, Start(_bob).Result);
        Assert.Equal((325ul, 1u, 325ul), (Self().WarHonor, Self().WarTicketCnt, Info(_bob).GuildWarDatas.Single().TotalHonor));
    }

    [Fact]
    public void TicketsAndHeroesComeBackWithTheDayAndNotWithAnotherGuild()
    {
        using var again = new PlainClient(_server.Address, "ann");
        // Taken before the first Ask, which clears what the login has pushed.
        BattleHeroData hero = new() { HeroId = again.Pushed.OfType<M2C_LoadHero>().Single().Datas![0].Id };
        // A refused report still costs its ticket, so these three starts use up the day's three
        // although only one fight counts.
        foreach (var result in new[] { BattleFinishResult.Win, BattleFinishResult.GuildWar_HeroIsUsed, BattleFinishResult.GuildWar_HeroIsUsed })
        {
            var report = Report(Start(again));
            report.BattleHeroDatas = [hero];
            Assert.Equal(result, again.Ask<M2C_BattleFinish>(report).Result);
        }
        foreach (var mate in Info(again).GuildDataS.Single().GuildMembers.Where(member => member.CharacterId != again.Id))
            again.Command(new(CmdType.KickGuildMember, _guild) { TarGuids1 = [mate.CharacterId] });
        again.Command(new(CmdType.ExitGuild, _guild));
        var larks = again.Command(new(CmdType.CreateGuild) { StringVal = "Larks" }).GID;
        // The tickets go with the player: a newly founded guild does not refill them.
        Assert.Equal(BattleStartResult.WarTicketNotEnough, Start(again).Result);

        _files.Now += TimeSpan.FromDays(1);
        var self = again.Command(new(CmdType.LookGuildWarHonor, larks)).GuildMemberS.Single();
        Assert.Equal((3u, ""), (self.WarTicketCnt, self.WarLaunchedHero));
    }

    /// <summary>
    /// One fight takes both heroes, so the next start is refused for want of heroes while two of
    /// the three tickets remain.
    /// </summary>
    [Fact]
    public void NoTicketIsTakenWhileAllHeroesRest()
    {
        using var again = new PlainClient(_server.Address, "ann");
        var heros = again.Pushed.OfType<M2C_LoadHero>().Single().Datas!;
        var report = Report(Start(again));
        report.BattleHeroDatas = [.. heros.Select(hero => new BattleHeroData { HeroId = hero.Id })];
        again.Ask<M2C_BattleFinish>(report);

        Assert.Equal(BattleStartResult.AtkCountNotEnough, Start(again).Result);
        Assert.Equal(2u, again.Command(new(CmdType.LookGuildWarHonor, _guild)).GuildMemberS.Single().WarTicketCnt);
    }

    /// <summary>
    /// Four starts without a report all succeed on three tickets, and only one ticket is missing
    /// afterwards: a start that never became a fight gives its ticket back when the next one comes.
    /// </summary>
    [Fact]
    public void ALostStartCostsNoTicketAndAClockThatWasAheadNone()
    {
        _files.Now += TimeSpan.FromDays(2);
        foreach (var _ in Enumerable.Range(0, 4))
            Assert.Equal(BattleStartResult.Success, Start(_ann).Result);
        Assert.Equal(2u, Self().WarTicketCnt);
        _files.Now -= TimeSpan.FromDays(2);
        // Going back to the 5th also counts as another day, so the tickets are full and not stuck
        // at the later day's count.
        Assert.Equal(3u, Self().WarTicketCnt);
    }

    /// <summary>
    /// A retreat returns the ticket only if nothing shows that the fight began. Either the note
    /// sent beforehand or a round above 0 in the report is enough to keep it spent.
    /// </summary>
    [Theory]
    [InlineData(0, false, 3u)]
    [InlineData(0, true, 2u)]
    [InlineData(1, false, 2u)]
    public void WhoLeavesBeforeTheFightKeepsTheTicket(int round, bool hasBegun, uint tickets)
    {
        var report = Report(Start(_ann));
        if (hasBegun)
            _ann.Tell(new C2M_Echo { Content = BattleNote.Begun });
        (report.pResult, report.endTurn) = ("0", round);
        // A repeated report brings no second ticket.
        foreach (var _ in Enumerable.Range(0, 2))
            Assert.Equal(BattleFinishResult.Retreat, _ann.Ask<M2C_BattleFinish>(report).Result);
        Assert.Equal(tickets, Self().WarTicketCnt);
    }

    /// <summary>
    /// Bob's first start is noted as begun and stays paid; his second is not, and returns its
    /// ticket when the report finds him without a guild. That makes 3 - 2 + 1 = 2, and a second
    /// return for the repeated report would show as 3.
    /// </summary>
    [Fact]
    public void WhoIsDismissedWhileFightingKeepsTheTicket()
    {
        _bob.Command(new(CmdType.WantJoinGuild, _guild));
        // With one ticket spent, a second one too many would be seen.
        Start(_bob);
        // Tell waits for an echo, so the server has the note before the next start arrives.
        _bob.Tell(new C2M_Echo { Content = BattleNote.Begun });
        var report = Report(Start(_bob));
        _ann.Command(new(CmdType.KickGuildMember, _guild) { TarGuids1 = [_bob.Id] });
        foreach (var _ in Enumerable.Range(0, 2))
            Assert.Equal(BattleFinishResult.PlayerNotHaveGuild, _bob.Ask<M2C_BattleFinish>(report).Result);

        _bob.Command(new(CmdType.WantJoinGuild, _guild));
        Assert.Equal(2u, _bob.Command(new(CmdType.LookGuildWarHonor, _guild)).GuildMemberS.Single().WarTicketCnt);
    }

    /// <summary>
    /// A new login to the same account stands for a game that was ended in mid-fight. The second
    /// round of the loop shows that a later login neither charges again nor sends another mail.
    /// </summary>
    [Theory]
    [InlineData(false, 3u)]
    [InlineData(true, 2u)]
    public void EndingTheGameCostsTheTicketOnlyOnceThePartyIsPlaced(bool hasBegun, uint tickets)
    {
        Start(_ann);
        if (hasBegun)
            _ann.Tell(new C2M_Echo { Content = BattleNote.Begun });
        foreach (var _ in Enumerable.Range(0, 2))
        {
            using var again = new PlainClient(_server.Address, "ann");
            // Read before Command, whose echoes clear the login's messages.
            Assert.Equal(hasBegun ? 1 : 0, again.Pushed.OfType<M2C_LoadMailList>().Single().Mails.Count(mail => mail.Content.Contains("It cost a ticket")));
            Assert.Equal(tickets, again.Command(new(CmdType.LookGuildWarHonor, _guild)).GuildMemberS.Single().WarTicketCnt);
        }
    }

    [Fact]
    public void OnlyMembersFightAndOnlyOnTheWarsOwnStages()
    {
        Assert.Equal(BattleStartResult.PlayerNotHaveGuild, Start(_bob).Result);
        Assert.Empty(Info(_bob).GuildWarDatas);
        Assert.Empty(_bob.Command(new(CmdType.LookGuildWarHonor, _guild)).GuildMemberS);
        Assert.Equal(BattleStartResult.AreaTypeError, Start(_ann, stage: 2).Result);
        Assert.Equal(BattleStartResult.AreaTypeError, Start(_ann, type: BattleType.Normal).Result);

        // With no wolves named the list is empty, not null. Even a lost fight has to bring the
        // stage's data back.
        var loss = Fight();
        loss.pResult = "1";
        Assert.Equal(1u, _ann.Ask<M2C_BattleFinish>(loss).UpdateStageData!.StageId);
    }

    /// <summary>
    /// Owls stand fourth after the fight, a place that pays 9 of item 33. At the war's end the mail
    /// holds 2, the prize for places 5 to 9.
    /// </summary>
    [Fact]
    public void AWarEndsWithThePrizeOfThePlaceAndTheNextBeginsAtNothing()
    {
        Finish(Fight(0, 0));
        var ranks = _ann.Command(new(CmdType.GetWarTargetRankInfo) { IntVal1 = 3, IntVal2 = 4 }).GuildWarDatas;
        Assert.Equal([(3, "Saltbeards"), (4, "Owls")], ranks.Select(entry => (entry.totalRank, entry.guildData!.Name)));

        // By then the slowest rival has passed.
        _files.Now = new(2026, 1, 20, 12, 0, 0);
        Assert.Equal(BattleStartResult.GuildWarNotOpen, Start(_ann).Result);
        // Wait puts what it passes into Pushed, so these two lines also require the order: first
        // the start's answer, then the closed status, then the mail.
        Assert.Equal(0, _ann.Wait<M2C_UpdateServerValue>().ServerValues!.Single().status);
        Assert.Equal(2u, _ann.Wait<M2C_UpdateMail>().Mails.Single().MailGifts.Single().TargetValue);

        _files.Now = new(2026, 2, 2);
        // Two made-up mates have come to the open guild, of levels 14 and 19; there is room on the stage for only one's honor.
        Assert.Equal((0ul, 14 * 6ul), (Self().WarHonor, Info(_ann).GuildWarDatas.Single().TotalHonor));
        Assert.Single(_ann.Ask<M2C_LoadMailList>(new C2M_LoadMailList()).Mails, mail => mail.Title == "The guild war has ended");
    }

    /// <summary>
    /// The war ends while Ann is connected but silent. Bob's request is the first to reach the
    /// server after the change of date, and the mail must then outlive a restart on the same
    /// folder.
    /// </summary>
    [Fact]
    public void APrizeWaitsForAPlayerWhoIsAway()
    {
        Finish(Fight(0, 0));
        _files.Now = new(2026, 2, 3);
        Info(_bob);
        _ann.Dispose();
        _bob.Dispose();
        _server.Dispose();

        _server = _files.StartServer();
        using var back = new PlainClient(_server.Address, "ann");
        Assert.Single(back.Pushed.OfType<M2C_LoadMailList>().Single().Mails, mail => mail.Title == "The guild war has ended");
    }

    /// <summary>
    /// Clients go first, then the server, and the folder last, as the server keeps its data there.
    /// </summary>
    public void Dispose()
    {
        _ann.Dispose();
        _bob.Dispose();
        _server.Dispose();
        _files.Dispose();
    }

    private static M2C_BattleStart Start(PlainClient player, uint stage = 1, BattleType type = BattleType.GuildWar) =>
        player.Ask<M2C_BattleStart>(new C2M_BattleStart { uStageID = stage, battleType = type });

    /// <summary>
    /// Fails at once if the start was refused. The log takes its seed from the start's answer, and
    /// the checksum is read only after the step is in. The result "2" makes it a win; tests
    /// overwrite it with "1" for a loss or "0" for a retreat.
    /// </summary>
    private static C2M_BattleFinish Report(M2C_BattleStart start)
    {
        Assert.Equal(BattleStartResult.Success, start.Result);
        var log = new BattleStepCollection(start.StepSeed);
        log.Add(Guid.NewGuid(), BattleCommand.Atk, 1, 0, 0, 1, 0);
        return new() { uStageID = 1, battleType = BattleType.GuildWar, pResult = "2", KAE = true, StepData = log.ToTransmissionData(), StepCheck = log.CheckSum };
    }

    /// <param name="wolves">What each has left of its 100 HP.</param>
    private C2M_BattleFinish Fight(params int[] wolves)
    {
        var report = Report(Start(_ann));
        report.BattleHeroDatas = [.. wolves.Select(hp => new BattleHeroData { dataType = (byte)BattleHeroData.DataType.Enemy, EnemyId = 7, Hp = hp, MaxHp = 100 })];
        return report;
    }

    /// <summary>
    /// Writes the rewards in the order they came, such as "8x125 32x1", so comparing the text
    /// checks the order as well.
    /// </summary>
    private string Finish(C2M_BattleFinish report) =>
        string.Join(' ', _ann.Ask<M2C_BattleFinish>(report).GetItemDatas.Single().GetItems.Select(item => $"{item.ItemId}x{item.Count}"));

    private GuildAction Info(PlainClient player) => player.Command(new(CmdType.GetGuildWarInfo, _guild));

    private GuildMemberData Self() => Info(_ann).GuildDataS.Single().GuildMembers.Single(member => member.CharacterId == _ann.Id);
}
