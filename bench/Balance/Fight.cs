/*
 * Plays one trial to its end in the game's battle window and reports an Outcome. Play writes the
 * trial's elements and plans into the settings, hands out the belongings, opens the window, lets
 * it choose the party and then steps the game loop until the battle is over. A Witness follows the
 * battle for what the final board doesn't tell. The settings and the window are shared state, so
 * trials have to be played one after another.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Bench.Balance;

/// <summary>Plays trials in the battle's real window, unseen, with "Pick for me" and Auto.</summary>
internal sealed class Fight
{
    /// <summary>A frame in which every show is over.</summary>
    private const float Leap = 5;

    /// <summary>No battle takes so many.</summary>
    private const int MostFrames = 100_000;

    /// <summary>That of people who stay where they are.</summary>
    private const uint StandingAiGroup = 190;

    private readonly GameSettingContext _settings = GData.Instance.GetRequiredService<GameSettingContext>();
    /// <summary>
    /// Everybody's own elements and plans, copied by the constructor before Play overwrites the
    /// settings. They are the only way back to the normal values.
    /// </summary>
    private readonly Dictionary<uint, HeroElement> _heroElements;
    private readonly Dictionary<uint, MonsterElement> _monsterElements;
    private readonly Dictionary<uint, uint> _heroPlans;

    public Fight()
    {
        _heroElements = _settings.Heros.ToDictionary(hero => hero.Id, hero => hero.Element);
        _monsterElements = _settings.Monsters.ToDictionary(monster => monster.Id, monster => monster.Element);
        _heroPlans = _settings.Heros.ToDictionary(hero => hero.Id, hero => hero.AiGroupId);
        // Adds the rules with each new Fight, so one instance should play all the trials.
        Rush.AddTo(_settings);
    }

    /// <summary>
    /// Looked up at each use, so it follows the window of the current battle. It needs
    /// SampleBattle.OpenWindow to have run.
    /// </summary>
    private static BattleWnd Wnd => BattleWnd.Instance!;

    private static BattleBase Board => Wnd.m_battleBase;

    public Outcome Play(Trial trial)
    {
        var stage = _settings.Stages.Find(trial.Stage)!;
        // Set for each trial, even with null, because the settings still hold what the trial
        // before wrote.
        ChangeElements(trial.Question switch
        {
            Question.BestElement => Elements.BestAgainst(_settings, stage),
            Question.WorstElement => Elements.WorstAgainst(_settings, stage),
            _ => null,
        });
        // Likewise written for every hero each time, so that a rush or a standing party doesn't
        // carry over.
        foreach (var hero in _settings.Heros)
            hero.AiGroupId = trial.Question switch { Question.Rush => Rush.AiGroup, Question.Unguarded => StandingAiGroup, _ => _heroPlans[hero.Id] };
        Belongings.Give(_settings, trial, stage);
        SampleBattle.OpenWindow(new M2C_BattleStart
        {
            uStageID = stage.Id, StepSeed = trial.Seed, BattleSeed = trial.Seed, AppearSeed = trial.Seed, BoxSeed = trial.Seed,
            DropSeed = trial.Seed, MonsterSeed = trial.Seed,
        });
        // The opening must have played out before the buttons are pressed.
        Until(() => !Wnd.m_bIsAniming);
        // The choice is kept from battle to battle.
        if (!Wnd.m_IsAutoMode)
            Wnd.onClickAutoBtn();
        Wnd.onClickAutoSetPartyBtn();
        if (trial.Question is Question.Hero or Question.Alone)
            SendGuestsAway();
        // Copied after the guests have left and before the first blow, so the outcome is measured
        // by those who began: the fallen stay in the list, and later arrivals don't enter it.
        var party = Board.PlayerBirthUnits.ToList();
        Wnd.ReadyToBattleStart();
        var witness = new Witness(Board);
        Until(() => Board.ctrlState == BattleBase.CtrlState.BattleEnd);
        return Describe(party, witness);
    }

    /// <summary>Some stages lend a hero or a healer, who would do the others' work. Whoever is to be protected comes first, and stays.</summary>
    private static void SendGuestsAway()
    {
        // Of the player's reinforcements, only those due by round with "0" as first parameter
        // remain. Events of other types are kept.
        Wnd.m_AllBattleEventList.RemoveAll(due => due.cEventType == BattleEventPos.EventType.Player_Reinforce
            && due is not { cEventCondition: BattleEventPos.EventCondition.Round, pParam: ["0", ..] });
        // Guests stand on the player's side but have enemy data, which tells them from the
        // player's own heroes. ToList keeps the loop apart from the list that the removal changes.
        foreach (var guest in Board.PlayerBirthUnits.Where(unit => unit.m_BHero!.dataType == BHero.DataType.Enemy).ToList())
            Board.RemovePlayerUnit(guest);
    }

    private static void Until(Func<bool> condition)
    {
        // The condition is checked before each step, so one that already holds costs no frame. A
        // battle that hangs ends in an exception with the state of the board.
        for (var frames = 0; !condition(); Loop.Step(Leap))
        {
            if (++frames > MostFrames)
                throw new InvalidOperationException($"Stage {Wnd.m_StageSetting.Id} is stuck in {Board.ctrlState}:\n{Board.DescribeState()}");
        }
    }

    private static Outcome Describe(List<BattleUnit> party, Witness witness)
    {
        var isWon = Board.CheckBattleResult(Wnd.m_AllBattleEventExList) == BattleResultType.Player_Win;
        var wards = Board.m_ProtectTarget;
        // HP of the whole party against its whole maximum, with negative HP taken as 0: 80 of 100
        // and -10 of 100 give 40%. With no one to protect, the ward flags below are all false.
        return new(
            isWon, Board.m_nRound, party.Count(unit => !unit.IsAlive),
            isWon ? 100.0 * party.Sum(unit => Math.Max(0, unit.m_BHero!.m_HP)) / party.Sum(unit => unit.m_BHero!.TotalHPMax) : 0)
        {
            DamageShares = witness.GetDamageShares(),
            Choices = witness.Choices,
            WeakestStruck = witness.WeakestStruck,
            IsPartyStanding = party.Exists(unit => unit.IsAlive),
            HasWard = wards.Count > 0,
            IsWardAttacked = wards.Exists(witness.Attacked.Contains),
            IsWardLost = wards.Exists(unit => !unit.IsAlive),
        };
    }

    /// <param name="element">Nothing for everybody's own.</param>
    private void ChangeElements(HeroElement? element)
    {
        foreach (var hero in _settings.Heros)
            hero.Element = element ?? _heroElements[hero.Id];
        // The cast goes by number, so both enums must number their elements alike; null stays null
        // and falls back to the monster's own.
        foreach (var monster in _settings.Monsters)
            monster.Element = (MonsterElement?)element ?? _monsterElements[monster.Id];
    }
}
