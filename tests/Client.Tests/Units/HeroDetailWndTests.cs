/*
 * Walks the portrait of the hero detail window through its full-screen view: it is turned,
 * dragged, enlarged with two fingers and put back. The first owned hero is shown, and the exact
 * world transform taken at the start is what the portrait must return to.
 */
using System.Numerics;
using HeroSpace;
using Vyr.Engine;
using Vyr.Units;

namespace Client.Tests.Units;

public sealed class HeroDetailWndTests : SignedInScreenTest
{
    [Fact]
    public void ThePortraitTakesTheScreenIsDraggedAndComesBack()
    {
        HeroDetailWithBgWnd.Create(OwnedHeroes.GetAll().First());
        var portrait = Player.Await<CommonHeroPicSet>(shown => shown.Look.Figure != null);
        var home = portrait.Object.World;

        // The second press comes while the turn is under way and must not undo it: a second later
        // the portrait stands at 90 degrees.
        Player.PressTwice<HeroDetailWnd>("TurnBtn");
        Player.Pass(1);
        Assert.False(Player.Sees<HeroDetailWnd>("BackBtn"));
        Assert.Equal(90, portrait.Object.WorldAngles.Z, 0.1f);
        var (area, place) = (Player.Await<HeroTurnView>().Object.Find("TurnHeroPicArea")!, portrait.Object.Position);
        Player.Drag(area, new Vector2(120, 0));
        Player.Pass(1);
        Assert.True(portrait.Object.Position.X > place.X);
        Assert.False(Player.Sees<HeroDetailWnd>("BackBtn"));

        var scale = portrait.Object.Parent!.LocalScale.X;
        InputFeed.PutFinger(1, new Vector2(500, 300));
        InputFeed.PutFinger(2, new Vector2(600, 300));
        // The fingers move from 100 to 600 apart, which must add exactly 0.3 to the parent's
        // scale.
        InputFeed.MoveFinger(2, new Vector2(1100, 300));
        Step();
        Assert.Equal(scale + 0.3f, portrait.Object.Parent.LocalScale.X, 0.001f);
        InputFeed.LiftFinger(1);
        InputFeed.LiftFinger(2);

        Player.Press(area);
        Player.Pass(1);
        Assert.Equal(home, portrait.Object.World);
        Player.Press<HeroDetailWnd>("BackBtn");
        Player.AwaitGone<HeroDetailWithBgWnd>();
    }
}
