/*
 * Turns the events of a stage into objects standing on cells, or into marks on the cells
 * themselves. SetBattleObjS needs the cells to be built, because a place without a cell is skipped
 * silently. The objects are kept in one list, through which BreakFloorObj and ClearBattleObjS
 * reach them. Rebuilding the cells leaves that list alone, and SetBattleObjS only adds to it, so
 * tools clear it before placing again.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Quests;
using GameCore.BattleGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using static Assets.Modules.Battle.BattleEventPos;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace BattleSpace;

/// <remarks>What a stage puts on cells: chests, things to collect, obstacles and marks.</remarks>
public partial class BattleBase
{
    /// <summary>In place of a quest: a thing that everybody finds.</summary>
    public const string NoQuest = "-1";

    private readonly List<BattleFloorObj> m_AllBattleFloorObjList = [];

    public List<BattleFloorObj> AllBattleObjs => m_AllBattleFloorObjList;

    /// <param name="editor">Tools show the things of all quests.</param>
    public IEnumerator SetBattleObjS(IEnumerable<BattleEventPos> events, bool editor)
    {
        foreach (var place in events.Where(place => place.cEventType is EventType.EventPos or EventType.Add_BattleObj))
        {
            if (FindBattleObj(place) is not { } row)
                EngineLog.Info($"BattleObjSetting null = {place.GetParamBattleObjID()}");
            else if ((editor || IsShownToPlayer(row)) && GetBattleCell(place.vPos) is { } cell)
                PutOnCell(row, place, cell);
        }
        yield break;
    }

    /// <summary>For tools, which place them again and again.</summary>
    public void ClearBattleObjS()
    {
        m_AllBattleFloorObjList.ForEach(floorObj => floorObj.Object.Destroy());
        m_AllBattleFloorObjList.Clear();
        foreach (var cell in AllCells)
            cell.IsPlayerEventPos = cell.IsEnemyEventPos = false;
    }

    /// <summary>
    /// Breaks each object with this index; they stay in the list. An index that nobody has changes
    /// nothing.
    /// </summary>
    public void BreakFloorObj(int index)
    {
        foreach (var floorObj in m_AllBattleFloorObjList.Where(floorObj => floorObj.m_nIndex == index))
            floorObj.IsBroken = true;
    }

    /// <summary>
    /// Only things to collect for a quest can be hidden. "-1" must be tested before the quest is
    /// looked up, since it doesn't parse as a uint and would count as hidden.
    /// </summary>
    private static bool IsShownToPlayer(BattleObjSetting row) =>
        row.ObjType != BattleObjType.CollectQuest || row.Param == NoQuest || CheckBattleObjShowForQuests(row);

    /// <summary>
    /// With "12" the thing shows while quest 12 has data and isn't finished. It stays hidden if the
    /// text is no number, or if there is no quest manager or no data for the quest.
    /// </summary>
    private static bool CheckBattleObjShowForQuests(BattleObjSetting row) =>
        uint.TryParse(row.Param, out var quest) && GData.Instance.GetService<QuestManager>()?.GetQuestData(quest) is { Step: not QuestData.Status.FINISH };

    private void PutOnCell(BattleObjSetting row, BattleEventPos place, BattleCell cell)
    {
        if (row.ObjType == BattleObjType.EventCell)
        {
            // Or-ed in, so a second event on the same cell doesn't wipe the mark of the first. One
            // cell can carry both marks.
            cell.IsEnemyEventPos |= place.cEvensPosForce == EvensPosForce.ForEnemy;
            cell.IsPlayerEventPos |= place.cEvensPosForce == EvensPosForce.ForPlayer;
            return;
        }

        var floorObj = BattleFloorObjPrefab.Copy<BattleFloorObj>(m_BFloorObjsObj);
        floorObj.aCameraRoteType = m_CameraRotationType;
        floorObj.aUnitMoveDirect = place.aDefaultMD;
        floorObj.StartRoutine(floorObj.SetData(row, place.nIndex, place, cell));
        // Listed at once, though its routine may still be running, so that clearing reaches it
        // too.
        m_AllBattleFloorObjList.Add(floorObj);
    }
}
