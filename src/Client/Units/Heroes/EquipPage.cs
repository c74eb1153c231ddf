/*
 * Shows the pieces a hero wears and the details, next step and cost of the selected one.
 * UpdatePage fills the slots, then ShowPiece draws the details and calls ShowCost, which also
 * decides whether the strengthen button works. The selection is kept in the slots and read through
 * Selected. Strengthen sends the request, and PlayRankUp answers a successful reply with an
 * animation.
 */
using Assets.Modules.Battle;
using Assets.Modules.HeroEquips;
using GameCore;
using GameCore.HeroEquipsGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>The tab of what a hero wears: four pieces, of which the chosen one can be strengthened or changed.</summary>
public sealed class EquipPage : GrowthPage
{
    private const uint NotAtTopString = 1702;

    /// <summary>Seconds from one step to the next, however fast the server answers.</summary>
    private const float StrengthenPause = 1;

    [Wired] private EquipSlot[] EquipSlots = null!;
    [Wired] private SceneObject EquipInfoPage = null!;
    [Wired] private Text EquipNameVal = null!;
    [Wired] private Text StrengthValue = null!;
    [Wired] private Image PieceIcon = null!;
    [Wired] private Slider StepBar = null!;
    [Wired] private Text StepCount = null!;
    [Wired] private CellGroup AbleGrid = null!;
    [Wired] private SkillInfoObj SkillArea = null!;
    [Wired] private CostView CostArea = null!;
    [Wired] private Text ErrorTipVal = null!;
    [Wired] private Button StrengthenBtn = null!;
    [Wired] private Button ChangeBtn = null!;
    [Wired] private SceneObject ChangeBlock = null!;
    [Wired] private SceneObject AnimArea = null!;
    [Wired] private Template RankUpAnimPrefab = null!;

    private readonly HeroEquipManager m_HeroEquipManager = Service<HeroEquipManager>();
    private LevelUpAnim? m_LvUpAnim;
    /// <summary>
    /// Starts at negative infinity so that the first press is not held back.
    /// </summary>
    private double StrengthenSendLockTime = double.NegativeInfinity;

    /// <summary>
    /// The first slot stands in when none is marked, so the array must not be empty.
    /// </summary>
    private EquipSlot Selected => EquipSlots.FirstOrDefault(slot => slot.IsSelect) ?? EquipSlots[0];

    protected override void OnCreated()
    {
        CostArea.Returned = Refresh;
        foreach (var slot in EquipSlots)
        {
            slot.IsSelect = slot == EquipSlots[0];
            slot.OnClickEquipSlot = Select;
        }

        StrengthenBtn.Clicked = Strengthen;
        // ChangeBlock is both the picture of the lock and its state: ShowPiece sets it, and while
        // it is active a press explains why instead of opening the window.
        ChangeBtn.Clicked = () =>
        {
            if (ChangeBlock.Active)
                SimpleTipObj.Create(NotAtTopString);
            else if (Hero != null)
                EquipChangeWnd.Create(Hero, Selected.m_EquipClass);
        };
        Listen(m_HeroEquipManager.RecvStrengthenHeroEquip, PlayRankUp);
    }

    protected override void UpdatePage(BHero hero)
    {
        // Slots and places are paired by index, so the slots must be wired in the order of
        // EquipClasses.All and must not outnumber it.
        for (var i = 0; i < EquipSlots.Length; i++)
            EquipSlots[i].SetData(hero, EquipClasses.All[i]);
        ShowPiece(hero, Selected);
    }

    private void Select(EquipSlot slot)
    {
        // A touch during the slide is dropped, so the marked slot and the details being swapped in
        // stay together.
        if (PanelSlide.Of(EquipInfoPage).IsMoving)
            return;
        foreach (var other in EquipSlots)
            other.IsSelect = other == slot;
        PanelSlide.Of(EquipInfoPage).Swap(Refresh);
    }

