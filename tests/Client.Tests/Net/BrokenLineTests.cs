/*
 * Puts a Relay between client and server that asks a function for the fate of each message, and
 * checks that purchases, draws, gifts, battles and chat still count once and reach the player. The
 * helpers Buy, Draw, Claim and Fight each play one deal to its end through the windows, while
 * OrderNotes and OrderDraw stop after the order, so that a test can interfere before the answer.
 * Results are compared with balances read beforehand, and Missed holds the mails that name
 * whatever the player wasn't shown.
 */
using Assets.Modules.Chats;
using Assets.Modules.Coins;
using Assets.Modules.DrawCards;
using Assets.Modules.HeroFrags;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using Assets.Modules.Mails;
using Assets.Modules.Maps;
using Assets.Modules.SecretChat;
using BattleSpace;
using ChatSpace;
using Client.Tests.Battle.Window;
using DrawCardSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.ChatsGameCore;
using GameCore.CoinsGameCore;
using GameCore.DrawCardGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.SecretChatGameCore;
using GameCore.ShopGameCore;
using Norv.Network.Protocols;
using PracticeServer.Players;
using ShopSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Social;
using Vyr.Ui;

namespace Client.Tests.Net;

/// <summary>Whatever a player pays for arrives and is shown, once, however often the line breaks.</summary>
public sealed class BrokenLineTests : BattleFlowTest
{
    private const uint SkipTicket = (uint)ItemDefine.ItemID.SkipTicked;

    /// <summary>
    /// Messages that have met their fate already, as type name and text. Decide fills it under a
    /// lock.
    /// </summary>
    private readonly HashSet<string> _broken = [];
    private Fate _fate;

    /// <summary>A short day, in which every message breaks the line when it comes by for the first time.</summary>
    [Theory]
    [InlineData(Fate.BreaksTheLine)]
    [InlineData(Fate.LosesItsAnswer)]
    [InlineData(Fate.LosesTheEndOfItsAnswer)]
    public void ADayOfBrokenLinesCostsNothing(object fate)
    {
        ComeBackWith(GiveMail);
        // Must be set before the relay exists, as Decide reads it from the first message on.
        _fate = (Fate)fate;
        using var relay = new Relay(Decide);
        // The first login is hit like any other message and fails. Its notice has to be read away
        // before ComeIn tries again.
        Assert.False(LogIn(Account));
        Player.ReadMessage();
        ComeIn();
        // Read after the login and before the first deal; the sums below all build on these three
        // numbers.
        var (money, points, notes) = (Get<CoinManager>().Money, Get<CoinManager>().TotalHavePoint, Notes);

        Buy();
        // The purchase costs 400 and brings 5 notes. The mail adds 3 later, which makes the 8
        // checked after Claim. A purchase carried out twice would show as 800 and 10.
        Assert.Equal((money - 400, notes + 5), (Get<CoinManager>().Money, Notes));
        Draw();
        Assert.Equal(points - 50, Get<CoinManager>().TotalHavePoint);
        Claim();
        Assert.Equal(notes + 8, Notes);
        var won = Fight();
        Assert.Equal(money - 400 + won, Get<CoinManager>().Money);

        // Guards against a day on which nothing broke: each of these kinds must have met the fate
        // at least once. An entry begins with the type name, so the part before the first blank is
        // enough.
        Assert.Superset(
            new HashSet<string> { nameof(C2M_ClientLogin), nameof(C2M_BuyShopProduct), nameof(C2M_DrawCard), nameof(C2M_GetMailItem), nameof(C2M_BattleStart), nameof(C2M_BattleFinish) },
            _broken.Select(message => message.Split(' ')[0]).ToHashSet());
        AssertServerAgrees();
    }

