/*
 * Sets up the arena from a list of births or from the text of a stage row. In a battle,
 * SpawnDefenders opens the player's birth cells and puts the other player's party on the enemy
 * ones; while a defence is being edited, the enemy birth cells themselves are opened for
 * deployment. Both routines run through without waiting once they are started.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using Vyr.Engine;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace BattleSpace;

/// <remarks>The board of the monster arena: another player's defenders, or the cells on which the player sets up their own.</remarks>
public partial class BattleBase
{
    private const int ArenaPartySize = 3;

    public IEnumerator InitMonsterPvpBattleUnit(IReadOnlyList<MapUnitBirthPos>? births)
    {
        if (births is not { Count: > 0 })
            yield break;
        if (Manager.BattleType == BattleType.MonsterPvp && Manager.AtkerMonsterPvpPlayerData != null)
        {
            SpawnDefenders(births, isPvp: true);
        }
        else if (Manager.BattleType == BattleType.EditMonsterPvpDefParty)
        {
            OpenBirthCells(births, BirthType.Enemy);
            var cells = OnBoard(births, BirthType.Enemy).Select(birth => birth.vPos).ToList();
            // The middle of the rectangle around all cells, in whole numbers: x from 2 to 5 gives
            // 7 / 2 = 3. If the board has no cell there, the camera stays.
            if (cells.Count > 0 && GetBattleCell((cells.Min(pos => pos.x) + cells.Max(pos => pos.x)) / 2, (cells.Min(pos => pos.y) + cells.Max(pos => pos.y)) / 2) is { } middle)
                MoveCameraObj(middle.Object.Position, 0, null);
        }
    }

    /// <summary>For an arena without a file, whose row holds the births.</summary>
    public IEnumerator InitMonsterPvpBattleUnit(string? stageInfo)
    {
        if (ReadBirths(stageInfo) is not { } births)
            yield break;
        // Has to follow ReadBirths, which may set the count from the text: a row ending in "/5"
        // still leaves three.
        SetMonsterMaxCount(ArenaPartySize);
        if (Manager.BattleType == BattleType.EditMonsterPvpDefParty)
            OpenBirthCells(births, BirthType.Enemy);
        if (Manager.BattleType != BattleType.MonsterPvp || Manager.AtkerMonsterPvpPlayerData == null)
            yield break;
        if (!SpawnDefenders(births, isPvp: false))
            EngineLog.Error(Manager.DeferMonsterPvpPlayerData == null ? "monster pvp : defer is null" : "defer's def party is null");
    }

    /// <summary>
    /// False if the defender or their party is missing, and then no cell has been opened; true even
    /// if nobody found a place.
    /// </summary>
    private bool SpawnDefenders(IReadOnlyList<MapUnitBirthPos> births, bool isPvp)
    {
        if (Manager.DeferMonsterPvpPlayerData?.DefPartyDatas is not { } party)
            return false;
        OpenBirthCells(births, BirthType.Player);
        foreach (var birth in OnBoard(births, BirthType.Enemy))
        {
            // The party is matched by cell: an entry without an enemy birth there stays away, and
            // a birth without an entry stays empty. Facing comes from the birth, the order of
            // action from the entry.
            if (Array.Find(party, entry => new GridPos(entry.PosX, entry.PosY) == birth.vPos) is { } entry)
                EnterEnemy(CreateUnit(new BHero(m_Settings, entry.MonsterData, isPvp), UnitType.Enemy, birth.vPos, birth.aDefaultMD, entry.ActionOrder));
        }
        return true;
    }
}
