using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>What the birth cells show while the party is placed.</remarks>
public partial class BattleBase
{
    /// <summary>The birth cells that are not kept for monsters.</summary>
    public int MaxHeroCount => m_PlayerBirthPartys.Count - MaxMonsterCount;

    /// <summary>Whether as many of the member's kind stand on the board as may. Helpers count as monsters.</summary>
    public bool IsPartyFullFor(BHero member) =>
        PlayerBirthUnits.Count(unit => IsOfKind(unit, member)) >= (member.dataType == BHero.DataType.Hero ? MaxHeroCount : MaxMonsterCount);

    /// <param name="showTip">Offers the cells that can take the member: where its kind is full, those on which one of that kind stands.</param>
    /// <param name="isDragUnit">The member stands on the board already, so it can go anywhere.</param>
    public void ShowEditPartyCell(bool showTip, BHero? selected, bool showFocus, bool isDragUnit)
    {
        ResetCellsStatus();
        var replacing = selected != null && !isDragUnit && IsPartyFullFor(selected) ? selected : null;
        foreach (var (cell, unit) in m_PlayerBirthPartys)
        {
            cell.IsLock = cell.IsPlayerEdit = true;
            if (replacing == null || IsOfKind(unit, replacing))
                (cell.IsEditPartyTip, cell.IsPlayerEditFocus) = (showTip, showFocus);
        }
        foreach (var cell in m_EnemyBirthCells)
            cell.IsLock = cell.IsEnemyEdit = true;
    }

    public void HideEditPartyCell()
    {
        foreach (var cell in m_PlayerCells.Concat(m_EnemyBirthCells))
            cell.ClearCell();
    }

    private static bool IsOfKind(BattleUnit? unit, BHero member) =>
        unit?.m_BHero is { } placed && (placed.dataType == BHero.DataType.Hero) == (member.dataType == BHero.DataType.Hero);
}