    /// <summary>
    /// The tunnel begins with the claim: its answer is lost, and from then on each login breaks the
    /// line until the player asks for another try.
    /// </summary>
    [Fact]
    public void AnAnswerIsShownHoweverLongTheServerIsOutOfReach()
    {
        ComeBackWith(GiveMail);
        var isInTunnel = false;
        using var relay = new Relay(message =>
        {
            isInTunnel |= message is C2M_GetMailItem;
            // A claim that is sent again would lose its answer again and lead back into the
            // tunnel. So the gifts can appear only if the answer to the first claim is delivered
            // after the login.
            return message is C2M_GetMailItem ? Fate.LosesItsAnswer : isInTunnel && message is C2M_ClientLogin ? Fate.BreaksTheLine : Fate.Arrives;
        });
        ComeIn();
        var notes = Notes;
        Claim(meanwhile: () =>
        {
            Assert.StartsWith("The server can't be reached.", Player.Read(Player.Await<AlertYesNo>(), "Message"));
            // The way must be free before the button is pressed, since the press starts the next
            // try.
            isInTunnel = false;
            Player.Press<AlertYesNo>("OKClickBtn");
        });
        Assert.Equal(notes + 3, Notes);
    }

    /// <summary>The game ends before the answers come, and no session is left to go on with.</summary>
    [Fact]
    public void WhatNobodyHasSeenIsNamedAtTheNextLogin()
    {
        var isOver = false;
        using var relay = new Relay(message =>
        {
            isOver |= message is C2M_DrawCard;
            // Only logins that resume the session are cut. The fresh login of ComeIn has Reconnect
            // unset and gets through.
            return message is C2M_DrawCard ? Fate.LosesItsAnswer : isOver && message is C2M_ClientLogin { Reconnect: true } ? Fate.BreaksTheLine : Fate.Arrives;
        });
        ComeIn();
        var known = Get<HeroManager>().GetAll().Select(hero => hero.SettingId).ToArray();
        OrderDraw("SpOneDrawBtn");
        // From here on the draw's answer is known to be lost; leaving earlier could let it arrive
        // after all.
        Player.WaitFor(() => Get<Vyr.SignIn.Reconnector>().IsReconnecting);

        // Nobody goes on to restore the line, which would cut the one of the next login.
        Get<LoadingCanvas>().LeavingForTitle.Raise();
        ComeIn();
        var mail = Assert.Single(Missed);
        // Yields the name of the new hero, or nothing if the hero drawn was owned before. In that
        // case the mail has to speak of keepsakes instead.
        var drawn = Get<HeroManager>().GetAll().ExceptBy(known, hero => hero.SettingId).Select(hero => Settings.Heros.Find(hero.SettingId)!.Name);
        Assert.Contains(drawn.SingleOrDefault() ?? "keepsakes of ", mail.Content);
    }

    [Fact]
    public void TenHeroesOfWhomARestartedServerSaysNothingAreNamedAtOnce()
    {
        // Draws are paid with points, so the record starts with plenty for ten heroes and one more
        // draw later.
        ComeBackWith(record => record.Coins.FreePoint = 5000);
        var (draws, isRestarted) = (0, false);
        // Only the first draw loses its answer. Logins are cut until the new server runs, so the
        // old one gets no chance to repeat what it had answered. Volatile makes the change visible
        // wherever the relay decides.
        using var relay = new Relay(message => message switch
        {
            C2M_DrawCard => ++draws == 1 ? Fate.LosesItsAnswer : Fate.Arrives,
            C2M_ClientLogin when draws > 0 && !Volatile.Read(ref isRestarted) => Fate.BreaksTheLine,
            _ => Fate.Arrives,
        });
        ComeIn();
        var known = Get<HeroManager>().GetAll().Select(hero => hero.SettingId).ToArray();
        // Holds the counts before the draw, as only the increase is a gain.
        var keepsakes = Get<HeroFragManager>().GetAll().ToDictionary(frag => frag.HeroId, frag => frag.Count);
        OrderDraw("MultiDrawBtn");
        Player.WaitFor(() => Get<Vyr.SignIn.Reconnector>().IsReconnecting);
        StopServer();
        RestartServer();
        Volatile.Write(ref isRestarted, true);
        // The new server can't tell the result, so the player is told that the answer is lost and
        // the draw window closes.
        Assert.Equal(Settings.GetString(SharedStrings.AnswerLost), Player.ReadMessage());
        Player.AwaitGone<DrawCardWnd>();

        // Lists the gains as the mail should word them: a new hero by name, keepsakes by name and
        // increase. A count that goes from 10 to 30 gives "×20"; a hero without keepsakes before
        // counts from 0.
        var gains = Get<HeroManager>().GetAll().ExceptBy(known, hero => hero.SettingId).Select(hero => Settings.Heros.Find(hero.SettingId)!.Name)
            .Concat(from frag in Get<HeroFragManager>().GetAll()
                    let more = frag.Count - keepsakes.GetValueOrDefault(frag.HeroId)
                    where more > 0
                    select $"{Settings.Heros.Find(frag.HeroId)!.Name}\u00A0×{more}").ToArray();
        var mail = Assert.Single(Missed);
        Assert.All(gains, gain => Assert.Contains(gain, mail.Content));
        // The mail has as many parts as there are gains, so it names nothing beyond them. This
        // relies on the rest of its text having neither of the two separators.
        Assert.Equal(gains.Length, mail.Content.Split([", ", "; "], StringSplitOptions.None).Length);

        Player.WaitFor(() => Player.CanPress<TopStatusBar>("ToDrawCardBtn"));
        // This draw is shown in its window, so the next login must not add a second mail for it.
        Draw();
        ComeIn();
        Assert.Equal(mail.Content, Assert.Single(Missed).Content);
    }

