/*
 * Tests the arena's rules on a practice server, with a plain client that sends messages and no
 * game around it. xUnit builds the class anew for each test, so server, folder and clock start
 * fresh. The server reads _now whenever it needs the time, and a test moves it by hand. Most tests
 * call Defend first, since a fight needs a defence; Fight then starts and finishes one, while
 * Start alone leaves it open. ComeBack signs in again, some days later if wanted, and returns the
 * titles of the arena's mails.
 */
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.MailsGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using GameCore.Tests.Sample;
using PracticeServer;
using EditResult = GameCore.PvpGameCore.M2C_EditMonsterPvpParty.Result;

namespace Client.Tests.Practice;

/// <summary>The arena with the sample's game data. It begins on a Tuesday; seasons end on Monday mornings.</summary>
public sealed class ArenaTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("arena").FullName;
    private readonly PracticeServerHost _server;
    private DateTime _now = new(2026, 1, 6, 12, 0, 0);
    private PlainClient _client;

    public ArenaTests()
    {
        _server = PracticeServerHost.Start(new() { SettingPath = SampleData.Tables, DataFolder = _folder, Port = 0, Clock = () => _now });
        _client = new(_server.Address, "ann");
        // The server sends the monsters at sign-in, so one is at hand without asking.
        Monster = _client.Pushed.OfType<M2C_LoadMonster>().First().Datas![0]!.Id;
    }

    /// <summary>
    /// Read once, and still Ann's when _client is another player later on.
    /// </summary>
    private Guid Monster { get; }

    /// <summary>
    /// Asks the server at each use, so two reads can differ if something happened between them.
    /// </summary>
    private MonsterPvpPlayerData Info => _client.Ask<M2C_GetMonsterPvpInfo>(new C2M_GetMonsterPvpInfo()).MonsterPvpPlayer!;

    [Fact]
    public void AFightNeedsADefenceOnTheBoardAListedOpponentAndATicket()
    {
        Assert.Equal(BattleStartResult.AtkerNotHaveDefParty, Start(Info.Opponents![0].CharacterId).Result);
        // Column 2 is refused for a defender, while Defend's usual column 9 is accepted. The rank
        // of 0 shows that the refused party left no trace.
        Assert.Equal(EditResult.DataPartyTypeError, Defend(x: 2));
        Assert.Equal(0, Info.Rank);
        Assert.Equal(EditResult.Success, Defend());
        // The best player of the ranking is not among the listed opponents, and so cannot be
        // challenged.
        var best = _client.Ask<M2C_GetMonsterPvpRanking>(new C2M_GetMonsterPvpRanking { Ranking = 1 }).monsterPvpPlayers[0];
        Assert.Equal(BattleStartResult.DeferNotFind, Start(best.CharacterId).Result);
        // A fight refused for an unknown monster costs no ticket: all five are still there for the
        // loop, and only the start after it fails.
        Assert.Equal(BattleFinishResult.MonsterDataError, Fight("2", Guid.NewGuid()).Result);
        for (var i = 0; i < 5; i++)
            Assert.Equal(BattleFinishResult.Lose, Fight("1", Monster).Result);
        Assert.Equal(BattleStartResult.PvpTicketFalt, Start(Info.Opponents![0].CharacterId).Result);
    }

    [Fact]
    public void AClockThatWasAheadTakesNoTickets()
    {
        _now += TimeSpan.FromDays(2);
        Defend();
        Fight("1", Monster);
        Assert.Equal(4u, Info.TicketCnt);
        // The ticket was spent on a day that now lies ahead. Back on the true day all five must be
        // there, or a clock once set wrong would leave the player short.
        _now -= TimeSpan.FromDays(2);
        Assert.Equal(5u, Info.TicketCnt);
    }

    [Fact]
    public void EndingTheGameInAFightLosesItButGoingBackFromTheBoardIsFree()
    {
        Defend();
        // A start costs nothing by itself, whether the record is asked for again before the
        // connection ends or, as further below, it ends at once.
        Start(Info.Opponents![0].CharacterId);
        var opponent = Info.Opponents![0].CharacterId;
        ComeBack(days: 0);
        Assert.Equal((5u, 0u), (Info.TicketCnt, Info.AtkCnt));

        Start(opponent);
        ComeBack(days: 0);
        Assert.Equal((5u, 0u), (Info.TicketCnt, Info.AtkCnt));

        Start(opponent);
        // From this note on the fight counts. Ending the connection now takes one ticket and adds
        // one attack without a win.
        _client.Tell(new C2M_Echo { Content = BattleNote.Begun });
        ComeBack(days: 0);
        // The second return shows that the lost fight is charged only once.
        ComeBack(days: 0);
        Assert.Equal((4u, 1u, 0u), (Info.TicketCnt, Info.AtkCnt, Info.AtkWinCnt));
    }

    [Fact]
    public void AFightThatWasCutOffCostsAndPaysWhatARetreatDoesAndAMailSaysSo()
    {
        Defend();
        // Two wins first, so that there is a row of wins to lose.
        Fight("2", Monster);
        Fight("2", Monster);
        var start = Start(Info.Opponents![0].CharacterId);
        var settings = SampleData.Settings;
        // Worked out from the records in the start's answer. The change for a defeat is negative;
        // turned round it is the price in the mail, and the log below has it as -price.
        var price = -settings.GetHonorChange(start.AtkerMonsterPvpPlayer!, settings.CalcTotalHonor(start.DeferMonsterPvpPlayer!), attackerWon: false);
        _client.Tell(new C2M_Echo { Content = BattleNote.Begun });

        // The next day's visitor comes after the fight has been settled, so the price is still the one that was named.
        ComeBack(days: 1);
        var mail = _client.Pushed.OfType<M2C_LoadMailList>().Single().Mails.Single(mail => mail.Title == "A fight was cut off");
        Assert.Equal($"Your arena fight against {start.DeferMonsterPvpPlayer!.Name} counts as lost. "
            + $"It cost a ticket and {price} honour, and ended your row of wins. You still earned Beast Coin\u00A0×5.", mail.Content);
        var fights = _client.Ask<M2C_GetMonsterPvpResult>(new C2M_GetMonsterPvpResult { time = _now.Date }).monsterPvpResults;
        Assert.Equal([-price], fights.Where(fight => fight is { side: (byte)MonsterPvpResult.Side.Atker, result: not 0 }).Select(fight => fight.AddHonor));
        // Points begin anew with the day, so the one point here comes from the lost fight and not
        // from yesterday's wins.
        Assert.Equal((4u, 1u, 0u), (Info.TicketCnt, Info.WinPoint, Info.ContinueAtkWinCnt));
    }

    [Fact]
    public void EachPrizeIsPaidOnceAndDaysAndSeasonsPayByMail()
    {
        Defend();
        // ToList makes the five fights happen now. Without it they would wait until the prizes are
        // first looked at, after the record has been read.
        var prizes = Enumerable.Range(0, 5).SelectMany(_ => Fight("2", Monster).PvpShowGetItemDatas).SelectMany(group => group.GetItems).ToList();
        var record = Info;
        Assert.Equal((10u, 5u, 15ul, Monster), (record.WinPoint, record.ContinueAtkWinCnt, record.TotalKill, record.AtkPartyDatas!.Single().MonsterId));
        // Three chests and the tenth defeated monster; star glass for each tier.
        Assert.Equal([10, 20, 20, 30], prizes.Where(item => item.ItemId == 10).Select(item => item.Count).Order());
        // Tiers count from zero, so reaching tier n has paid n + 1 times.
        Assert.Equal((int)record.SubHierarchy + 1, prizes.Count(item => item.ItemId == 2));
        Assert.True(record.SubHierarchy >= SubHierarchy.III);

        Assert.Equal(["A day in the arena"], ComeBack(days: 1));
        Assert.Equal((0u, 5u, 1u), (Info.WinPoint, Info.TicketCnt, Info.DefCnt));
        // Now it is Tuesday the 13th, past the season's end on Monday the 12th. No fight was
        // fought since the first day, so its mail is still the only one for a day.
        Assert.Equal(["A day in the arena", "The arena's season has ended"], ComeBack(days: 6));
        // Another day adds nothing: neither mail is sent twice.
        Assert.Equal(2, ComeBack(days: 1).Length);
        var seasons = _client.Ask<M2C_GetMonsterPvpTopThree>(new C2M_GetMonsterPvpTopThree()).pvpTopThrees;
        // The Mondays on which seasons ended, latest first: 12 and 5 January, 29 and 22 December.
        Assert.Equal([12, 5, 29, 22], seasons.Select(season => season.CreateTime.Day));
    }

    [Fact]
    public void AFightAfterTheSeasonsEndCountsForTheNewOneWithoutANewSignIn()
    {
        Defend();
        Fight("1", Monster);
        // Monday, one second past five. The client stays connected, so the change of season cannot
        // wait for a sign-in.
        _now = new(2026, 1, 12, 5, 0, 1);
        Fight("1", Monster);
        Assert.Equal(["The arena's season has ended"], ComeBack(days: 0));
        // The second mail proves that the second fight was counted for the new season.
        Assert.Equal(2, ComeBack(days: 7).Count(title => title == "The arena's season has ended"));
    }

    [Fact]
    public void TheLogComesWholeForADateAndAfterwardsOnlyWhatIsNew()
    {
        Assert.NotEmpty(Info.Opponents!);
        Defend();
        // One attack a day, and none because the player looks.
        _now = _now.AddDays(1);
        Assert.Equal(1u, Info.DefCnt);
        var old = Assert.Single(Log(_now.Date));
        // The given time itself is left out, so asking with the time of the last entry brings
        // nothing until something new happens.
        Assert.Empty(Log(old.time));
        Fight("1", Monster);
        Assert.Single(Log(old.time));

        MonsterPvpResult[] Log(DateTime time) => _client.Ask<M2C_GetMonsterPvpResult>(new C2M_GetMonsterPvpResult { time = time }).monsterPvpResults;
    }

    [Fact]
    public void ADefenderWhoIsHereHearsOfTheAttack()
    {
        Defend();
        // The field is about to hold Bob's client, and Dispose closes only that one; Ann's has to
        // be closed here.
        using var defender = _client;
        var attacked = Info.DefCnt;
        _client = new(_server.Address, "bob");
        var monster = _client.Pushed.OfType<M2C_LoadMonster>().First().Datas![0]!.Id;
        Defend(monster: monster);
        // Opponents are drawn by chance, and only so often in a day.
        while (Info.Opponents!.All(opponent => opponent.CharacterId != defender.Id))
        {
            // No record in the answer means that the day's draws are used up, so the next day is
            // tried. The check on the month ends the search after February.
            if (_client.Ask<M2C_RefreshPvpOpponent>(new C2M_RefreshPvpOpponent()).MonsterPvpPlayer == null)
                _now = _now.AddDays(1);
            Assert.InRange(_now.Month, 1, 2);
        }

        Fight("2", monster, defender.Id);

        // Sent to the defender without a question from her side.
        var record = defender.Wait<M2C_UpdateMonsterPvp>().UpdatePvpPlayerData!;
        Assert.Equal((defender.Id, attacked + 1, Monster), (record.CharacterId, record.DefCnt, record.DefPartyDatas!.Single().MonsterData!.Id));
        Assert.Equal(PvpDefine.MonsterPvpMaxOpponentCount, record.Opponents!.Length);
    }

    /// <summary>
    /// The folder goes last, because the server keeps its data there.
    /// </summary>
    public void Dispose()
    {
        _client.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// The old connection ends before the clock moves, and the new one begins after it. Only titles
    /// with "arena" are returned, in alphabetical order, so the mail about a fight that was cut off
    /// is not among them.
    /// </summary>
    private string[] ComeBack(int days)
    {
        _client.Dispose();
        _now = _now.AddDays(days);
        _client = new(_server.Address, "ann");
        return [.. _client.Pushed.OfType<M2C_LoadMailList>().Single().Mails.Select(mail => mail.Title).Where(title => title.Contains("arena")).Order()];
    }

    private EditResult Defend(int x = 9, Guid? monster = null) => (EditResult)_client.Ask<M2C_EditMonsterPvpParty>(
        new C2M_EditMonsterPvpParty { PartyType = (byte)PartyType.Def, PvpPartyDatas = [new() { MonsterId = monster ?? Monster, PosX = x, PosY = 5 }] }).result;

    private M2C_BattleStart Start(Guid opponent) => _client.Ask<M2C_BattleStart>(new C2M_BattleStart { battleType = BattleType.MonsterPvp, deferCharacterId = opponent });

    /// <summary>Against the strongest opponent, unless another is named.</summary>
    private M2C_BattleFinish Fight(string result, Guid attacker, Guid? defender = null)
    {
        // The step log starts from the seed in the start's answer and stays empty; its checksum is
        // sent along. As for the result, "1" is a defeat and "2" a win.
        var log = new BattleStepCollection(Start(defender ?? Info.Opponents!.MinBy(opponent => opponent.Rank)!.CharacterId).StepSeed);
        return _client.Ask<M2C_BattleFinish>(new C2M_BattleFinish
        {
            battleType = BattleType.MonsterPvp, pResult = result, StepData = log.ToTransmissionData(), StepCheck = log.CheckSum,
            AtkerMonsterPvpPlayer = new() { PartyDatas = [new() { MonsterId = attacker }] },
        });
    }
}
