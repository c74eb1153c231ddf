/*
 * Puts a stage on the board in steps that SetData calls in order: AddScriptedEvents, BuildBoard,
 * BringUnits. BringUnits runs only once BuildBoard has left map info on the controller, and
 * HasBothSides then judges whether the result can be played. The steps hand their results on
 * through the controller and the window's two event lists.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Quests;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace BattleSpace;

// Reads the stage: its events, its battle map, and what stands on it.
public sealed partial class BattleWnd
{
    /// <summary>
    /// In the arena this number goes to SetMonsterMaxCount in place of the count in the layout.
    /// </summary>
    private const int ArenaMonsters = 3;

    /// <summary>
    /// Decides whether a setting may be joined into an asset path: "map_01" passes, while an empty
    /// text or one with a slash, dot, comma or space does not.
    /// </summary>
    private static bool IsPlainName(string name) => name.Length > 0 && name.All(letter => char.IsLetterOrDigit(letter) || letter is '_' or '-');

    /// <summary>
    /// Fills the list in place, because CreateController has already given the same list to the
    /// controller. A challenge or hidden row whose quest is finished starts with isGetItem set.
    /// </summary>
    private void AddScriptedEvents() => m_AllBattleEventExList.AddRange(
        Settings.BattleEvents.Where(row => row.StageID == m_StageSetting.Id).Select(row => new BattleEventEx
        {
            data = row,
            isGetItem = row.Conditiontype is ConditionType.ChallengeCond or ConditionType.HiddenCond
                && Service<QuestManager>().GetQuestData(row.CompleteQuest) is { Step: QuestData.Status.FINISH },
            StepCheck = row.TrigType2 == OppoTriggerType.None,
        }));

    /// <summary>The controller has no <see cref="BattleBase.m_InfoData"/> afterwards if the map can't be read.</summary>
    private IEnumerator BuildBoard()
    {
        var file = IsPlainName(m_StageSetting.BattleInfo) ? Asset.LoadAsync<TextAsset>($"{Constants.BATTLEVYR_PATH}{m_StageSetting.BattleInfo}.txt") : null;
        // For a name that is not plain this yields null, and the missing file reaches TryRead as
        // empty text, so one branch handles each failure.
        yield return file;
        LoadingCanvas.SetLoad(65, 100);
        if (!BattleMapFile.TryRead(file?.Result?.Text ?? "", m_battleBase.m_BattleMap, out var info))
        {
            EngineLog.Error($"loadmap fail: {m_StageSetting.BattleInfo}");
            yield break;
        }
        // The map info has to be set before the world is rebuilt; SetData also reads it afterwards
        // to decide whether to go on.
        m_battleBase.SetBattleInfo(info!);
        yield return m_battleBase.RebuildWorld(editor: false);
        LoadingCanvas.SetLoad(80, 100);
    }

    /// <summary>Without a party a stage can't begin, and without enemies it would be won for nothing.</summary>
    private bool HasBothSides()
    {
        // Any one of three is enough: cells to deploy on, units that already stand there, or a
        // reinforcement that arrives later.
        var hasParty = m_battleBase.m_PlayerBirthPartys.Count > 0 || m_battleBase.AllPlayerUnitList.Count > 0
            || m_AllBattleEventList.Exists(arrival => arrival.cEventType == BattleEventPos.EventType.Player_Reinforce);
        return hasParty && (IsArena || CalcAllEnemyCount() > 0);
    }

    private IEnumerator BringUnits()
    {
        var battle = m_battleBase;
        var stageInfo = m_StageSetting.StageInfo;
        // What is no file's name may be the layout itself.
        var file = IsPlainName(stageInfo) ? Asset.LoadAsync<TextAsset>($"{Constants.STAGEINFOVYR_PATH}{stageInfo}.txt") : null;
        yield return file;
        if (file?.Result is { } text)
        {
            var layout = StageLayout.FromFileText(text.Text);
            // The drawn events must be in the list before InitBattleUnit, SetThisBattleAllResult
            // and SetBattleObjS receive it.
            m_AllBattleEventList.AddRange(layout.DrawEvents(BattleManager.EnemyAppearRandom));
            battle.SetMonsterMaxCount(IsArena ? ArenaMonsters : layout.MonsterMaxCount);
            battle.m_BattleFinishCondition = layout.FinishCondition;
            // Outside the dungeon the condition fails for each entry, so the controller gets an
            // empty list.
            var survivors = BattleManager.DungeonDatas.Where(data => m_StageSetting.StageType == StageType.Dungeon && data is { Type: (byte)DungeonData.UnitType.Enemy });
            yield return IsArena
                ? battle.InitMonsterPvpBattleUnit(layout.BirthPoints)
                : battle.InitBattleUnit(layout.BirthPoints, m_AllBattleEventList, BattleManager.EnemyAppearRandom, [.. survivors]);
        }
        else
        {
            // Also reached when the name is plain but its file did not load. The raw setting then
            // goes to the controller, and no events are drawn.
            battle.m_BattleFinishCondition = BattleFinishCondition.Empty;
            yield return IsArena ? battle.InitMonsterPvpBattleUnit(stageInfo) : battle.InitBattleUnit(stageInfo);
        }

        battle.SetThisBattleAllResult(m_AllBattleEventList);
        yield return battle.SetBattleObjS(m_AllBattleEventList, editor: false);
    }
}