    /// <summary>The next request may go out before the player has seen the last answer, and a window confirms only what it shows.</summary>
    [Fact]
    public void WhatNoWindowHasShownIsNamedBeforeTheNextIsShown()
    {
        ComeBackWith(record =>
        {
            // The sweep below needs a stage that has been won, here with the rate S.
            record.Stages = [new() { CharacterId = record.Character.Id, StageId = FirstStage, Rate = (byte)BattleRate.S }];
            // Existing tickets are taken out first, so that the item has one entry with a count of
            // 5.
            record.Items = [.. record.Items.Where(item => item.SettingId != SkipTicket), new(record.Character.Id, SkipTicket, 5)];
        });
        // The requests go straight to the managers, so no window is open that could show the
        // answers.
        Get<MapManager>().SendBattleSkip(FirstStage, 2, 0, []);
        // Not each pool offers a single draw; those without one have 0 here.
        var pool = Get<DrawCardManager>().GetDrawCards().First(pool => pool.SpOneDrawShops != 0);
        Get<DrawCardManager>().SendDrawCard(DrawCardType.SP_ONE_DRAW, pool.UniqueId, pool.SpOneDrawShops, false);
        Player.WaitFor(() => Missed.Length == 1);
        // One mail is there by now, and the battle brings the second before its own result is
        // shown. The contents are sorted because the order of the mails doesn't matter.
        Fight();
        Assert.Equal(["You have summoned", "You have swept"], Missed.Select(mail => string.Join(' ', mail.Content.Split(' ')[..3])).Order());
        ComeIn();
        // Another login must not name the same things again.
        Assert.Equal(2, Missed.Length);
    }

    [Fact]
    public void ALineThatHoldsButBringsNothingIsRenewed()
    {
        ComeBackWith(GiveMail);
        var claims = 0;
        // Only the first claim vanishes, and the line stays up, so the client has to notice the
        // silence by itself. The second claim ends the matter: two were sent, yet the gifts count
        // once.
        using var relay = new Relay(message => message is C2M_GetMailItem && ++claims == 1 ? Fate.Vanishes : Fate.Arrives);
        ComeIn();
        var notes = Notes;
        Claim();
        Assert.Equal((2, notes + 3), (claims, Notes));
    }

