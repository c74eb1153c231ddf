/*
 * Plays the main screen through its top bar and the pages beside the map, and checks what the
 * player sees and hears. The base class signs a sample player in and enters the main scene in its
 * constructor, and xUnit builds a new instance for each test, so they start on the map. Actions
 * take effect over time, hence the Pass calls between a move or press and the checks on it.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Mails;
using Assets.Modules.Tips;
using Engine.Tests;
using GameCore.CoinsGameCore;
using GameCore.MailsGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Ui;

namespace Client.Tests.Hub;

public sealed class HubTests : MainScreenTest
{
    [Fact]
    public void AnIdleHubMakesNoGarbage()
    {
        // All that comes once has come by then.
        Pass(5);
        Assert.Equal(0, Garbage.Of(() => Pass(60)));
    }

    [Fact]
    public void TheBarFollowsTheServer()
    {
        Assert.Equal("1,600,000,000", TextOf("ResMoney"));
        // No time passes between the update and the reading, so the bar has to change within the
        // call. The total adds both kinds of points: 1 + 2 = 3.
        Get<CoinManager>().UpdateCoinData(new CoinData { Money = 1234567, Point = 1, FreePoint = 2 });
        Assert.Equal(("1,234,567", "3"), (TextOf("ResMoney"), TextOf("ResTotalPoint")));

        Assert.Equal("2", TextOf("MailNum"));
        // Each known mail comes back under its own id but marked as got, so none is left to raise
        // the alert.
        var mails = Get<MailManager>().GetAll().Select(mail => new MailData { Id = mail.Id, IsGet = true }).ToArray();
        Get<MailManager>().Recv(new M2C_UpdateMail { Mails = mails });
        Assert.False(Bar.Object.Find("MailAlert")!.Active);
    }

    [Fact]
    public void TheReturnButtonLastsAsLongAsThereIsAWayBack()
    {
        var button = Bar.Object.Find("ReturnBtn")!;
        var steps = "";
        // The first action sets a second one while it runs, and that one must survive the end of
        // the first. Press one writes "first" and the button stays, press two writes " second" and
        // the button goes, press three finds nothing to run.
        Bar.SetReturnAction(() =>
        {
            steps += "first";
            Bar.SetReturnAction(() => steps += " second");
        });
        Bar.ShowReturnBtn(true);
        Pass(1);
        Bar.PlayReturnAction();
        Assert.True(button.Active);
        Bar.PlayReturnAction();
        Assert.False(button.Active);
        Bar.PlayReturnAction();
        Assert.Equal("first second", steps);
    }

    [Fact]
    public void AnEntryOfTheRoomOpensItsWindowOverTheMap()
    {
        Screen.MoveLeft();
        Pass(1);
        Player.Press(Screen.RoomWnd!, "WarehouseBtn");
        Pass(1);
        Assert.True(Screen.HaveAnotherWnd());
        Assert.False(Bar.MapBtnArea.Active);
        // A single press leads past the room: the window and the room are both gone, and the map
        // has its buttons back.
        Player.Press(Bar, "ReturnBtn");
        Pass(2);
        Assert.False(Screen.HaveAnotherWnd());
        Assert.Null(Screen.RoomWnd);
        Assert.True(Bar.MapBtnArea.Active);
    }

    [Fact]
    public void AButtonIsHeardThoughItsClickTakesItAway()
    {
        Player.Press<TopStatusBar>("ToQuestBtn");
        Assert.False(Player.Sees<TopStatusBar>("ToQuestBtn"));
        Assert.Contains(Player.All<SoundSource>(), sound => sound.Clip?.Name == "click_button");
    }

    [Fact]
    public void APopUpOfTheBarLeavesThePageAlone()
    {
        Screen.MoveLeft();
        Pass(1);
        Player.Press<TopStatusBar>("APAddBtn");
        Pass(1);
        var opened = Scenes.FindComponent<AlertAPRecover>()!;
        Player.Press(opened, "CloseBtn");
        Assert.False(opened.Alive());
        // The room is still the open page, so closing the pop-up must not bring the map's buttons
        // back.
        Assert.False(Bar.MapBtnArea.Active);
    }

    [Fact]
    public void ALockedEntrySaysWhyItIsShut()
    {
        Screen.MoveRight();
        Pass(1);
        // Lowered only after the page is reached, since with 0 the page itself would stay shut and
        // the entry could not be pressed.
        Get<Character>().MainTalkFlag = 0;
        Player.PressInVain(Spot.In(Screen.ScrectAreaWnd!, "GuildBtn"));
        Assert.NotNull(Scenes.FindComponent<AlertMessage>());
        Assert.False(Screen.HaveAnotherWnd());
    }

    [Fact]
    public void NewsOfQuestsComeOneAfterTheOther()
    {
        var tips = Get<TipManager>();
        foreach (var quest in new uint[] { 1001, 99999, 1002 })
            tips.ShowQuests.Enqueue(quest);
        Pass(1);
        // One of the three has left the queue to be shown, and two still wait for their turn.
        Assert.Equal(2, tips.ShowQuests.Count);
        Pass(6);
        Assert.Empty(tips.ShowQuests);
        Assert.Null(tips.QuestTipObj);
    }

    private static string TextOf(string name) => Bar.Object.Find(name)!.Get<Text>()!.Content;
}
