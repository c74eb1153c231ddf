using Assets.Modules.Battle;
using Assets.Modules.Pvp;
using GameCore.BattleGameCore;
using GameCore.PvpGameCore;
using GameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// How the deployment ends: with the battle's start, or with the way back to the arena.
public sealed partial class BattleWnd
{
    public void onClickLaunchBtn()
    {
        if (!IsDeploying)
            return;
        Action launch = IsArena ? LaunchArenaParty : ReadyToBattleStart;
        if (Party.Count == 0 && m_battleBase.AllPlayerControlUnit.Count == 0)
            SimpleTipObj.Create(Settings.Strings.GetString(5049));
        else if ((IsArena ? EditMonsters : EditHeros).Except(Party).Any(member => MayFight(member) && !m_battleBase.IsPartyFullFor(member)))
            AlertYesNo.Create(null, 5231, okFunc: launch);
        else
            launch();
    }

    public void ReadyToBattleStart()
    {
        if (!IsDeploying)
            return;
        PartyMemory.Store(m_StageSetting, Party);
        RecordPartyAndStart();
    }

    /// <summary>Leaves for the arena. The stored defence stays as it is.</summary>
    public void OnClickHideEditBackBtn()
    {
        if (!IsDeploying)
            return;
        // A second click must neither send nor leave again.
        m_battleBase.SetCtrlState(CtrlState.None);
        BattleManager.toTargetWnd = ToTargetWnd.Pvp;
        TimeScale = 1;
        StartRoutine(ToMainScene());
    }

    /// <summary>The battle opens as the party was placed, with both sides in view, until the player picks somebody. Lessons look at their pupil.</summary>
    private bool IsOpeningView(BattleUnit? unit) => m_battleBase.m_nRound == 1 && LastClickPlayerUnit == null && Lesson == null
        && unit != null && m_battleBase.GetBattleCell(unit.m_Pos) is { } cell && m_battleBase.IsInTheOpen([cell]);

    private void LaunchArenaParty()
    {
        if (!IsDeploying)
            return;
        var type = (byte)(IsEditingDefence ? PartyType.Def : PartyType.Atk);
        m_PvpPartyDatas.Clear();
        foreach (var unit in m_battleBase.PlayerBirthUnits)
        {
            if (unit.m_BHero is not { dataType: BHero.DataType.Monster } monster)
                continue;
            if (m_EditActionObjs.Find(slot => slot.Hero?.Id == monster.Id) is not { } slot)
            {
                EngineLog.Error($"not find action obj,monster setting id = {monster.uHeroID}");
                continue;
            }
            unit.SetActionOrder(slot.ActionOrder);
            m_PvpPartyDatas.Add(new MonsterPvpPartyData(Character.Id, monster.Id, type, unit.m_Pos.x, unit.m_Pos.y, slot.ActionOrder, monster.dbMonster));
        }

        if (!IsEditingDefence)
        {
            RecordPartyAndStart();
            return;
        }
        // The arena's window hears the answer.
        AskAndGoOn<M2C_EditMonsterPvpParty>(() => Service<PvpManager>().SendEditMonsterPvpParty(type, [.. m_PvpPartyDatas]));
        OnClickHideEditBackBtn();
    }

    private void RecordPartyAndStart()
    {
        SettleParty();
        foreach (var unit in m_battleBase.PlayerBirthUnits)
        {
            var command = unit.m_BHero!.dataType == BHero.DataType.Hero ? BattleCommand.PlaceHero : BattleCommand.PlaceMonster;
            BattleManager.StepCollection.Add(unit.m_BHero.Id, command, 0, 0, 0, unit.m_Pos.x, unit.m_Pos.y);
        }
        KeepStartCells();
        BattleManager.SendBegun();
        ChangeState(CtrlState.BattleStart);
    }
}