    [Fact]
    public void AWordStaysInTheLineUntilItHasArrivedOnce()
    {
        // Far enough for an invitation, which can be answered.
        ComeBackWith(record => record.Character.MainTalkFlag = 104);
        var sends = 0;
        // Counts both kinds of chat messages together and swallows the first, third and fifth.
        // Each word therefore needs two sends, which makes 4 for the two words said below.
        using var relay = new Relay(message => message is C2M_SendWorldChat or C2M_AddSecretChat && ++sends % 2 == 1 ? Fate.Vanishes : Fate.Arrives);
        ComeIn();
        // Real time follows the time of the game, so whatever a test lets pass also counts for
        // waits measured in real time.
        Clock.RealTimeSource = () => Clock.UnscaledTime;
        Player.Press<TopStatusBar>("ChatBtn");
        Say(Player.Await<ChatWorldPage>(), "Is anybody there?");

        Player.PressTab(Spot.In<ChatWnd>("TabBox"), 1);
        Player.Press(Player.Await<ChatSecretObj>());
        Say(Player.Await<ChatSecretPage>(), "Are you?");
        var talks = Get<SecretChatManager>();
        var talk = Assert.Single(talks.GetSecrets(Character.Id));
        // The words went out twice but may stand in each talk only once.
        Assert.Single(talks.GetSecretChats(talk.Id), chat => chat.Sender == Character.Id);
        Assert.Single(Get<ChatManager>().GetShowWorldChats.Values, chat => chat.Sender == Character.Id);
        Assert.Equal(4, sends);

        // Meanwhile the same words may be meant for somebody else.
        var page = Player.Await<ChatSecretPage>();
        var line = Spot.In(page, "InputChat");
        Player.Type(line, "Hello");
        // This is the fifth send, so it vanishes at first. While it is under way the page turns to
        // another talk, where the same word is typed.
        Player.Press(page, "SendBtn");
        page.OpenSecretChatPage(Guid.NewGuid(), "Ben");
        Player.Type(line, "Hello");
        // The first talk then holds "Are you?" and "Hello". That arrival must not clear the line,
        // which now belongs to the talk with Ben.
        Player.WaitFor(() => talks.GetSecretChats(talk.Id).Count(chat => chat.Sender == Character.Id) == 2);
        // Leaves time for a late clearing to show itself.
        Player.Pass(1);
        Assert.Equal("Hello", page.Object.Find("InputChat")!.Get<InputField>()!.Text);

        // The second press must not count while the first is on its way.
        static void Say(Component page, string text)
        {
            Player.Type(Spot.In(page, "InputChat"), text);
            Player.Press(page, "SendBtn");
            // The first send has vanished and nothing has come back, so the text must still stand
            // after the second press. It goes only when the words have arrived.
            Player.Pass(5);
            Player.Press(page, "SendBtn");
            var line = page.Object.Find("InputChat")!.Get<InputField>()!;
            Assert.Equal(text, line.Text);
            Player.WaitFor(() => line.Text == "");
        }
    }

    /// <summary>It may take a minute until a dead line is known to have ended.</summary>
    [Fact]
    public void WhatADeadLineHasSwallowedArrivesThoughNobodyWaitsForIt()
    {
        var (isDead, hasEnded) = (false, false);
        using var relay = new Relay(message =>
        {
            // The change of the description starts the silence and is swallowed itself. All else
            // vanishes as well, until an echo breaks the line; after that everything arrives, the
            // new login included.
            isDead |= message is C2M_ChangeCharacterData;
            if (!isDead || hasEnded)
                return Fate.Arrives;
            hasEnded = message is C2M_Echo;
            return hasEnded ? Fate.BreaksTheLine : Fate.Vanishes;
        });
        ComeIn();
        Character.SendChangeStatus(ChangeDataType.ChangeDescription, "Lamplighter", 0);
        Player.Pass(60);
        Network.SendProtocol(new C2M_Echo { Content = "Is anybody there?" });
        // The test never sends the change a second time, so the description can come only from the
        // client repeating it on the new line.
        Player.WaitFor(() => Character.Description == "Lamplighter");
    }

    [Fact]
    public void ASlowServerMayAnswerWhileThePlayerIsAskedWhetherToWait()
    {
        ComeBackWith(GiveMail);
        var isSilent = false;
        // During the silence everything vanishes, whatever its kind, so a new line wouldn't help
        // either.
        using var relay = new Relay(_ => Volatile.Read(ref isSilent) ? Fate.Vanishes : Fate.Arrives);
        ComeIn();
        var notes = Notes;
        Clock.RealTimeSource = () => Clock.UnscaledTime;
        Volatile.Write(ref isSilent, true);
        var before = Clock.UnscaledTime;
        Claim(meanwhile: () =>
        {
            Player.Await<AlertYesNo>();
            // The question may come neither too early nor too late: between 20 and 40 after the
            // claim on the game's clock.
            Assert.InRange(Clock.UnscaledTime - before, 20, 40);
            Volatile.Write(ref isSilent, false);
            // No button is pressed. The window has to go by itself once the server answers, and
            // the rewards must follow.
            Player.AwaitGone<AlertYesNo>();
        });
        Assert.Equal(notes + 3, Notes);
    }

