using Assets.Modules.Battle;
using Vyr.Tutorial;

namespace BattleSpace;

/// <remarks>What lessons ask of the battle.</remarks>
public partial class BattleBase
{
    public BattleUnit? TutorialGetPlayerBattleUnit(uint heroId) => m_AllPlayerList.Find(unit => unit.HeroId == heroId);

    /// <summary>The chosen unit uses its tactic where it stands, which pays for it, and the lesson goes on.</summary>
    /// <returns>False if it has none to use.</returns>
    public bool TutorialUseTacticsSkill()
    {
        var isUsed = false;
        if (m_NowFocusUnit is { m_BHero: { } hero } unit && hero.GetSkill(BSKType.TacticsSkill) is { xmlData: { } row } skill
            && SkillAreas.GetSkillCastEffectPos(row, this, m_BattleMap, unit.m_Pos, hero.TotalJump, unit.MoveType, false).TryGetValue(unit.m_Pos, out var spread)
            && SkillUseCtrl(unit, GetBattleCell(unit.m_Pos)!, skill, spread) is { } use)
        {
            // The panels are gone before the camera has arrived; no tap may come between.
            SetCtrlState(CtrlState.Skilling);
            SkillTimeLinePlay(use, 0.33f);
            isUsed = true;
        }
        TutorialWnd.Instance?.NextGuide();
        return isUsed;
    }
}
