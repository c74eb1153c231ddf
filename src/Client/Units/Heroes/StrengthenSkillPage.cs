/*
 * Shows a hero's skills as a row of cells, with the chosen skill, its next level and the cost
 * below. UpdatePage rebuilds the cells and then shows the skill at the kept index; Select changes
 * that index and slides the new details in. ShowSkill draws both levels and leaves the cost to
 * ShowCost, which relies on the price that SkillObj worked out in SetData. ClickStrengthen sends
 * the request, after a question where one is called for.
 */
using Assets.Modules.Battle;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using GameCore;
using GameCore.HerosGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>The tab on which a hero's skills are raised: this level beside the next one, and what it costs.</summary>
public sealed class StrengthenSkillPage : GrowthPage
{
    private const uint SkillTopString = 1656;

    [Wired] private CellGroup Skills = null!;
    [Wired] private SceneObject Detail = null!;
    [Wired] private SkillInfoObj NowSkill = null!;
    [Wired] private SkillInfoObj NextSkill = null!;
    [Wired] private SceneObject NextSkillArea = null!;
    [Wired] private CostView CostArea = null!;
    [Wired] private SceneObject KeepsakeNote = null!;
    [Wired] private Text StrengthMaxTip = null!;
    [Wired] private Button SkillPreviewBtn = null!;
    [Wired] private Button StrengthenBtn = null!;

    private readonly List<SkillObj> _cells = [];
    /// <summary>
    /// An index rather than a cell, so that the choice outlasts UpdatePage, which collects the
    /// cells anew.
    /// </summary>
    private int _selected;

    private SkillObj? NowSkillObj => _cells.ElementAtOrDefault(_selected);

    protected override void OnCreated()
    {
        CostArea.Returned = Refresh;
        Listen(Service<ItemManager>().UpdateItemAction, Refresh);
        StrengthenBtn.Clicked = ClickStrengthen;
        SkillPreviewBtn.Clicked = () =>
        {
            if (Hero != null && NowSkillObj?.Skill is { } skill)
                SkillPreviewWnd.Create(Hero, skill);
        };
    }

    protected override void UpdatePage(BHero hero)
    {
        // Show adds each cell again through the callback, so without clearing, old entries would
        // stay and shift the indexes.
        _cells.Clear();
        // At most one special skill is taken and comes first; the hero skills follow in their own
        // order.
        Skills.Show<SkillObj, BSkill>([.. hero.GetSkillS(BSKType.SPSKill).Take(1), .. hero.GetSkillS(BSKType.HeroSKill)], (cell, skill) =>
        {
            _cells.Add(cell);
            cell.SetData(skill, hero.uHeroID);
            cell.ClickAction = Select;
        });
        // If index 4 was chosen and three cells remain, the last one, 2, is taken. The inner Max
        // keeps the upper bound at 0 for an empty list, as Clamp throws when it lies below the
        // lower one.
        _selected = Math.Clamp(_selected, 0, Math.Max(_cells.Count - 1, 0));
        MarkSelected();
        ShowSkill();
    }

    private void Select(SkillObj cell)
    {
        // A second click on the chosen skill would only repeat the slide, and a click during a
        // slide is ignored so that two swaps do not overlap.
        if (cell == NowSkillObj || PanelSlide.Of(Detail).IsMoving)
            return;
        _selected = _cells.IndexOf(cell);
        MarkSelected();
        PanelSlide.Of(Detail).Swap(ShowSkill);
    }

    private void MarkSelected() => _cells.ForEach(cell => cell.IsSelected = cell == NowSkillObj);

    private void ShowSkill()
    {
        // A hero without skills has no chosen cell, and the details then stay as they were.
        if (Hero == null || NowSkillObj is not { SkillSetting: { } now, Skill: { } skill } chosen)
            return;
        NowSkill.SetData(now, skill.cBSKType, Hero.Element, Hero.DmgType, null);
        var next = chosen.NextSkillSetting;
        NextSkillArea.Active = next != null;
        if (next != null)
            NextSkill.SetData(next, skill.cBSKType, Hero.Element, Hero.DmgType, null);
        ShowCost(chosen);
    }

    private void ShowCost(SkillObj skill)
    {
        // SkillObj leaves the price null when there is no next level, so null here brings up the
        // top-level tip and locks the button.
        var isOpen = skill.Price != null;
        // A null price compares as false, so a way to get more is offered only for a price that
        // exists and asks for no hero's fragments.
        CostArea.Show(skill.Price, offersWay: skill.Price?.FragsOf == 0);
        // Appears only when the price asks for a hero's fragments while a quote for exceeding
        // still exists for the same hero at its present star.
        KeepsakeNote.Active = skill.Price is { FragsOf: not 0 } && HeroGrowth.QuoteExceed(Hero!.xmlHero!, Hero.nStar, Settings) != null;
        StrengthMaxTip.Object.Active = !isOpen;
        StrengthMaxTip.Content = Settings.GetString(SkillTopString);
        StrengthenBtn.IsInteractable = isOpen;
        // Names the level that would be reached, so a skill at level 3 shows 4.
        StrengthenBtn.Caption = skill.NextSkillSetting is { } next ? Settings.Strings.Format(1626, next.Level) : Settings.GetString(1548);
    }

    private void ClickStrengthen()
    {
        // No price means no next level, so nothing is asked or sent.
        if (Hero == null || NowSkillObj is not { SkillSetting: { } now, Price: { } price })
            return;
        // The question also shows what is missing.
        if (Service<PlayerSetting>().DetailsInForce.StrengthenAlert || !Holdings.Purse.CanPay(price))
            CostAlert.Create(1605, 1775, price, Send);
        else
            Send();

        // The skill's group is fixed at the click, so choosing another skill while the question is
        // open does not change what is raised.
        void Send() => Ask<M2C_StrengthenHeroSkill>(() => Service<HeroManager>().SendStrengthenHeroSkill(Hero.Id, now.GroupID));
    }
}
