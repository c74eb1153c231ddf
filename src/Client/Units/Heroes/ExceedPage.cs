using Assets.Modules.Battle;
using Assets.Modules.HeroFrags;
using Assets.Modules.Heros;
using GameCore;
using GameCore.HerosGameCore;
using ItemSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>The tab on which keepsakes add a star to a hero.</summary>
public sealed class ExceedPage : GrowthPage
{
    private const uint AllStarsString = 1667;

    [Wired] private Image Exceed = null!;
    [Wired] private Image NextExceed = null!;
    [Wired] private SceneObject NextArea = null!;
    [Wired] private Image FragIcon = null!;
    [Wired] private Slider FragBar = null!;
    [Wired] private Text FragCount = null!;
    [Wired] private CellGroup Skills = null!;
    [Wired] private Text ExceedMaxTip = null!;
    [Wired] private Button ExceedBtn = null!;
    [Wired] private Button ExceedPreviewBtn = null!;
    [Wired] private Button ExchangeBtn = null!;

    private readonly HeroManager HeroManager = Service<HeroManager>();
    private readonly HeroFragManager HeroFragManager = Service<HeroFragManager>();

    private long FragAmount => Hero != null && HeroFragManager.TryGet(Hero.uHeroID, out var frag) ? frag.Count : 0;

    /// <summary>Of the next star, if there is one.</summary>
    private Price? Price => Hero?.xmlHero is { } row ? HeroGrowth.QuoteExceed(row, Hero.nStar, Settings) : null;

    protected override void OnCreated()
    {
        ExchangeBtn.Clicked = AlertGetSoulCoin.Create;
        Listen(HeroFragManager.RecvFragToSoul, _ => Refresh());
        ExceedBtn.Clicked = ClickExceed;
        ExceedPreviewBtn.Clicked = () =>
        {
            if (Hero?.dbHero is { } hero)
                ExceedResultWnd.Create(hero, new HeroData(hero) { Star = hero.Star + 1 });
        };
    }

    protected override void UpdatePage(BHero hero)
    {
        var need = Price?.Count ?? 0;
        var hasNext = need > 0;
        Exceed.Load(ItemExtensions.FrameFolder + hero.ExceedName());
        if (hasNext)
            NextExceed.Load($"{ItemExtensions.FrameFolder}HeroExceed_{hero.nStar + 1}");
        NextArea.Active = ExceedBtn.Object.Active = ExceedPreviewBtn.Object.Active = hasNext;
        ExchangeBtn.Object.Active = !hasNext;
        ExceedMaxTip.Content = hasNext ? "" : Settings.GetString(AllStarsString);
        FragIcon.Load(hero.xmlHero!.IconPath());
        FragBar.SetSilently(hasNext ? Math.Min((float)FragAmount / need, 1) : 1);
        FragCount.Content = hasNext ? $"{FragAmount} / {need}" : FragAmount.ToString();
        BSKType[] kinds = [BSKType.AtkSkill, BSKType.TacticsSkill, BSKType.TalentSKill];
        Skills.Show<SkillInfoObj, BSkill>([.. kinds.Select(hero.GetSkill).OfType<BSkill>()], (cell, skill) => cell.SetData(hero, skill, null));
    }

    private void ClickExceed()
    {
        if (Hero == null || Price is not { } price)
            return;
        var hero = Hero.Id;
        CostAlert.Create(1750, 1751, price, () => Ask<M2C_ExceedHero>(() => HeroManager.SendExceedHero(hero)), Hero.xmlHero!.IconPath());
    }
}
