/*
 * Checks that a hero on the main screen greets when it appears, answers touches with one of its
 * lines, and ignores a touch that comes too soon.
 */
using Client.Tests.Hub;
using GameCore.Tests.Sample;
using Vyr.Engine;
using Vyr.Units;

namespace Client.Tests.Units;

public sealed class HeroSpineObjTests : MainScreenTest
{
    [Fact]
    public void AHeroGreetsAndAnswersWithoutBeingRushed()
    {
        var hero = Layouts.Open<HeroSpineObj>("GUI/Hero/HeroSpineObj", Screen.StatusAreaWnd);
        hero.SetData(10001);
        var words = hero.Object.Find("TalkDialog")!.Get<Text>()!;
        Assert.Equal(Line(2), words.Content);

        var answers = Enumerable.Range(7, 5).Select(Line).ToArray();
        for (var touch = 0; touch < 5; touch++)
        {
            Player.Press(hero, "Touch");
            Assert.Contains(words.Content, answers);
            // The text is overwritten as a marker: if the second touch were answered, a real line
            // would replace it.
            words.Content = "rushed";
            Player.Press(hero, "Touch");
            Assert.Equal("rushed", words.Content);
            Pass(1.1f);
        }

        Pass(10);
        Assert.False(hero.Look.Talks);
    }

    private static string Line(int number) => SampleData.Settings.Dialog.Find((uint)(100010000 + number))!.Content;
}
