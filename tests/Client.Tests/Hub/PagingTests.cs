/*
 * Moves between the three pages of the main screen, with the room on the left, the map in the
 * middle and the secret area on the right. Drags, taps, direct calls, a new day and a new window
 * size are tried, and the Page property tells where the player has ended up. A move takes time and
 * blocks others until it is over, so the tests pass a second or two before they look.
 */
using System.Numerics;
using Assets.Modules.Characters;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Hub;

public sealed class PagingTests : MainScreenTest
{
    /// <summary>
    /// The way must be longer than 200 to count: from the left side 200 stays on the map while 201
    /// opens the room. To the other side, -200 stays as well and -700 reaches the secret area.
    /// </summary>
    [Theory]
    [InlineData(-600, 200, "map")]
    [InlineData(-600, 201, "room")]
    [InlineData(600, -200, "map")]
    [InlineData(600, -700, "secret")]
    public void ALongDragTakesThePlayerToThePage(float from, float way, string page)
    {
        Player.Drag(Spot.At(from, 0), new Vector2(way, 0));
        Pass(1);
        Assert.Equal(page, Page);
        Assert.Equal(page == "map", Bar.MapBtnArea.Active);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void ADragThatIsCutOffLeavesThePagesFree(bool byANewScene)
    {
        Player.Hold(Spot.At(-600, 0), 0.1f, () =>
        {
            // From -600 to -200 makes 400, enough to turn the page if the finger were lifted now.
            // The cut comes while it is still down, so the drag must be forgotten.
            InputFeed.MoveTo(new Vector2(-200, 0));
            Pass(0.1f);
            if (byANewScene)
                Enter();
            else
                Screen.SetInterfaceAction(false);
        });
        Screen.SetInterfaceAction(true);
        Pass(2);
        Assert.Equal(("map", true, true), (Page, Bar.MapBtnArea.Active, Screen.MapWnd!.MapGraphicRaycaster.BlocksPointer));
        Assert.True(Screen.MoveLeft());
    }

    [Fact]
    public void TapsLeadAllTheWayAroundAndBack()
    {
        var seen = new List<string>();
        // From the map a button leads to the page on its side. On a side page, the button of that
        // side leads back to the map and the other one straight to the opposite page, so left,
        // right, left, left gives room, secret, room, map.
        foreach (var button in new[] { Bar.ToLeftPageBtn, Bar.ToRightPageBtn, Bar.ToLeftPageBtn, Bar.ToLeftPageBtn, Bar.ToRightPageBtn, Bar.ToRightPageBtn })
        {
            // The second press is too early, so it changes nothing.
            Player.PressTwice(button);
            Pass(2);
            seen.Add(Page);
        }

        Assert.Equal(["room", "secret", "room", "map", "secret", "map"], seen);
    }

    [Fact]
    public void AnArrivalActionCanLeadOnToTheNextPage()
    {
        // The move must count as finished before its action runs, or the MoveRight inside would be
        // refused like the one on the next line, which comes during the slide.
        Assert.True(Screen.MoveLeft(() => Assert.True(Screen.MoveRight())));
        Assert.False(Screen.MoveRight());
        Pass(2);
        Assert.Equal("secret", Page);
    }

    /// <summary>A visit before the battle doesn't count.</summary>
    [Theory]
    [InlineData(0, "Win \"Low Tide, High Trouble\", and then visit Lanternfall.")]
    [InlineData(101, "Visit Lanternfall first.")]
    public void TheSecretAreaStaysShutUntilTheStoryOpensIt(uint step, string way)
    {
        Get<Character>().MainTalkFlag = step;
        Player.Drag(Spot.At(600, 0), new Vector2(-600, 0));
        Assert.EndsWith("\n" + way, Player.ReadMessage());
        Pass(1);
        Assert.Equal("map", Page);
        // A refused drag must not leave the screen locked.
        Assert.True(Screen.MoveLeft());
    }

    [Fact]
    public void ANewDayEndsTheVisit()
    {
        // Still the day of the login, so there is nothing to refresh yet.
        Assert.False(Screen.CheckrefershTime());
        Get<ServerTimeManager>().ServerTime = Get<Character>().LoginTime.AddDays(1);
        Player.Press(Bar.ToLeftPageBtn);
        Assert.NotNull(Scenes.FindComponent<AlertMessage>());
        Pass(1);
        Assert.Equal("map", Page);
    }

    [Fact]
    public void APageStaysWhenTheWindowChangesItsSize()
    {
        Screen.MoveLeft();
        Pass(1);
        // The full name is needed because Screen alone means the main screen here. The open room
        // must keep its place after the widening, and the secret area must stay out of sight at
        // 1280.
        Vyr.Engine.Screen.Resize(2400, 1080);
        Pass(0.2f);
        Assert.Equal((120f, 200f), (Screen.StatusAreaScreenDiff, Screen.UIScreenSideWidth));
        Assert.Equal(-5, Screen.RoomAreaTween.Object.LocalPosition.X);
        Assert.Equal(1280, Screen.SecretAreaTween.Object.LocalPosition.X);
    }

    /// <summary>
    /// "map" only means that neither side page is alive; it doesn't look at the map window itself.
    /// </summary>
    private static string Page => Screen.RoomWnd.Alive() ? "room" : Screen.ScrectAreaWnd.Alive() ? "secret" : "map";
}
