/*
 * Shows what a unit gains by a star: its stars, its values and its skills, before and after.
 * Create opens the window and calls the SetData for a hero or a monster. Each of these checks its
 * data and reduces both states to a Side, and Fill draws the two without knowing which kind of
 * unit they came from. Closing hands on OnClickConfirm.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>What a star changes: a hero or monster before and after it.</summary>
[Window("GUI/Hero/ExceedResultWnd")]
public sealed class ExceedResultWnd : Popup
{
    /// <summary>
    /// The values asked for a monster; a hero's come from StarAbles instead.
    /// </summary>
    private static readonly AbleType[] Compared =
    [
        AbleType.Hp, AbleType.Atk, AbleType.PhysicalDef, AbleType.MagicDef, AbleType.Luck, AbleType.Move, AbleType.Jump, AbleType.AddRapRecover,
    ];

    [Wired] private Image HeroIcon = null!;
    [Wired] private Image HeroElement = null!;
    [Wired] private Image BeforeStars = null!;
    [Wired] private Image AfterStars = null!;
    [Wired] private CellGroup Ables = null!;
    [Wired] private SceneObject AfterArea = null!;
    [Wired] private CellGroup AfterSkills = null!;
    [Wired] private SceneObject BeforeArea = null!;
    [Wired] private CellGroup BeforeSkills = null!;
    [Wired] private SceneObject KeptArea = null!;
    [Wired] private CellGroup KeptSkills = null!;
    [Wired] private SceneObject BareNote = null!;
    [Wired] private SceneObject GrowthNote = null!;
    [Wired] private Button ConfirmBtn = null!;

    /// <summary>Runs when the player has seen enough.</summary>
    public Action? OnClickConfirm { get; set; }

    public static void Create(HeroData before, HeroData after, Action? closed = null) => Open(closed)?.SetData(before, after);

    public static void Create(MonsterData before, MonsterData after) => Open(null)?.SetData(before, after);

    private static ExceedResultWnd? Open(Action? closed)
    {
        // Where no window opens, nothing is filled and closed is not run.
        if (WindowHost.Open<ExceedResultWnd>() is not { } window)
            return null;
        // Set on each opening, even to null, so an action from an earlier use can't remain.
        window.OnClickConfirm = closed;
        return window;
    }

    public void SetData(HeroData before, HeroData after)
    {
        // Each check also fetches what Fill needs, so the order counts. The first that fails logs
        // a warning and skips Fill, but the window stays open and the note below is still shown.
        if (before.SettingId != after.SettingId)
            EngineLog.Warning("setting id error");
        else if (before.GetSetting(Settings) is not { } row)
            EngineLog.Warning("hero setting is null");
        else if (StarAbles.GetStatus(before, Settings) is not { } old)
            EngineLog.Warning("old hero status is null");
        else if (StarAbles.GetStatus(after, Settings) is not { } status)
            EngineLog.Warning("new hero status is null");
        else
            Fill(row.IconPath(), row.Element, row.DmgType, SideOf(before, old), SideOf(after, status));
        BareNote.Active = true;

        // Each skill is paired with its kind, because Fill compares the pairs and passes the kind
        // on to the skill's cell.
        static Side SideOf(HeroData hero, HeroStatusSetting status) => new(hero.Star, StarAbles.Get(hero, Settings),
            [(status.ATKSkillId, BSKType.AtkSkill), (status.TacticsSkillId, BSKType.TacticsSkill), (status.TalentSkillId, BSKType.TalentSKill)]);
    }

    public void SetData(MonsterData before, MonsterData after)
    {
        if (before.SettingId != after.SettingId)
            EngineLog.Warning("setting id error");
        else if (new BHero(Settings, before, false) is not { xmlMonster: { } kind } unit)
            EngineLog.Warning("monster setting is null");
        else
            Fill(kind.IconPath(), unit.Element, kind.DmgType, SideOf(unit), SideOf(new BHero(Settings, after, false)));
        // At level 1 no value changes.
        GrowthNote.Active = true;

        // Only the first attack skill counts; a monster without one gets an empty list, and the
        // skill areas are then hidden.
        static Side SideOf(BHero unit) => new(unit.dbMonster!.Star, UnitAbles.Of(unit, Compared),
            [.. unit.GetSkillS(BSKType.AtkSkill).Take(1).Select(skill => (skill.uXID, BSKType.AtkSkill))]);
    }

    /// <summary>
    /// The confirm button and callers of the plain Close both come through here, so both hand on
    /// the action.
    /// </summary>
    public override void Close() => Close(OnClickConfirm);

    protected override void OnCreated() => ConfirmBtn.Clicked = Close;

    /// <summary>
    /// Element and damage type are taken from the state before and used for both sides.
    /// </summary>
    private void Fill(string icon, HeroElement element, DamageType damageType, Side before, Side after)
    {
        HeroIcon.Load(icon);
        HeroElement.Load(ItemExtensions.FrameFolder + GUIExtensions.ElementPicName(element));
        BeforeStars.Load($"{ItemExtensions.FrameFolder}HeroExceed_{before.Star}");
        AfterStars.Load($"{ItemExtensions.FrameFolder}HeroExceed_{after.Star}");
        // Zip pairs the values by position and stops at the shorter list, so both sides must list
        // the same values in the same order.
        Ables.Show<CompareRow, (AbleEntry Before, AbleEntry After)>([.. before.Ables.Zip(after.Ables)], (cell, able) => cell.SetData(able.Before, able.After, damageType));
        // Pairs of id and kind are compared by value. With skills 1 and 2 before, and 3 and 2
        // after, of matching kinds, 3 is shown as new, 1 as gone and 2 as kept.
        ShowSkills(AfterArea, AfterSkills, after.Skills.Except(before.Skills));
        ShowSkills(BeforeArea, BeforeSkills, before.Skills.Except(after.Skills));
        ShowSkills(KeptArea, KeptSkills, after.Skills.Intersect(before.Skills));

        void ShowSkills(SceneObject area, CellGroup cells, IEnumerable<(uint Id, BSKType Kind)> skills)
        {
            // Skills without a setting are left out before counting, so an area with only such
            // skills is hidden too.
            var known = skills.Where(skill => Settings.Skills.Find(skill.Id) != null).ToList();
            cells.Show<SkillInfoObj, (uint Id, BSKType Kind)>(known, (cell, skill) => cell.SetData(Settings.Skills.Find(skill.Id), skill.Kind, element, damageType, null));
            area.Active = known.Count > 0;
        }
    }

    private sealed record Side(int Star, IReadOnlyList<AbleEntry> Ables, (uint Id, BSKType Kind)[] Skills);
}
