/*
 * Turns the end of a battle into one report to the server. A win, a loss or a confirmed retreat
 * passes through Conclude, which succeeds only once and brings the board to rest; the ending then
 * builds its report and hands it to Send, which repeats it until it is answered. EndBattle chooses
 * between win and loss by the result of CheckBattleResult, while a retreat starts from the
 * player's button. An undecided result concludes the battle too, but sends no report and gives the
 * battle up.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;
using Vyr.Units;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The three ends of a battle: a win, a loss and a retreat. Only the first to come counts.
public sealed partial class BattleWnd
{
    private const uint NoRetreatString = 5091;
    private const uint RetreatString = 5084;
    private const uint NothingSpentString = 5090;
    private const uint TicketSpentString = 5093;
    private const uint WoundsStayString = 5094;
    private const uint NoStaminaString = 5089;
    private const uint LessonBeginsAnewString = 5104;
    private const uint GiveUpArenaString = 8292;
    private const uint UndecidedString = 137;

    /// <summary>Lost in the guild war: it counts as a win does, but is not called one.</summary>
    private bool _isRouted;

    /// <summary>What a retreat costs now.</summary>
    private uint PriceOfRetreat => IsTutorialBattle ? LessonBeginsAnewString : IsDeploying ? NothingSpentString : m_BattleType switch
    {
        BattleType.GuildWar => TicketSpentString,
        BattleType.Dungeon => WoundsStayString,
        _ => NoStaminaString,
    };

    /// <summary>
    /// Worked out as if the attacker had lost, with the sign turned: a change of -12 is shown as
    /// 12. It is 0 if either player's data is missing.
    /// </summary>
    private int HonorAtStake => BattleManager is { AtkerMonsterPvpPlayerData: { } attacker, DeferMonsterPvpPlayerData: { } defender }
        ? -Settings.GetHonorChange(attacker, Settings.CalcTotalHonor(defender), attackerWon: false) : 0;

    /// <summary>The report has been made.</summary>
    public bool IsOver { get; private set; }

    public void BattleWinEvent()
    {
        if (!Conclude())
            return;
        // A guild war that the enemy won comes here as well, so the voice follows _isRouted,
        // though the report is a win's.
        PlayBattleEndVoice(bWin: !_isRouted);
        Send(WinReport());
    }

    public void BattleLoseEvent()
    {
        if (!Conclude())
            return;
        PlayBattleEndVoice(bWin: false);
        Send(LossReport());
    }

    public void OnClickRetreatBtn()
    {
        // Giving up in the arena is a loss: BattleLoseEvent is passed on and reports "1", where a
        // retreat reports "0".
        if (m_StageSetting.CanRetreat == Solution.NO)
            AlertMessage.Create(NoRetreatString);
        else if (IsArena)
            AlertYesNo.Create(null, Settings.Format(GiveUpArenaString, HonorAtStake), okFunc: () => StartRoutine(OnClickStageInfoBackAnim(BattleLoseEvent)));
        else
            AlertYesNo.Create(null, Settings.Format(RetreatString, Settings.GetString(PriceOfRetreat)), okFunc: Retreat);
    }

    private void Retreat()
    {
        // The battle may have ended while the question stood open; Conclude then refuses, and no
        // second report goes out.
        if (Conclude())
            Send(RetreatReport());
    }

    /// <summary>The controller says that the battle is decided.</summary>
    private void EndBattle()
    {
        // Conclude alone would come too late here, since _isRouted is written before it is asked
        // and is still needed for the arena and guild war result.
        if (IsOver)
            return;
        var result = m_battleBase.CheckBattleResult(m_AllBattleEventExList);
        m_SkillTipTwnA.Object.Active = false;
        // In the guild war, all damage counts.
        if (result == BattleResultType.Player_Win || m_BattleType == BattleType.GuildWar)
        {
            // Must be set before BattleWinEvent, which reads it. An undecided guild war leaves it
            // false.
            _isRouted = result == BattleResultType.Enemy_Win;
            BattleWinEvent();
        }
        else if (result == BattleResultType.Enemy_Win)
        {
            BattleLoseEvent();
        }
        else if (Conclude())
        {
            EngineLog.Error("BattleResultType Error");
            GiveUp(Settings.GetString(UndecidedString));
        }
    }

    /// <summary>Brings the battle to rest. False if it has ended before.</summary>
    private bool Conclude()
    {
        if (IsOver)
            return false;
        IsOver = true;
        TimeScale = 1;
        m_battleBase.SetCtrlState(CtrlState.BattleEnd);
        m_battleBase.ResetCellsStatus(true, true);
        RestUnits();
        CloseAllWnd();
        Buttons2TweenPosAnim(false);
        RoundPlate.Active = false;
        return true;
    }

    private void PlayBattleEndVoice(bool bWin)
    {
        var heroes = m_battleBase.AllPlayerUnitList.Select(unit => unit.m_BHero?.xmlHero).Where(hero => hero != null).ToList();
        // The count is checked first, so that a hero is never drawn from an empty list. Units
        // without hero settings have been left out above.
        if (heroes.Count > 0 && heroes[LookChance.Below(heroes.Count)] is { } speaker)
            SoundManager?.PlayVoice(bWin ? speaker.GetHeroBattleWinVoice() : speaker.GetHeroBattleLoseVoice());
    }
}
