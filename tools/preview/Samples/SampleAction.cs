/*
 * Sets up a small group of units on a battle's board so that a skill's timeline can be played on
 * them. The constructor builds the battle, looks for a cell with enough free ground around it and
 * places the units relative to that cell. Cast can then be called for a timeline and an outcome;
 * it returns the director with its data set but does not play it.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>A hero, two foes and a friend who only looks on, for a timeline to be played with. For pictures and tests.</summary>
internal sealed class SampleAction
{
    private const uint Stage = 100101;

    /// <param name="facing">Where the attacker looks; the first foe stands there.</param>
    public SampleAction(MoveDirect facing, uint heroId = 10001)
    {
        Battle = new SampleBattle(Stage).Battle;
        var ahead = facing.ToStep();
        // A quarter turn of the step ahead: (1, 0) becomes (0, -1).
        var aside = new GridPos(ahead.y, -ahead.x);
        // Offsets from the centre that must be free to stand on. Four are for the units, and the
        // one ahead stays empty behind the first foe.
        GridPos[] around = [default, ahead, aside, default(GridPos) - ahead, default(GridPos) - ahead - aside];
        // Takes the fitting cell nearest the middle of the map. Positions are doubled so that the
        // middle needs no halves: on a map 9 wide, x = 4 gives |8 - 9| = 1. MinBy throws if no
        // cell fits.
        var centre = Battle.m_Cells.GetAllBelow<BattleCell>().Select(cell => cell.m_Pos)
            .Where(pos => around.All(step => Battle.m_BattleMap.CheckCellCanStayUnit((pos + step).x, (pos + step).y)))
            .MinBy(pos => Math.Abs(2 * pos.x - Battle.MapSize.x) + Math.Abs(2 * pos.y - Battle.MapSize.y));
        // The attacker stands one step behind the centre and looks at it. The first foe is on the
        // centre, looking back.
        Attacker = Place(heroId, UnitType.Player, centre - ahead, centre);
        Friend = Place(10002, UnitType.Player, centre - ahead - aside, centre - aside);
        Foes = [Place(10003, UnitType.Enemy, centre, centre - ahead), Place(10004, UnitType.Enemy, centre + aside, centre + aside - ahead)];
        Battle.CameraToFocusCell(centre);
        // Runs as many frames as the target rate has in a second, so the camera's move is under
        // way or over before a timeline is cast.
        for (var frame = 0; frame < Clock.TargetRate; frame++)
            Loop.Step();
    }

    public enum Outcome
    {
        Hit,
        Critical,
        Miss,

        /// <summary>The first foe is hit, the second evades.</summary>
        Mixed,
    }

    public BattleBase Battle { get; }

    public BattleUnit Attacker { get; }

    public BattleUnit Friend { get; }

    public BattleUnit[] Foes { get; }

    /// <summary>A director that is ready to be played.</summary>
    public TimeLineEditor Cast(Template? timeline, Outcome outcome = Outcome.Hit)
    {
        var show = TimeLineEditor.Create(timeline, Battle.Object);
        // Each foe takes 100. With Mixed, i > 0 makes only the second foe evade.
        var defenders = Foes.Select((foe, i) => new DefenderInfo(foe, new DamageValueInfo
        {
            Value = 100,
            IsCrit = outcome == Outcome.Critical,
            IsMiss = outcome == Outcome.Miss || (outcome == Outcome.Mixed && i > 0),
        }));
        show.SkillSettingHasMoveToCastPos = true;
        // A skill belongs to the timeline if its SkpicID, written as text, equals the timeline's
        // name. Without a match, or without a timeline, the skill is null.
        var skill = Battle.m_Settings.Skills.FirstOrDefault(row => $"{row.SkpicID}" == timeline?.Name);
        show.SetData(Battle.TimeLineParamter, Attacker.HeroId, skill, Attacker, defenders, Attacker.m_Pos, Battle, Battle.GetBattleCell(Foes[0].m_Pos));
        return show;
    }

    private BattleUnit Place(uint heroId, UnitType side, GridPos pos, GridPos lookAt)
    {
        // Copies the battle's prefab and gives it its hero, place and direction before AddUnit
        // makes it part of the battle. The cell must exist, or the position can't be read.
        var unit = Battle.BattleUnitPrefab.Copy<BattleUnit>(Battle.m_BHerosObj);
        unit.SetData(Battle, new BHero(Battle.m_Settings, new HeroData(Guid.NewGuid(), Guid.Empty, heroId, 3) { Level = 1 }, null, null), side, default, false, 0);
        unit.Object.LocalPosition = Battle.GetBattleCell(pos)!.Object.LocalPosition + BattleUnit.UnitOffset;
        Battle.UnitSetRotation(unit);
        unit.ChangeDirectForBattle(pos, lookAt);
        unit.SetPos(pos.x, pos.y, true);
        Battle.AddUnit(unit);
        return unit;
    }
}
