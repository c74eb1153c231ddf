/*
 * Compares a hero or a monster before and after a star: pictures, values side by side, and skills.
 * Both Create methods let Open show the window and set its closing action, then call the SetData
 * that fits the record; if no window opens, nothing is filled. Heroes get their values from
 * StarAbles, monsters from MonsterAbles by way of a BHero built from each record.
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
    [Wired] private Image HeroIcon = null!;
    [Wired] private Image BeforeStars = null!;
    [Wired] private Image AfterStars = null!;
    [Wired] private CellGroup Ables = null!;
    [Wired] private CellGroup Skills = null!;
    [Wired] private Button ConfirmBtn = null!;

    /// <param name="closed">Runs when the player has seen enough.</param>
    public static void Create(HeroData before, HeroData after, Action? closed = null) => Open(closed)?.SetData(before, after);

    public static void Create(MonsterData before, MonsterData after) => Open(null)?.SetData(before, after);

    private static ExceedResultWnd? Open(Action? closed)
    {
        if (WindowHost.Open<ExceedResultWnd>() is not { } window)
            return null;
        // Set at each opening, since the closing action belongs to the caller. Both buttons end
        // the same way.
        window.BlockBtn!.Clicked = window.ConfirmBtn.Clicked = () => window.Close(closed);
        return window;
    }

    private void SetData(HeroData before, HeroData after)
    {
        if (before.GetSetting(Settings) is not { } row || StarAbles.GetStatus(after, Settings) is not { } status)
            return;
        ShowStars(row.IconPath(), before.Star, after.Star);
        Compare(StarAbles.Get(before, Settings), StarAbles.Get(after, Settings), row.DmgType);
        // The skills are those of the state after the star. Ids without a setting are filtered out
        // first, because the cell looks each one up again.
        Skills.Show<SkillInfoObj, (uint Id, BSKType Kind)>(
            [.. new[] { (Id: status.TalentSkillId, BSKType.TalentSKill), (Id: status.TacticsSkillId, BSKType.TacticsSkill) }.Where(skill => Settings.Skills.Find(skill.Id) != null)],
            (cell, skill) => cell.SetData(Settings.Skills.Find(skill.Id), skill.Kind, row.Element, row.DmgType, null));
    }

    private void SetData(MonsterData before, MonsterData after)
    {
        // Two records can be compared only if they share a setting, since head and damage type are
        // taken from the earlier one alone.
        if (before.SettingId != after.SettingId || before.GetSetting(Settings) is not { } kind)
        {
            EngineLog.Warning(before.SettingId != after.SettingId ? "setting id error" : "monster setting is null");
            return;
        }

        var grown = new BHero(Settings, after, bPVP: false);
        ShowStars(kind.IconPath(), before.Star, after.Star);
        Compare(MonsterAbles.GetAll(new BHero(Settings, before, bPVP: false)), MonsterAbles.GetAll(grown), kind.DmgType);
        // At most the first attack skill is shown; a monster without one gets an empty list.
        Skills.Show<SkillInfoObj, BSkill>([.. grown.GetSkillS(BSKType.AtkSkill).Take(1)], (cell, skill) => cell.SetData(grown, skill, null));
    }

    private void ShowStars(string head, int before, int after)
    {
        HeroIcon.Load(head);
        BeforeStars.Load($"{ItemExtensions.FrameFolder}HeroExceed_{before}");
        AfterStars.Load($"{ItemExtensions.FrameFolder}HeroExceed_{after}");
    }

    /// <summary>
    /// Zip pairs by position and stops at the shorter list, so both must come in the same order: 5
    /// and 4 values give 4 rows.
    /// </summary>
    private void Compare(IEnumerable<AbleEntry> before, IEnumerable<AbleEntry> after, DamageType damageType) =>
        Ables.Show<CompareRow, (AbleEntry Before, AbleEntry After)>([.. before.Zip(after)], (cell, able) => cell.SetData(able.Before, able.After, damageType));
}