    private void ShowPiece(BHero hero, EquipSlot slot)
    {
        if (slot.EquipSetting is not { } piece)
            return;
        // A place without an owned piece counts as step 0.
        var step = slot.EquipData?.Step ?? 0;
        EquipNameVal.Content = piece.EquipName;
        StrengthValue.Content = $"+{step}";
        PieceIcon.Load(piece.IconPath());
        // Step 3 of 12 fills a quarter; without the cast the whole-number division would give 0. A
        // limit of 0 shows a full bar and avoids dividing by zero.
        StepBar.SetSilently(piece.UpLimit > 0 ? (float)step / piece.UpLimit : 1);
        StepCount.Content = $"{step} / {piece.UpLimit}";
        var isTop = step >= piece.UpLimit;
        var now = piece.GetAbles(step);
        // The rows follow the next step's values, each paired with the present value of the same
        // type. A type that first appears at the next step is compared with 0; at the limit the
        // present values stand alone.
        AbleGrid.Show<CompareRow, AbleEntry>(isTop ? now : piece.GetAbles(step + 1), (row, next) =>
            row.SetData(now.FirstOrDefault(able => able.Type == next.Type, AbleEntry.Of(next.Type, 0)), isTop ? null : next, hero.DmgType));
        var skill = Settings.Skills.Find((uint)piece.AddSkill);
        SkillArea.Object.Active = skill != null;
        if (skill != null)
            SkillArea.SetData(skill, BSKType.TalentSKill, hero.Element, hero.DmgType, null);
        ShowCost(piece, step);
        // The next piece of a kind can be had once one of them is as strong as it gets.
        ChangeBlock.Active = !m_HeroEquipManager.FindAllEquipByHeroId(hero.Id, slot.m_EquipClass)!
            .Any(owned => owned.Step >= (Settings.HeroEquips.Find(owned.EquipId)?.UpLimit ?? int.MaxValue));
    }

    private void ShowCost(HeroEquipSetting piece, int step)
    {
        var isTop = step >= piece.UpLimit;
        // The price is null at the limit and also when the material has no setting, so an unknown
        // item is never quoted.
        var price = isTop || Settings.Items.Find(piece.material.SettingId) == null ? null : HeroEquipRules.Quote(piece, step, Settings);
        CostArea.Show(price);
        var problem = isTop ? 1601u : price is { } known ? Holdings.FindLack(known) : 0;
        ErrorTipVal.Content = problem == 0 ? "" : Settings.GetString(problem);
        // Both tests are needed: an unknown material leaves problem at 0 without a message, and
        // only the null price then disables the button.
        StrengthenBtn.IsInteractable = problem == 0 && price != null;
    }

    private void Strengthen()
    {
        if (Hero == null || Clock.UnscaledTime - StrengthenSendLockTime < StrengthenPause)
            return;
        // Set before the request goes out, so the pause counts from the press. At 0.4 seconds
        // after it another press does nothing.
        StrengthenSendLockTime = Clock.UnscaledTime;
        Ask<M2C_StrengthenHeroEquip>(() => m_HeroEquipManager.SendStrengthenEquip(Hero.Id, Selected.m_EquipClass));
    }

    private void PlayRankUp(M2C_StrengthenHeroEquip reply)
    {
        // The event can arrive while the page isn't running; no animation is started then.
        if (reply.result != M2C_StrengthenHeroEquip.Result.SUCCESS || !IsRunning)
            return;
        // The animation of the previous step may still be there, so it is removed before a new one
        // is made and two never overlap.
        m_LvUpAnim.OrNone()?.Object.Destroy();
        m_LvUpAnim = RankUpAnimPrefab.Copy<LevelUpAnim>(AnimArea);
        // The copy is moved to the layer of the area that holds it, whatever layer the template
        // has.
        m_LvUpAnim.Object.SetLayer(AnimArea.Layer);
    }
}
