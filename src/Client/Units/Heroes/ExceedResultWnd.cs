using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Units;

namespace HeroSpace;

/// <summary>What a star changes: a hero before and after it.</summary>
public sealed class ExceedResultWnd : GameComponent
{
    private const string Layout = "GUI/Hero/ExceedResultWnd";

    [Wired] private Image HeroIcon = null!;
    [Wired] private Image BeforeStars = null!;
    [Wired] private Image AfterStars = null!;
    [Wired] private CellGroup Ables = null!;
    [Wired] private CellGroup Skills = null!;
    [Wired] private Button ConfirmBtn = null!;
    [Wired] private Button BlockBtn = null!;
    [Wired(".")] private PopupFade Fade = null!;

    /// <param name="closed">Runs when the player has seen enough.</param>
    public static void Create(HeroData before, HeroData after, Action? closed = null)
    {
        var window = Layouts.Open<ExceedResultWnd>(Layout, MainScreen.Instance?.StatusAreaWnd);
        window.SetData(before, after);
        window.BlockBtn.Clicked = window.ConfirmBtn.Clicked = () => window.Fade.Close(closed);
    }

    private void SetData(HeroData before, HeroData after)
    {
        var settings = Settings;
        if (before.GetSetting(settings) is not { } row || StarAbles.GetStatus(after, settings) is not { } status)
            return;
        HeroIcon.Load(row.IconPath());
        BeforeStars.Load($"{ItemExtensions.FrameFolder}HeroExceed_{before.Star}");
        AfterStars.Load($"{ItemExtensions.FrameFolder}HeroExceed_{after.Star}");
        Ables.Show<CompareRow, (AbleEntry Before, AbleEntry After)>(
            [.. StarAbles.Get(before, settings).Zip(StarAbles.Get(after, settings))], (cell, able) => cell.SetData(able.Before, able.After, row.DmgType));
        Skills.Show<SkillInfoObj, (uint Id, BSKType Kind)>(
            [.. new[] { (Id: status.TalentSkillId, BSKType.TalentSKill), (Id: status.TacticsSkillId, BSKType.TacticsSkill) }.Where(skill => settings.Skills.Find(skill.Id) != null)],
            (cell, skill) => cell.SetData(settings.Skills.Find(skill.Id), skill.Kind, row.Element, row.DmgType, null));
    }
}