    /// <summary>
    /// The next server doesn't know what the old one has done, and says so only in an answer that is lost, too. The player, who is
    /// sent to look, finds nothing that was drawn before the purchase.
    /// </summary>
    [Fact]
    public void NothingIsRepeatedToAServerThatHasForgotten()
    {
        // The guards of the relay also count. Each purchase raises requests; logins rises only
        // once the new server runs, so its first login loses the answer and the second gets
        // through.
        var (requests, logins, isRestarted) = (0, 0, false);
        using var relay = new Relay(message => message switch
        {
            C2M_BuyShopProduct when ++requests > 0 => Fate.LosesItsAnswer,
            C2M_ClientLogin when requests > 0 => !Volatile.Read(ref isRestarted) ? Fate.BreaksTheLine : ++logins == 1 ? Fate.LosesItsAnswer : Fate.Arrives,
            _ => Fate.Arrives,
        });
        ComeIn();
        var money = Get<CoinManager>().Money;
        OrderNotes();
        Player.WaitFor(() => Get<Vyr.SignIn.Reconnector>().IsReconnecting);
        StopServer();
        RestartServer();
        Volatile.Write(ref isRestarted, true);
        Player.Await<AlertMessage>();
        // The price is already gone from the status bar while the message is still open, so the
        // player can see that the purchase went through.
        Assert.Equal($"{money - 400:N0}", Player.Read<TopStatusBar>("ResMoney"));
        Assert.Equal(Settings.GetString(SharedStrings.AnswerLost), Player.ReadMessage());
        Player.AwaitGone<ShopWnd>();
        Player.WaitFor(() => Player.CanPress<TopStatusBar>("MailBtn"));
        // One request in all, and the price paid once: the client hasn't sent the purchase again
        // to the new server.
        Assert.Equal((1, $"{money - 400:N0}"), (requests, Player.Read<TopStatusBar>("ResMoney")));
    }

    private static MailData[] Missed => [.. Get<MailManager>().GetAll(mail => mail.Title == "In case you missed it")];

    /// <summary>
    /// Item 101 is both what OrderNotes buys and what the mail of GiveMail holds, so one count
    /// covers both.
    /// </summary>
    private static int Notes => (int)Get<ItemManager>().GetItemCount(101);

    protected override void Release()
    {
        base.Release();
        // Broken and refused connections report errors that belong to these tests, so both kinds
        // are forgiven for the whole class.
        Forgive("HandleSocketError", "Connect fail");
    }

    private static void OrderNotes()
    {
        // Opens the shop directly and gives it two steps to fill, then orders the first item of
        // the first shop. It doesn't wait for an answer.
        var shop = WindowHost.Open<ShopWnd>()!;
        Step(2);
        Player.Press(shop.Object.GetBelow<ShopObj>()!.Object.GetBelow<ItemSpace.ItemObj>()!);
        Player.Press<AlertBuyShop>("OKBtn");
    }

    private static void Buy()
    {
        OrderNotes();
        Assert.StartsWith("A pleasure", Player.ReadMessage());
        Player.Press<TopStatusBar>("ReturnBtn");
        // Waits until the window is gone, so that the next deal starts from the hub.
        Player.AwaitGone<ShopWnd>();
    }

    private static void OrderDraw(string button)
    {
        Player.Press<TopStatusBar>("ToDrawCardBtn");
        // The window takes no orders while it is animated. The second group is the one used, so
        // there must be at least two.
        Player.WaitFor(() => DrawCardWnd.Instance is { AnimationLock: false });
        Player.Press(Player.All<DrawCardGroupObj>()[1]);
        Player.Press<DrawCardWnd>(button);
        Player.Press<DrawCheckAlert>("OKBtn");
    }

