/*
 * Drives the three ways a hero is drawn: the small dropping figure, the portrait with its
 * expressions, and the event host that talks. Each test opens a layout on the screen of
 * MainScreenTest, feeds it data and then advances frames with Step or Pass, since loading, fading
 * and blinking only happen as frames go by. Portrait opens the common portrait layout, and Changes
 * counts how often a described look differs from one frame to the next.
 */
using System.Numerics;
using Client.Tests.Hub;
using Engine.Tests;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.Tests.Sample;
using Vyr.Engine;
using Vyr.Units;

namespace Client.Tests.Units;

public sealed class FigureTests : MainScreenTest
{
    private static HeroSetting Rowan => SampleData.Settings.Heros.Find(10001u)!;

    [Fact]
    public void TheSmallFigureDropsInOnceItIsSeenAndFinishesEachFadeOnce()
    {
        // The figure starts inactive and at half scale, so data and state are set before anyone
        // can see it. The drop must wait for activation.
        var figure = Layouts.Open<ImageHeroAni>(ImageHeroAni.Layout, Screen.Object);
        (figure.Object.LocalPosition, figure.Object.LocalScale, figure.Object.Active) = (Vector3.Zero, new Vector3(0.5f), false);
        // Without data there is no animation to measure, and -1 says so.
        Assert.Equal(-1, figure.GetAnimationLength(ImageHeroAni.AniState.Show));
        figure.SetData(SampleData.Settings.Monsters.First());
        // The second SetData overtakes the first before any frame has run. Only one child with an
        // Animator may remain, or two figures would stand on top of each other.
        figure.SetData(Rowan);
        figure.SetAniState(ImageHeroAni.AniState.Show);
        Step(3);
        Assert.Single(figure.Object.Children, child => child.Get<Animator>() != null);

        figure.Object.Active = true;
        // The height is read right after activation, so the drop starts at about 100 and has
        // barely moved. Half a second later it rests at 0 and the state has gone on to Wait.
        Assert.Equal((99.98f, "jf-2"), (MathF.Round(figure.Object.LocalPosition.Y, 2), figure.HeroPic!.Sprite!.Name));
        Step(2);
        Assert.Equal("jf-2", figure.HeroPic.Sprite.Name);
        figure.SetAniState(ImageHeroAni.AniState.Show);
        Pass(0.5f);
        Assert.Equal((0, ImageHeroAni.AniState.Wait, true), (figure.Object.LocalPosition.Y, figure.State, figure.Shadow!.Object.Active));

        var fades = 0;
        figure.RunTweenAlpha(1, 0, 0.1f, 1, () => fades++);
        Pass(0.3f);
        // The second fade brings no callback of its own. The count stays 1 only if the first fade
        // has let go of its callback when it ended.
        figure.RunTweenAlpha(0, 1, 0.1f, 1);
        Pass(0.3f);
        Assert.Equal(1, fades);
    }

    [Fact]
    public void EveryExpressionOfTheSampleHasItsClipsAndBlinksAgainAndAgain()
    {
        var portrait = Portrait();
        portrait.SetPic(Rowan);
        Step(3);
        var figure = portrait.Look.Figure!;
        var names = SampleData.Settings.Heros.SelectMany(hero => hero.ExpressionGroups)
            .SelectMany(group => new[] { group.EyePic1, group.EyePic2, group.MouthPic1, group.MouthPic2, group.BrowPic, group.SpecialPic1, group.SpecialPic2 });
        // Empty names mean that the expression has no such part, so they are skipped. Every other
        // name must exist as a clip in Rowan's figure, whichever hero it comes from.
        Assert.DoesNotContain(names, name => name.Length > 0 && !figure.Has(name));

        // Seventeen seconds are 510 frames. The lower bound shows that the eyes keep moving, the
        // upper one that they do not flicker.
        Assert.InRange(Changes(() => figure.SpriteIn("eyes")!.Name, 17), 4, 18);
        // Setting the eye action and running ten frames must allocate nothing.
        Assert.Equal(0, Garbage.Of(() =>
        {
            portrait.SetEyeAction();
            Step(10);
        }));
    }

