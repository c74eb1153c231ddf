using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>What a star changes: a hero before and after it.</summary>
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
    public static void Create(HeroData before, HeroData after, Action? closed = null)
    {
        if (WindowHost.Open<ExceedResultWnd>() is not { } window)
            return;
        window.SetData(before, after);
        window.BlockBtn!.Clicked = window.ConfirmBtn.Clicked = () => window.Close(closed);
    }

    private void SetData(HeroData before, HeroData after)
    {
        if (before.GetSetting(Settings) is not { } row || StarAbles.GetStatus(after, Settings) is not { } status)
            return;
        HeroIcon.Load(row.IconPath());
        BeforeStars.Load($"{ItemExtensions.FrameFolder}HeroExceed_{before.Star}");
        AfterStars.Load($"{ItemExtensions.FrameFolder}HeroExceed_{after.Star}");
        Ables.Show<CompareRow, (AbleEntry Before, AbleEntry After)>(
            [.. StarAbles.Get(before, Settings).Zip(StarAbles.Get(after, Settings))], (cell, able) => cell.SetData(able.Before, able.After, row.DmgType));
        Skills.Show<SkillInfoObj, (uint Id, BSKType Kind)>(
            [.. new[] { (Id: status.TalentSkillId, BSKType.TalentSKill), (Id: status.TacticsSkillId, BSKType.TacticsSkill) }.Where(skill => Settings.Skills.Find(skill.Id) != null)],
            (cell, skill) => cell.SetData(Settings.Skills.Find(skill.Id), skill.Kind, row.Element, row.DmgType, null));
    }
}
