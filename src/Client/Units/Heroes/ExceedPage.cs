/*
 * Shows how far a hero is from its next star: the star pictures, the keepsakes owned against those
 * needed, and the skills, of which one can be opened. Price decides the layout: a positive count
 * means there is a next star and shows the add and preview buttons, otherwise the exchange button
 * takes their place. UpdatePage draws all this for a hero and closes any open skill. Adding a star
 * first passes a cost dialog, and only its confirmation sends the request.
 */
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
    private const uint PreviewString = 1511;
    private const uint AddStarString = 1533;
    private const uint AllStarsString = 1667;

    /// <summary>
    /// The order here is the order of the cells.
    /// </summary>
    private static readonly BSKType[] Kinds = [BSKType.AtkSkill, BSKType.TacticsSkill, BSKType.TalentSKill];

    [Wired] private Image Exceed = null!;
    [Wired] private Image NextExceed = null!;
    [Wired] private SceneObject NextArea = null!;
    [Wired] private Image FragIcon = null!;
    [Wired] private Slider FragBar = null!;
    [Wired] private Text FragCount = null!;
    [Wired] private CellGroup Skills = null!;
    [Wired] private SkillInfoObj SelectSkillInfoObj = null!;
    [Wired] private SceneObject SkillHint = null!;
    [Wired] private Text TalentComment = null!;
    [Wired] private Text ExceedMaxTip = null!;
    [Wired] private Button ExceedBtn = null!;
    [Wired] private Button ExceedPreviewBtn = null!;
    [Wired] private Button ExchangeBtn = null!;

    private readonly HeroManager HeroManager = Service<HeroManager>();
    private readonly HeroFragManager HeroFragManager = Service<HeroFragManager>();
    /// <summary>
    /// Null while no skill is open; the hint is shown then.
    /// </summary>
    private BSkill? SelectSkill;

    private long FragAmount => Hero != null && HeroFragManager.TryGet(Hero.uHeroID, out var frag) ? frag.Count : 0;

    /// <summary>Of the next star, if there is one.</summary>
    private Price? Price => Hero?.xmlHero is { } row ? HeroGrowth.QuoteExceed(row, Hero.nStar, Settings) : null;

    protected override void OnCreated()
    {
        ExchangeBtn.Clicked = AlertGetSoulCoin.Create;
        // FragAmount is read only while drawing, so the page has to be refreshed when the count
        // changes.
        Listen(HeroFragManager.RecvFragToSoul, _ => Refresh());
        ExceedBtn.Caption = Settings.GetString(AddStarString);
        ExceedBtn.Clicked = ClickExceed;
        ExceedPreviewBtn.Caption = Settings.GetString(PreviewString);
        ExceedPreviewBtn.Clicked = () =>
        {
            // The extra star is set on a new HeroData, so the player's own record keeps its star.
            if (Hero?.dbHero is { } hero)
                ExceedResultWnd.Create(hero, new HeroData(hero) { Star = hero.Star + 1 });
        };
    }

    protected override void UpdatePage(BHero hero)
    {
        // No price gives 0, which stands for "no next star" in the lines below.
        var need = Price?.Count ?? 0;
        var hasNext = need > 0;
        Exceed.Load(ItemExtensions.FrameFolder + hero.ExceedName());
        if (hasNext)
            NextExceed.Load($"{ItemExtensions.FrameFolder}HeroExceed_{hero.nStar + 1}");
        NextArea.Active = ExceedBtn.Object.Active = ExceedPreviewBtn.Object.Active = hasNext;
        ExchangeBtn.Object.Active = !hasNext;
        ExceedMaxTip.Content = hasNext ? "" : Settings.GetString(AllStarsString);
        FragIcon.Load(hero.xmlHero!.IconPath());
        // The cast avoids whole-number division: 5 of 20 gives 0.25. Owning 30 of 20 is cut to 1,
        // and without a next star the bar is full, with no division by 0.
        FragBar.SetSilently(hasNext ? Math.Min((float)FragAmount / need, 1) : 1);
        FragCount.Content = hasNext ? $"{CostView.WriteCount(FragAmount)} / {need}" : FragAmount.ToString();
        // Without a next star need is 0, so the count stays white.
        FragCount.Color = FragAmount < need ? Color.Parse(BaseValue.ResMinusColorCode) : Color.White;
        // A talent has no cost or range that its cell could tell.
        TalentComment.Content = hero.GetSkill(BSKType.TalentSKill) is { xmlData: { } row } talent ? $"{row.Name}: {talent.GetSkillComment(hero.DmgType)}" : "";
        // Null closes the details whatever was open, so no skill of the hero shown before stays
        // selected.
        CheckSkillInfo(null);
    }

    /// <summary>Describes a skill; the same one again closes it.</summary>
    private void CheckSkillInfo(BSkill? skill)
    {
        SelectSkill = skill == SelectSkill ? null : skill;
        SelectSkillInfoObj.Object.Active = SelectSkill != null;
        SkillHint.Active = SelectSkill == null;
        if (SelectSkill != null)
            SelectSkillInfoObj.SetData(Hero, SelectSkill);
        // The cells are filled again on every choice because SetData sets their frames. OfType
        // drops the kinds the hero lacks, so two skills give two cells.
        Skills.Show<ExceedSkillInfoObj, BSkill>([.. Kinds.Select(Hero!.GetSkill).OfType<BSkill>()], (cell, own) =>
        {
            cell.SetData(Hero, own, own == SelectSkill);
            cell.CheckSkillInfoAction = CheckSkillInfo;
        });
    }

    private void ClickExceed()
    {
        if (Hero == null || Price is not { } price)
            return;
        // The id is taken before the dialog opens, so the request goes to the hero whose price was
        // shown, even if the page has moved on.
        var hero = Hero.Id;
        CostAlert.Create(1750, 1751, price, () => Ask<M2C_ExceedHero>(() => HeroManager.SendExceedHero(hero)), Hero.xmlHero!.IconPath());
    }
}
