/*
 * Deploys a sample battle and puts many unit displays on it at once: events, reinforcements,
 * buffs, emotes, damage numbers, a ghost and a jump. Fill sets the units up first, then starts the
 * routines that animate them and places the camera last. The routines are not waited for, so they
 * play on after Fill returns.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using BattleSpace;
using GameCore.SkillGameCore;
using Vyr.Engine;
using static Vyr.Tools.Preview.VyrBattleSample;

namespace Vyr.Tools.Preview;

/// <summary>Units of all sides with all that they can show. TURNS, ZOOM and X steer the camera; numbers rise in the first second.</summary>
internal sealed class BattleUnitSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var battle = new SampleBattle(100202).Deploy().Battle;
        var (own, enemies) = (battle.AllPlayerUnitList, battle.GetEnemyBattleUnitList);
        battle.AddEventEnemy(new BattleEventPos { vPos = new GridPos(6, 6) }, 30005061);
        battle.AddEventEnemy(new BattleEventPos { vPos = new GridPos(4, 2), aDefaultMD = MoveDirect.DOWN }, 30109120);
        battle.StartRoutine(battle.AddReinforce(
            new BattleEventPos { cEventType = BattleEventPos.EventType.Other_Reinforce, vPos = new GridPos(6, 2), pParam = ["", "30011080"] }, noAnimation: true));

        battle.m_NowFocusUnit = own[0];
        own[0].UpdateAoyiPower(100);
        own[1].SetRAP(0);
        own[1].CheckNoActionState(false);
        own[2].UpdateAoyiPowerImmediately(40);
        own[2].ShowEmote(DialogEmote.Emotion03, true, Asset.Load<Atlas>("GUI_Common/Emotion/Emotion"));
        // Uses the first buff of each type in the settings; First throws if a type has none.
        foreach (var type in new[] { BuffType.HP_SHIELD, BuffType.COUNTER, BuffType.FREEZE })
            enemies[2].ActiveBonusBuff(own[0], battle.m_Settings.Buffs.First(buff => buff.Buff_type == type), false, 3, false, false, default);
        battle.UpdateInfoText(own[0].m_Pos, own[0], enemies[4]);
        enemies[4].RestMark!.Active = enemies[4].m_AdvenceText!.Active = enemies[4].m_HeightText!.Active = true;

        Show(enemies[1], AtkType.Dmg, 240, 1.5f, true);
        Show(enemies[2], AtkType.Dmg, 87, 1, false);
        // The loss of 300 comes before the cure, so that there is something for the 120 to
        // restore.
        own[3].UpdateHPImmediately(-300, 0);
        Show(own[3], AtkType.Cure, 120, 1, false);
        own[4].CreatGhost(0, new Color(0.5f, 0.8f, 1, 0.6f), false, 4, 1, 0);
        own[4].StartRoutine(own[4].UnitJumpMove(own[4].Object.LocalPosition + new Vector3(0, 2, 0)));
        // TURNS=3 turns the camera three times; zero or less leaves it as it is.
        for (var turn = Read("TURNS", 0); turn > 0; turn--)
            battle.CamereRotation(bLeft: false);
        battle.CameraToFocusCell(new GridPos(Read("X", 6), 4), Read("ZOOM", 7));

        // The sign goes only into the change of HP: damage of 87 calls UpdateHP with -87, a cure
        // of 120 with 120, while the number shown gets the plain value.
        void Show(BattleUnit unit, AtkType type, int value, float elementRate, bool isCrit)
        {
            unit.UpdateHP(type == AtkType.Cure ? value : -value, 0, false);
            battle.StartRoutine(unit.ShowSkillValueCor(true, type, value, 0, elementRate, isCrit, null, unit.m_BHero!.GetAliveBuffS()));
        }
    }
}
