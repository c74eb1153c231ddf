/*
 * Shows one result of a draw in two stages. DrawCardResult assigns ResultHero, activates the cell
 * and calls SetObj to fill it; after a pause it runs ShowResult as a routine, which marks a new
 * hero or fades a known one into keepsakes.
 */
using System.Collections;
using GameCore.DrawCardGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>One drawn hero. Those whom the player has already turn into keepsakes.</summary>
public sealed class DrawResultHeroObj : GameComponent
{
    private const float FadeTime = 0.25f;

    /// <summary>What is left of a card that has turned into keepsakes: enough to tell whose they are.</summary>
    private const float Faded = 0.8f;

    [Wired(".")] private Button HeroIconBtn = null!;
    [Wired("ResultHero")] private TweenAlpha ResultHeroTwnA = null!;
    [Wired] private SummonCard ResultHeroPic = null!;
    [Wired] private SceneObject NewHero = null!;
    [Wired("FragHero")] private TweenAlpha FragHeroTwnA = null!;
    [Wired] private Image FragHeroIcon = null!;
    [Wired] private Text FragCount = null!;

    public DrawCardResultData ResultHero { get; set; } = null!;

    public void SetObj()
    {
        // A hero missing from the settings leaves the cell unfilled and without a click action.
        if (ResultHero.GetSetting(Settings) is not { } hero)
            return;
        ResultHeroPic.Show(hero);
        FragHeroIcon.Load(hero.IconPath());
        FragCount.Content = SummonStage.DescribeKeepsakes(hero);
        HeroIconBtn.Clicked = () => HeroDetailWithBgWnd.Create(hero.GetAsJoining(Settings));
    }

    public IEnumerator ShowResult()
    {
        NewHero.Active = ResultHero.IsNew;
        if (ResultHero.IsNew)
            yield break;
        // The fades run in turn: the card goes from 1 to 0.8, and only then do the keepsakes come
        // up from 0 to 1.
        yield return ResultHeroTwnA.RunTweenAni(1, Faded, FadeTime, 1, true);
        FragHeroTwnA.Object.Active = true;
        yield return FragHeroTwnA.RunTweenAni(0, 1, FadeTime, 1, true);
    }
}
