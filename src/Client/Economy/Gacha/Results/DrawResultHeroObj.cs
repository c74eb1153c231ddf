using System.Collections;
using GameCore;
using GameCore.DrawCardGameCore;
using Vyr.Engine;
using Vyr.Ui.Tweens;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>One drawn hero. Those whom the player has already turn into keepsakes.</summary>
public sealed class DrawResultHeroObj : Component
{
    private const float FadeTime = 0.25f;

    private readonly GameSettingContext Settings = GData.Instance.GetRequiredService<GameSettingContext>();

    [Wired] private Atlas IconAtlas = null!;
    [Wired("ResultHero")] private TweenAlpha ResultHeroTwnA = null!;
    [Wired] private Image ResultHeroPic = null!;
    [Wired] private Image ResultHeroRank = null!;
    [Wired] private Image ResultHeroElement = null!;
    [Wired] private SceneObject NewHero = null!;
    [Wired("FragHero")] private TweenAlpha FragHeroTwnA = null!;
    [Wired] private Image FragHeroIcon = null!;

    public DrawCardResultData ResultHero { get; set; } = null!;

    public void SetObj()
    {
        if (ResultHero.GetSetting(Settings) is not { } hero)
            return;
        ResultHeroPic.Load(hero.IconPath());
        FragHeroIcon.Load(hero.IconPath());
        ResultHeroRank.SetImage(IconAtlas[HeroOtherExtensions.GetIconRankName((int)hero.Rare)], isResize: false);
        ResultHeroElement.SetImage(IconAtlas[hero.ElementPicName()], isResize: false);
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
