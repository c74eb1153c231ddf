/*
 * Answers the controller's states: CheckCtrlState reads the current state and calls one handler
 * for it. CreateController subscribes it to the controller's state changes, and ChangeState sets a
 * state and calls it directly. Deployment and the start of battle are handled here, while the
 * start of a turn, the end of an action and the end of the battle go to the window's other
 * methods. Handlers that need time start a routine and return at once.
 */
using Assets.Modules.Items;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// What the window does in each state of the battle.
public sealed partial class BattleWnd
{
    /// <summary>Answers the state that the controller is in.</summary>
    public void CheckCtrlState()
    {
        // Hidden before the switch, so that a state which offers rest has to show the button again
        // itself.
        m_CmdStop.Object.Active = false;
        switch (m_battleBase.ctrlState)
        {
            case CtrlState.None or CtrlState.ViewSkill:
                break;
            case CtrlState.PrepareToSetPlayerUnit:
                BeginDeployment();
                break;
            case CtrlState.BattleStart:
                BeginBattle();
                break;
            case CtrlState.ViewSpread:
                ShowSpread();
                break;
            case CtrlState.SkillTimeLineEnd:
                EndAction();
                break;
            // Both checks come before the triggering starts. AIEnd is passed as the callback, so
            // the AI goes on only after the events have played.
            case CtrlState.AutoCheckFloorObjIng:
                CheckFloorObjStandEvent();
                CheckBattleEventAndEditorEventForUnit();
                StartRoutine(EventPosTriggering(m_battleBase.AIEnd));
                break;
            case CtrlState.ChangeTurning:
                BeginTurn();
                break;
            case CtrlState.BattleEnd:
                EndBattle();
                break;
            // A state without a case, such as ViewMove, ends here with an error in the log, so a
            // new state that should be answered needs its own case.
            default:
                EngineLog.Error("CheckCtrlState Error");
                break;
        }
    }

    /// <summary>Sets a state and answers it.</summary>
    public void ChangeState(CtrlState state)
    {
        // The state must be set first, because CheckCtrlState takes no argument and reads it from
        // the controller.
        m_battleBase.SetCtrlState(state);
        CheckCtrlState();
    }

    private void BeginDeployment()
    {
        m_CmdSkillBtnArea.Active = m_BottomInfo.Active = m_LeftInfo.Active = m_BottomTipSkillObj.Active = false;
        BottomTipAlertTweenAlpha(false);
        BottomBattleSkillInfoObj.Object.Active = false;
        Buttons2TweenPosAnim(true);
        m_TurnEndButton.Object.Active = false;
        m_EditPartyArea.Active = true;
        UpdateEditInfoArea();
        EditActionArea.Active = IsArena;
        // Nothing here waits for this routine; OnPrepareToSetPlayerUnitEnd goes along as its
        // callback, and the lines below run without it.
        StartRoutine(Undisturbed(UpdateEditPartyObj(OnPrepareToSetPlayerUnitEnd)));
        m_battleBase.ShowEditPartyCell(false, null, false, false);
        AddDefaultReinforce();
    }

    /// <summary>
    /// The placed party joins the unit list first, since the passive skills and dungeon buffs that
    /// follow work on the units in battle. RoundEndEventCheck is handed to the start animation as
    /// its callback.
    /// </summary>
    private void BeginBattle()
    {
        var battle = m_battleBase;
        battle.ResetCellsStatus(true, true);
        battle.AddAllPlayerBirthUnitToUnitList();
        battle.CloseAoyiBar();
        if (m_BattleType != BattleType.EditMonsterPvpDefParty)
            battle.CheckPassiveSkill();
        if (m_BattleType == BattleType.Dungeon)
        {
            // CarryTacticsOver showed this area for the deployment only.
            m_FakeTacticsArea.Active = false;
            CheckDungeonBuff();
        }

        Buttons2TweenPosAnim(true);
        m_TurnEndButton.Object.Active = m_ChatButton.Object.Active = true;
        m_EditPartyArea.Active = m_LeftInfo.Active = false;
        if (m_BattleType == BattleType.MonsterPvp)
            m_MenuButton.Object.Active = true;
        battle.ShowAnotherUnits(true);
        CloseAllWnd();
        StartRoutine(BattleStartAnim(RoundEndEventCheck));
    }

    /// <summary>What the party has found in the dungeon strengthens each of its members.</summary>
    private void CheckDungeonBuff()
    {
        foreach (var item in Service<ItemManager>().GetAll())
        {
            // Items of other types, and those whose FuncValue1 names no known buff, are skipped.
            // FuncValue2 goes along as the buff's number.
            if (Settings.Items.Find(item.SettingId) is not { ItemType: ItemType.DungeonItem } row || Settings.Buffs.Find((uint)row.FuncValue1) is not { } buff)
                continue;
            // Each item counts for itself: two matching items and three units make six calls.
            foreach (var unit in m_battleBase.AllPlayerUnitList)
                unit.ActiveBonusBuff(unit, buff, fromSkill: true, (int)row.FuncValue2, permanent: false, field: false, TurnType.PLAYER);
        }
    }

    /// <summary>Between turns nobody is grey or shows bars.</summary>
    private void RestUnits()
    {
        // Also lifts the lock on each unit's state. ShowBars brings back only the bars, not the
        // colour or the lock.
        foreach (var unit in m_battleBase.AllAliveUnits)
        {
            unit.HideInfo();
            unit.SetColor(Color.White);
            unit.UnLockUnitState();
        }
    }

    private void ShowBars()
    {
        foreach (var unit in m_battleBase.AllAliveUnits)
            unit.ShowInfo();
    }
}