    private static void Draw()
    {
        OrderDraw("SpOneDrawBtn");
        var window = DrawCardWnd.Instance!;
        // Pressing on skips the animation until the result stands; how many presses that takes
        // doesn't matter.
        Player.PressUntil(Spot.In(window, "NextPartBtn"), () => window.DrawCardResult.Alive());
        var drawn = Assert.Single(window.DrawCardResult!.ResultHeroObjs).ResultHero.HeroId;
        // Looks for the hero among those owned, not among new ones, as a draw may bring somebody
        // known.
        Assert.Contains(Get<HeroManager>().GetAll(), hero => hero.SettingId == drawn);
        Player.PressUntil(Spot.In(window.DrawCardResult, "OkBtn"), () => !window.DrawCardResult.Alive());
        Player.WaitFor(() => !window.AnimationLock);
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.WaitFor(() => DrawCardWnd.Instance == null);
    }

    /// <summary>
    /// Puts a single mail with 3 of item 101 in place of any others, so Claim needn't choose and
    /// the server check can expect exactly one.
    /// </summary>
    private static void GiveMail(PlayerRecord record) => record.Mails =
    [
        new MailData { Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, MailGifts = [new() { giftType = (byte)MailGiftData.GiftType.Item, TargetSettingId = 101, TargetValue = 3 }] },
    ];

    private static void Claim(Action? meanwhile = null)
    {
        Player.Press<TopStatusBar>("MailBtn");
        Player.Press(Player.Await<MailObj>(), "GetGiftButton");
        // Runs after the gift was asked for and before its rewards are awaited, which is where a
        // test can deal with questions about the line.
        meanwhile?.Invoke();
        Player.Await<AlertRewardList>().Close();
        WindowHost.Find<MailWnd>()!.Close();
        Player.AwaitGone<MailWnd>();
    }

    /// <returns>The money that the player was shown to have won.</returns>
    private static int Fight()
    {
        // Starting a battle needs a component that asks and waits for the answer, so one is made
        // just for this.
        new SceneObject("Starter").Add<Starter>().Begin();
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        Launch();
        var answer = Finish(() => Defeat(Board.GetEnemyBattleUnitList));
        // The answer alone isn't enough; the player must also be shown the result.
        Player.WaitFor(() => ResultScreen.Alive());
        return answer.GetMoney;
    }

    /// <summary>Each message has a first time; what speaks of the line itself has none.</summary>
    private Fate Decide(ProtocolBase message)
    {
        if (message is C2M_Echo or C2M_DisconnectClient)
            return Fate.Arrives;
        // Add is true only for a text that is new. The first "C2M_DrawCard ..." meets _fate, the
        // same text sent again arrives, and one with other contents has a first time of its own.
        lock (_broken)
            return _broken.Add($"{message.GetType().Name} {message}") ? _fate : Fate.Arrives;
    }

    private void AssertServerAgrees()
    {
        // The client's view has to be read before the line is lost and the record is taken from
        // the server.
        var mine = (Get<CoinManager>().Money, Get<CoinManager>().TotalHavePoint, Notes);
        var heroes = Get<HeroManager>().GetAll().Select(hero => hero.SettingId).Order().ToArray();
        PlayerRecord? record = null;
        LoseLine(saved => record = saved);
        // The client shows paid and free points as one total, so the server's two numbers are
        // added up.
        Assert.Equal(mine, (record!.Coins.Money, record.Coins.Point + record.Coins.FreePoint, (int)record.Items.Single(item => item.SettingId == 101).Count));
        Assert.Equal(heroes, record.Heros.Select(hero => hero.SettingId).Order());
        // One victory, one clear: a repeated finish that counted again would make it 2.
        Assert.Equal(1u, record.Stages.Single(stage => stage.StageId == FirstStage).ClearCnt);
        Assert.True(Assert.Single(record.Mails).IsGet);
    }

    private sealed class Starter : GameComponent
    {
        public void Begin() => Ask<M2C_BattleStart>(() => Service<MapManager>().SendBattleStart(FirstStage, BattleType.Normal));
    }
}