    [Fact]
    public void APortraitChangesItsFormWithTheExpression()
    {
        // Smile is made of single pictures, while Sad has IsSpine set and needs a figure. Changing
        // between them makes the portrait swap one way of drawing for the other.
        var hero = new HeroSetting { Id = 10001 };
        hero.ExpressionGroups =
        [
            new() { ExpressType = ExpressionType.Smile, EyePic1 = "eye_open", EyePic2 = "eye_closed", MouthPic1 = "mouth_smile", MouthPic2 = "mouth_talk" },
            new() { ExpressType = ExpressionType.Sad, IsSpine = Solution.YES, BrowPic = "brow_sad", SpecialPic1 = "wt01", SpecialPic2 = "brow_sad" },
        ];
        var (portrait, drawn) = (Portrait(), 0);
        portrait.SetPic(hero, ExpressionType.Sad, ready: () => drawn++);
        Step(3);
        // Asking again for what is already drawn must not report ready a second time, so the count
        // stays at 1.
        portrait.SetPic(hero, ExpressionType.Sad, ready: () => drawn++);
        Step(3);
        Assert.Equal((1, "brow_sad", ""), (drawn, portrait.Look.Figure!.ClipOn(3), portrait.Look.Figure.ClipOn(4)));

        // It lacks this one, so its first stands in.
        portrait.SetPic(hero, ExpressionType.Angry, ready: () => drawn++);
        Step(3);
        // Angry is not in the list, so Smile, the first entry, is drawn. The figure is gone and
        // the pictures are shown instead.
        Assert.Equal((2, null, "Hero_10001 mouth_smile eye_open"), (drawn, portrait.Look.Figure, Shown()));
        Assert.InRange(Changes(Shown, 9), 1, 10);
        portrait.Look.Talks = true;
        Assert.InRange(Changes(Shown, 2), 8, 30);
        (portrait.Look.Talks, portrait.Look.Blinks) = (false, false);
        // With talking and blinking both off, the face must come back at once to the open eye and
        // the resting mouth, without a frame in between.
        Assert.Equal("Hero_10001 mouth_smile eye_open", Shown());

        string Shown() => string.Join(' ', portrait.Object.GetAllBelow<Image>().Where(image => image.Object.IsActiveInScene).Select(image => image.Sprite?.Name));
    }

    [Fact]
    public void AnEventsHostSaysThePagesLineAndAgainAtATouch()
    {
        var host = Layouts.Open<WeeklyActivityHeroSpineObj>(WeeklyActivityHeroSpineObj.Layout, Screen.Object);
        host.SetData(20004);
        host.SetDialog(21, ExpressionType.Angry);
        Step(2);
        Assert.Equal("A gift for every day that you drop by!", host.Object.Find("TalkDialog")!.Get<Text>()!.Content);
        Assert.Equal(("mouth_talk", "anger"), (host.Look.Figure!.ClipOn(2), host.Look.Figure.ClipOn(4)));
        Pass(2);
        Assert.Equal("mouth_shout", host.Look.Figure.ClipOn(2));

        // A touch says the line anew: the mouth is back at its talking clip, and the clip of the
        // angry expression on track 4 is cleared.
        Player.Press(host, "Touch");
        Assert.Equal(("mouth_talk", ""), (host.Look.Figure.ClipOn(2), host.Look.Figure.ClipOn(4)));
    }

    private static CommonHeroPicSet Portrait() => Layouts.Open<CommonHeroPicSet>(CommonHeroPicSet.Layout, Screen.Object);

    /// <summary>
    /// Runs the given seconds at 30 frames each and counts the frames whose look differs from the
    /// one before. Going away and coming back counts as two changes, so one blink with two pictures
    /// adds 2.
    /// </summary>
    private static int Changes(Func<string> look, float seconds)
    {
        var (last, changes) = (look(), 0);
        for (var frame = 0; frame < seconds * 30; frame++)
        {
            Step();
            changes += look() == last ? 0 : 1;
            last = look();
        }

        return changes;
    }
}
