/*
 * Checks who is recognised at sign-in and what a login brings, above all when the server restarts
 * or its saved players are damaged, missing or locked. The tests start servers one after another
 * on the same PracticeFiles, so what the next one knows must come from disk. Some edit the saved
 * file or its ".good" copy between two servers, others move the clock through files.Now. The login
 * result then tells whether a player was found again.
 */
using Engine.Tests;
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.MailsGameCore;
using GameCore.QuestsGameCore;

namespace Client.Tests.Practice;

public sealed class SignInTests : EngineTest
{
    private readonly PracticeFiles _files = new();

    [Fact]
    public void ANewPlayerArrivesAndIsKnownFromThenOn()
    {
        // One client outlives both servers, so its id and reconnect key can be held against what
        // the second server has read from disk.
        var client = new PracticeClient(TestGameData.Load());
        using (var server = _files.StartServer())
            Assert.Equal(ClientLoginResult.SuccessNew, client.SignIn(server.Address, "ann"));
        var id = client.Character.Id;
        var key = client.Character.ReconnectKey;

        using var restarted = _files.StartServer();
        client.Connect(restarted.Address);
        Assert.Equal(ClientLoginResult.SuccessReconnect, client.SignIn("ann", key, true));
        Assert.Equal(id, client.Character.Id);
        Assert.Equal(ClientLoginResult.Success, client.SignIn(restarted.Address, "ann"));
        // The key lets its holder in without an ordinary sign-in, so it must not stand readable in
        // the saved file.
        Assert.DoesNotContain(key.ToString(), File.ReadAllText(_files.SavedPlayers));

        client.Connect(restarted.Address);
        // The ordinary sign-in in between has ended the key's use: what gave SuccessReconnect
        // before is now refused.
        Assert.Equal(ClientLoginResult.RejectIsOtherLogin, client.SignIn("ann", key, true));
    }

    [Fact]
    public void TheGameDataFillTheFirstPurse()
    {
        // Sysval 521 sets the money and 522 the free points of a new player.
        using var files = new PracticeFiles(("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='521' sp_val='70'/><sysval id='522' sp_val='8'/>"));
        using var server = files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        var coins = client.Pushed.OfType<M2C_LoadCoin>().Single().CoinData!;
        Assert.Equal((70, 8), (coins.Money, coins.FreePoint));
    }

    [Fact]
    public void AForgottenRewardOfTheFirstDaysComesByMailOnceAndStaysForThirtyDays()
    {
        // '1/20/3' stands for day 1, item 20, three pieces. The old entry 1108 is removed first,
        // so the id appears once.
        using var files = new PracticeFiles(
            ("item.xml", "<item id='20' item_name='Fruit'/>"),
            ("sysval.xml", TestGameData.Least["sysval.xml"].Replace("<sysval id='1108' sp_val='1'/>", "")
                + "<sysval id='1101' sp_val='1/20/3'/><sysval id='1102' sp_val='9/20/5'/><sysval id='1108' sp_val='7'/>"));
        using var server = files.StartServer();
        Assert.Empty(SignIn());
        files.Now = files.Now.AddDays(8);
        // After eight days the reward of day 1 is overdue and comes as (20, 3). That of day 9 is
        // not due and must be missing. The next sign-in finds the same mail and no second one.
        Assert.Equal((20u, 3u), Assert.Single(SignIn()));
        Assert.Single(SignIn());

        // A clock that was wrong for a day takes nothing away; only a second day makes sure.
        var sent = files.Now;
        // Days count from the sending. Two logins on day 40 hide the mail but don't delete it, for
        // on day 1 it is back. Day 31 hides it too, and going back to day 2 restores it each time.
        // Day 31 followed by day 32 makes two different days past the limit, so on day 3 it stays
        // gone.
        foreach (var (day, count) in new[] { (40, 0), (40, 0), (1, 1), (30.4, 1), (31, 0), (2, 1), (31, 0), (2, 1), (31, 0), (32, 0), (3, 0) })
        {
            files.Now = sent.AddDays(day);
            // The day is part of both tuples so that a failure names it.
            Assert.Equal((day, count), (day, SignIn().Count));
        }

        // Signs in anew and returns the gifts of the reward mails as item and amount.
        List<(uint, uint)> SignIn()
        {
            using var client = new PlainClient(server.Address, "ann");
            return [.. client.Pushed.OfType<M2C_LoadMailList>().Single().Mails.Where(mail => mail.Title == "Rewards you had not claimed")
                .SelectMany(mail => mail.MailGifts).Select(gift => (gift.TargetSettingId, gift.TargetValue))];
        }
    }

