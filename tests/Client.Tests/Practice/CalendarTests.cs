/*
 * Time is moved by hand to see what a practice server makes of days, months and zones. The tests
 * change _now and _utcOffset, and the server reads the one through its clock and gets the other
 * when it starts. Servers of one test share a data folder, so a player signs in, leaves, and comes
 * back to the saved record under another time. SignIn does one such visit and returns what was
 * pushed, while tests about a game left open keep a server and a client of their own.
 */
using GameCore.DrawCardGameCore;
using GameCore.ExploresGameCore;
using GameCore.FatigueGameCore;
using GameCore.MailsGameCore;
using GameCore.Tests.Sample;
using GameCore.VitemsGameCore;
using Norv.Network.Protocols;
using PracticeServer;

namespace Client.Tests.Practice;

/// <summary>Days, months and time zones with the sample's game data, whose days begin at 5:00.</summary>
public sealed class CalendarTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("calendar").FullName;
    private DateTime _now = new(2026, 10, 31, 20, 0, 0);
    private TimeSpan _utcOffset;

    /// <summary>
    /// Each use builds new options. The clock reads _now at every call, so a running server follows
    /// a change at once, but the offset is copied here, so a change of _utcOffset needs a new
    /// server.
    /// </summary>
    private PracticeServerOptions Options => new() { SettingPath = SampleData.Tables, DataFolder = _folder, UtcOffset = _utcOffset, Clock = () => _now };

    /// <summary>From Tokyo to Los Angeles and back, and as summer time ends. Old records don't know where they were written.</summary>
    [Theory]
    [InlineData(9, -8, true)]
    [InlineData(-8, 9, true)]
    [InlineData(-4, -5, true)]
    [InlineData(9, 9, false)]
    public void AnHourStaysAnHourWhereverThePlayerComesBack(int from, int to, bool isKnown)
    {
        _utcOffset = TimeSpan.FromHours(from);
        SignIn();
        // The saved record is edited between two visits, while no server is running. Stamina is
        // due in 60 and 50 minutes and the exploration in 40.
        SavedPlayer.Change(Options, "ann", record =>
        {
            (record.Fatigue.APTime, record.Fatigue.BPTime) = (_now.AddMinutes(60), _now.AddMinutes(50));
            record.Explores = [new() { Id = Guid.NewGuid(), ExploreType = 3, FinishTime = _now.AddMinutes(40) }];
            if (!isKnown)
                record.UtcOffset = null;
        });

        // Ten minutes really pass, and the wall clock also jumps by the difference of the zones:
        // from 9 to -8 it goes from 20:00 to 03:10 of the same day. The times must move along, so
        // that 50, 40 and 30 minutes remain. Without a known offset they are left as they are,
        // which is right in the case where the zone stays the same.
        _now += TimeSpan.FromMinutes(10) + TimeSpan.FromHours(to - from);
        _utcOffset = TimeSpan.FromHours(to);
        var back = SignIn();
        var stamina = back.OfType<M2C_LoadFatigue>().Single().Fatigue!;
        var exploration = back.OfType<M2C_LoadExploreList>().Single().ExploreDatas.Single();
        Assert.Equal((50, 40, 30), (MinutesTo(stamina.APTime), MinutesTo(stamina.BPTime), MinutesTo(exploration.FinishTime)));

        double MinutesTo(DateTime time) => (time - _now).TotalMinutes;
    }

    [Fact]
    public void AJourneyToTheEastBreaksNoRowOfDays()
    {
        _utcOffset = TimeSpan.FromHours(-8);
        SignIn();
        // 20 hours later it is the morning after next in Tokyo.
        _now += TimeSpan.FromHours(20 + 17);
        _utcOffset = TimeSpan.FromHours(9);
        using var server = PracticeServerHost.Start(Options);
        using var client = new PlainClient(server.Address, "ann");
        // The local time goes from 31 October 20:00 to 2 November 09:00, so 1 November never came
        // for this player. The row still goes on to 2, where a count by dates alone would start
        // anew.
        Assert.Equal(2, (int)client.Login.CharacterData!.ContinueLoginCount);
    }

    /// <summary>The game is left open, asks for something once a day, and is closed before it signs in again. Then it does so late, and by a clock that is put back.</summary>
    [Fact]
    public void ADayIsPaidOnceToThoseWhoOnlyGoOn()
    {
        using var server = PracticeServerHost.Start(Options);
        using (var open = new PlainClient(server.Address, "ann"))
        {
            for (var day = 0; day < 3; day++)
            {
                // The login brings the first gift and each new day one more. Asking twice shows
                // that the second question of a day adds none.
                Assert.Equal(1 + day, CountGifts(open));
                Assert.Equal(1 + day, CountGifts(open));
                _now = _now.AddDays(1);
            }
            Assert.Equal(4, CountGifts(open));
        }

        // From 3 November 20:00 the clock goes to 21:00, back to 01:00, which still belongs to 2
        // November, and again to 20:00. All these days were paid while the game was open, so the
        // gifts and both login counts stay at 4.
        foreach (var hours in new[] { 1, -20, 19 })
        {
            _now = _now.AddHours(hours);
            using var back = new PlainClient(server.Address, "ann");
            Assert.Equal((4, 4, 4), (back.Login.CharacterData!.ContinueLoginCount, back.Login.CharacterData.TotalLoginCount, CountGifts(back)));
        }

        int CountGifts(PlainClient client) => client.Ask<M2C_LoadMailList>(new C2M_LoadMailList()).Mails.Length;
    }

    /// <summary>It is wrong twice, by forty days, while the game stays open.</summary>
    [Fact]
    public void AWrongClockTakesNoLettersFromThoseWhoOnlyGoOn()
    {
        using var server = PracticeServerHost.Start(Options);
        using var client = new PlainClient(server.Address, "ann");
        var letter = Assert.Single(Load()).Id;
        foreach (var days in new[] { 40, -40, 40, -40 })
        {
            _now = _now.AddDays(days);
            // Forty days ahead the letter isn't listed, and once the clock is right again it is
            // back. An outdated letter may therefore be held back but not deleted.
            Assert.Equal(days < 0, Load().Any(mail => mail.Id == letter));
        }

        MailData[] Load() => client.Ask<M2C_LoadMailList>(new C2M_LoadMailList()).Mails;
    }

    [Theory]
    [InlineData("2027-02-01 04:59", 1)]
    [InlineData("2027-02-01 05:00", 2)]
    [InlineData("2027-02-28 23:00", 2)]
    public void ASummonsOfTheMonthTurnsWithTheDay(string now, int month)
    {
        _now = DateTime.Parse(now);
        var draw = SignIn().OfType<M2C_LoadDrawCard>().Single().DrawCards.First(draw => draw.EndTime != default);
        // One minute before 5:00 on 1 February still belongs to January's summons. The expected
        // end is built from month + 1, so a case for December would need another way to write it.
        Assert.Equal((new DateTime(2027, month, 1, 5, 0, 0), new DateTime(2027, month + 1, 1, 5, 0, 0)), (draw.StartTime, draw.EndTime));
    }

    /// <summary>Bought at 20:00, and again as soon as it may be. An hour beyond 24 is one of the next night.</summary>
    [Theory]
    [InlineData(19, 19, 1), InlineData(21, 21, 1), InlineData(1, 1, 1), InlineData(25, 21, 1)]
    [InlineData(21, 21, 2)]
    public void ACardForThirtyDaysPaysThirtyTimesAtWhateverHourThePlayerComes(int hour, int nextHour, int cards)
    {
        var (firstDay, bought) = (_now.Date, 0);
        HashSet<Guid> gifts = [];
        using var server = PracticeServerHost.Start(Options);
        // Three visits more than the paid days show that the gifts stop after 30 for each card.
        for (var day = 0; day < (30 * cards) + 3; day++)
        {
            using var client = new PlainClient(server.Address, "ann");
            if (bought < cards && client.Ask<M2C_GetVitem>(new C2M_GetVitem { CardNo = "BUY11" }).result == M2C_GetVitem.Result.Success)
                bought++;
            // Letters stay in the box over several visits, so they are gathered by id and each
            // counts once. The gift's value 40 tells the card's letters from others.
            gifts.UnionWith(client.Ask<M2C_LoadMailList>(new C2M_LoadMailList()).Mails.Where(mail => mail.MailGifts.Any(gift => gift.TargetValue == 40)).Select(mail => mail.Id));
            // The hour is added to a date counted from the first day, not to the last visit. With
            // 25 and 21 the second visit is on 2 November at 01:00, which still belongs to 1
            // November, and the third at 21:00 the same date.
            _now = firstDay.AddDays(day + 1).AddHours(day % 2 == 0 ? hour : nextHour);
        }

        Assert.Equal((cards, 30 * cards), (bought, gifts.Count));
    }

    /// <summary>Cards once ended at midnight, and such a card's owner comes after that.</summary>
    [Fact]
    public void AnOldCardPaysForItsLastDayAtNightToo()
    {
        using (var server = PracticeServerHost.Start(Options))
        using (var client = new PlainClient(server.Address, "ann"))
            client.Ask<M2C_GetVitem>(new C2M_GetVitem { CardNo = "BUY11" });
        // The end is put at midnight before 2 November. The visit at 01:00 comes after it but
        // belongs to 1 November, so the second gift is due. At 06:00 a new day has begun, and the
        // number stays 2.
        SavedPlayer.Change(Options, "ann", record => record.IAPShops.Single().ExpireTime = _now.Date.AddDays(2));
        foreach (var hour in new[] { 1, 6 })
        {
            _now = new(2026, 11, 2, hour, 0, 0);
            Assert.Equal(2, SignIn().OfType<M2C_LoadMailList>().Single().Mails.Count(mail => mail.MailGifts.Any(gift => gift.TargetValue == 40)));
        }
    }

    public void Dispose() => Directory.Delete(_folder, true);

    /// <summary>
    /// One whole visit: the server and the client are closed on return, so the next call starts
    /// from the saved record and with the current offset.
    /// </summary>
    private List<ProtocolBase> SignIn()
    {
        using var server = PracticeServerHost.Start(Options);
        using var client = new PlainClient(server.Address, "ann");
        return client.Pushed;
    }
}
