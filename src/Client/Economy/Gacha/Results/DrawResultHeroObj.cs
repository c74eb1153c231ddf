using System.Collections;
using Assets.Modules.Battle;
using GameCore.DrawCardGameCore;
using GameCore.HerosGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>One drawn hero. Those whom the player has already turn into keepsakes.</summary>
public sealed class DrawResultHeroObj : GameComponent
{
    private const float FadeTime = 0.25f;

    [Wired(".")] private Button HeroIconBtn = null!;
    [Wired("ResultHero")] private TweenAlpha ResultHeroTwnA = null!;
    [Wired] private HeroHead ResultHeroPic = null!;
    [Wired] private SceneObject NewHero = null!;
    [Wired("FragHero")] private TweenAlpha FragHeroTwnA = null!;
    [Wired] private Image FragHeroIcon = null!;

    public DrawCardResultData ResultHero { get; set; } = null!;

    public void SetObj()
    {
        if (ResultHero.GetSetting(Settings) is not { } hero)
            return;
        ResultHeroPic.Show(hero);
        FragHeroIcon.Load(hero.IconPath());
        var asDrawn = new HeroData(Guid.Empty, Guid.Empty, hero.Id, (int)hero.Rare) { Level = 1 };
        HeroIconBtn.Clicked = () => HeroDetailWithBgWnd.Create(new BHero(Settings, asDrawn, null, null));
    }

    public IEnumerator ShowResult()
    {
        NewHero.Active = ResultHero.IsNew;
        if (ResultHero.IsNew)
            yield break;
        yield return ResultHeroTwnA.RunTweenAni(1, 0, FadeTime, 1, true);
        FragHeroTwnA.Object.Active = true;
        yield return FragHeroTwnA.RunTweenAni(0, 1, FadeTime, 1, true);
    }
}
