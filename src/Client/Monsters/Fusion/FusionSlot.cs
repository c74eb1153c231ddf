/*
 * Shows a chosen monster or an empty place, with one of two buttons visible accordingly. Both run
 * the same handler, so the owner sets OnClickChange once.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>The place of one of the two monsters beside the cauldron.</summary>
public sealed class FusionSlot : GameComponent
{
    private const uint TipString = 2373;

    [Wired(".")] private FusionMonsterCard Card = null!;
    [Wired] private Button ChangeBtn = null!;
    [Wired] private Button ChangeBtn2 = null!;
    [Wired] private Text Tip = null!;

    public Action? OnClickChange { set => ChangeBtn.Clicked = ChangeBtn2.Clicked = value; }

    public void SetData(BHero? monster)
    {
        Card.SetData(monster);
        // No monster, or one without a dbMonster, is passed on as an empty skill list, not as
        // null.
        Card.ShowSkills(monster?.dbMonster?.GetSkillSettings(Settings) ?? []);
        ChangeBtn.Object.Active = monster == null;
        ChangeBtn2.Object.Active = monster != null;
        Tip.Content = Settings.GetString(TipString);
    }
}
