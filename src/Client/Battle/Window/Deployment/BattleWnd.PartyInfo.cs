using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

// What the deployment tells about the party so far.
public sealed partial class BattleWnd
{
    [Wired] private Text m_EditPartyInfoTittle = null!;
    [Wired] private Text m_TotalPower = null!;
    [Wired] private SceneObject m_PreparedAni = null!;
    [Wired] private PartyCount m_HeroCountArea = null!;
    [Wired] private PartyCount m_MonsterCountArea = null!;

    public BattleUnit? m_LeftUnit { get; set; }

    public void UpdateEditInfoArea()
    {
        var party = Party;
        var heroes = CountHeroes(party);
        m_TotalPower.Content = $"{party.Sum(member => (long)member.HeroPower(Settings))}";
        m_ChangeBtn.IsInteractable = m_battleBase.MaxMonsterCount > 0;
        m_ChangeBtnBlock.Active = !m_ChangeBtn.IsInteractable;
        m_PreparedAni.Active = party.Count > 0;
        UpdateEditPartyInfoTittle(party);
        m_HeroCountArea.Show(heroes, HeroAllowance);
        m_MonsterCountArea.Show(party.Count - heroes, m_battleBase.MaxMonsterCount);
    }

    /// <summary>Shows a unit of the board in the left panel, and marks its cell.</summary>
    public void SetLeftInfo(BattleUnit unit)
    {
        if (m_LeftUnit != null)
            m_battleBase.GetBattleCell(m_LeftUnit.m_Pos)?.ShowFocusCell(false);
        m_LeftUnit = unit;
        SetLeftInfo(unit.m_BHero!);
        m_battleBase.GetBattleCell(unit.m_Pos)?.ShowFocusCell(true);
        m_battleBase.ResetAllCellFocus();
        m_battleBase.m_NowFocusUnit = unit;
    }

    private static int CountHeroes(List<BHero> party) => party.Count(member => member.dataType == BHero.DataType.Hero);

    private void UpdateEditPartyInfoTittle(List<BHero> party)
    {
        var (heroes, monsterLimit) = (CountHeroes(party), m_battleBase.MaxMonsterCount);
        var isComplete = heroes == HeroAllowance && party.Count - heroes == monsterLimit;
        // What was chosen in an earlier battle still holds, and would take the first turn out of the player's hands. A defence is only set up.
        m_EditPartyInfoTittle.Content = Settings.Strings.GetString(m_IsAutoMode && party.Count > 0 && !IsEditingDefence ? 5109u : isComplete ? 5048u : HeroAllowance < 1 && monsterLimit > 0 ? 5097u : 5039u);
    }

    private void AskForPlace() => m_EditPartyInfoTittle.Content = Settings.Strings.GetString(5080);
}