    [Fact]
    public void SavedPlayersThatCannotBeReadAreKeptAside()
    {
        // The text breaks off in the middle of a record, as after an interrupted write.
        File.WriteAllText(_files.SavedPlayers, "[{ \"AccountName\": ");
        using var server = _files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        Assert.Equal(ClientLoginResult.SuccessNew, client.Login.Result);
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(_files.SavedPlayers)!, "*.damaged"));
        // The first server is still running here, so a second one on the same folder must be
        // turned away.
        Assert.Contains("in use", Assert.Throws<IOException>(() => _files.StartServer()).Message);
    }

    [Fact]
    public void AFolderThatIsNotThePlayersIsNamedWithWhatHelps()
    {
        // What is refused to everybody, whatever their rights.
        Directory.CreateDirectory(_files.SavedPlayers + ".lock");
        // A folder with the lock file's name can't be opened as a file, so the start fails.
        var message = Assert.Throws<IOException>(() => _files.StartServer()).Message;
        Assert.StartsWith("Your game can't be saved.\nThis folder is read-only, or not yours:\n", message);
    }

    [Theory]
    [InlineData("\"Money\":", "\"Money\":\"lots\",\"Was\":")]
    [InlineData("\"Items\":[", "\"Items\":[null],\"Was\":[")]
    [InlineData("\"Character\":", "\"Character\":null,\"Was\":")]
    [InlineData("\"Players\":[", "\"Players\":")]
    public void DamageCostsNobodyElseAnythingAndIsMendedFromTheCopy(string good, string bad)
    {
        // The first run creates both players and leaves a saved file to damage.
        Assert.Equal([ClientLoginResult.SuccessNew, ClientLoginResult.SuccessNew], SignInBoth());
        var draft = _files.SavedPlayers + ".left.draft";
        File.WriteAllText(draft, "");
        Damage();
        // With the copy in place both are found again, even ann, whose record was hit. The start
        // also clears away the leftover draft.
        Assert.Equal([ClientLoginResult.Success, ClientLoginResult.Success], SignInBoth());
        Assert.False(File.Exists(draft));

        Damage();
        File.Delete(_files.SavedPlayers + ".good");
        // Without the copy, damage inside ann's record costs only her progress. Damage to the
        // "Players" list makes the whole file unreadable, so ben is new as well.
        var isWholeFile = good.Contains("Players");
        Assert.Equal([ClientLoginResult.SuccessNew, isWholeFile ? ClientLoginResult.SuccessNew : ClientLoginResult.Success], SignInBoth());

        void Damage()
        {
            // The search starts at ann's name, so ben's record stays whole. "Was" takes over the
            // old value and keeps the JSON readable: "Money":50 becomes "Money":"lots","Was":50.
            // The "Players" case loses its opening bracket instead, which breaks the file. The
            // text to replace must occur after the starting point, or the slicing throws.
            var text = File.ReadAllText(_files.SavedPlayers);
            var at = text.IndexOf(good, good.Contains("Players") ? 0 : text.IndexOf("\"AccountName\":\"ann\""));
            File.WriteAllText(_files.SavedPlayers, text[..at] + bad + text[(at + good.Length)..]);
        }

        List<ClientLoginResult> SignInBoth()
        {
            using var server = _files.StartServer();
            using PlainClient ann = new(server.Address, "ann"), ben = new(server.Address, "ben");
            // Leaving the method disposes both clients and then the server, so the files are free
            // for the next step.
            return [ann.Login.Result, ben.Login.Result];
        }
    }

    [Theory]
    [InlineData(false, ClientLoginResult.Success)]
    [InlineData(true, ClientLoginResult.SuccessNew)]
    public void PlayersAreBackFromTheCopyWhenTheirFileIsGone(bool isCopyDamaged, ClientLoginResult expected)
    {
        using (var server = _files.StartServer())
            new PlainClient(server.Address, "ann").Dispose();
        File.Delete(_files.SavedPlayers);
        // One bracket too many makes the copy invalid JSON, so nothing is left to restore from.
        if (isCopyDamaged)
            File.AppendAllText(_files.SavedPlayers + ".good", "}");
        using var next = _files.StartServer();
        using var ann = new PlainClient(next.Address, "ann");
        Assert.Equal(expected, ann.Login.Result);
        // What can't be read may still be saved by hand.
        Assert.Equal(isCopyDamaged ? 1 : 0, Directory.GetFiles(Path.GetDirectoryName(_files.SavedPlayers)!, "*.damaged").Length);
    }

    /// <summary>Who has neither asked for anything nor seen what the day brings may not have received the login, even if the server has ended since then.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheDayBeginsWithTheLoginThatArrives(bool hasSeen)
    {
        // The first login never counts as received, so the second still begins the day. The second
        // does count, and the third is no longer the first of the day.
        Assert.True(SignIn(arrives: false) && SignIn(arrives: true));
        Assert.False(SignIn(arrives: false));

        bool SignIn(bool arrives)
        {
            using var server = _files.StartServer();
            using var client = new PlainClient(server.Address, "ann");
            // Either sign of life is enough: an echo that carries a session note, or a request
            // such as accepting a quest.
            if (arrives)
                client.Tell(hasSeen ? new C2M_Echo { Content = $"{new SessionNote(0)}" } : new C2M_AcceptQuest());
            return client.Login.FirstLoginToday;
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        _files.Dispose();
    }
}
