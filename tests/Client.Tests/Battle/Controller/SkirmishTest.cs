/*
 * Supplies the rules and the helper steps for battles fought on a small board. One settings
 * context is built from short XML tables and handed to the base constructor, and the id constants
 * name the skill and buff rows in it. A derived test sets fighters down with Fighter, puts buffs
 * on them with Give and runs battle routines to their end with Play.
 */
using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;

namespace Client.Tests.Battle.Controller;

/// <summary>A board with cells, and fighters with round numbers and a skill of each kind. None of the skills has a timeline.</summary>
public abstract class SkirmishTest() : TestBattle(Settings)
{
    /// <summary>
    /// These ids have to match the rows loaded into Settings. A skill's group is its id divided by
    /// ten without remainder, so 11 falls in group 1 and 91 in group 9, and no two skills share a
    /// group.
    /// </summary>
    protected const uint Strike = 11, Slow = 21, Bloody = 31, Dash = 41, Burst = 51, Push = 61, Heal = 71, Frenzy = 81, Ray = 91;
    protected const uint Counter = 1, Support = 2, Guarding = 3, Frozen = 4, Taunted = 5, Silenced = 6, Unsure = 7, Shielded = 8, Padded = 9, Undaunted = 10;

    /// <summary>
    /// Static, because the argument to the base constructor can't use instance state. The context
    /// is therefore shared by all tests built on this class, and a row changed in one stays changed
    /// for the next.
    /// </summary>
    private static readonly GameSettingContext Settings = TestGameData.Load(
        ("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='329' sp_val='10'/><sysval id='351' sp_val='1.5'/><sysval id='362' sp_val='1000'/><sysval id='371' sp_val='1000'/>"),
        ("battle_ai.xml", "<battle_ai group='101' act_type='Stand'/><battle_ai group='102' act_type='Stand'/><battle_ai group='103' act_type='Stand'/>"),
        ("monster.xml", "<monster id='1' name='Slime' element='水' dmg_type='魔法' atkskill='11' base_hp='100' base_atk='10' rap='3' max_rap='9' base_move='2'/>"),
        ("buff.xml",
            "<buff id='1' buff_type='COUNTER'/><buff id='2' buff_type='SUPPORT'/><buff id='3' buff_type='GUARD' buff_add='1'/>" +
            "<buff id='4' buff_type='FREEZE'/><buff id='5' buff_type='FORCE_TARGET'/><buff id='6' buff_type='CANNOT_SKILL'/><buff id='7' buff_type='SUPPORT' buff_scale='0.3'/>" +
            "<buff id='8' buff_type='HP_SHIELD' buff_add='60'/><buff id='9' buff_type='HP_SHIELD' buff_add='40'/><buff id='10' buff_type='VIGOR'/>"),
        ("skill.xml", string.Concat(
            Skill(Strike, "cost='2' dmg_type='物理'"), Skill(Slow, "cost='1' cd_time='3'"), Skill(Bloody, "cost='1' cost_hp_percent='0.1'"),
            Skill(Dash, "cost='2' dmg_then_bonus_effect1='Buff' dmg_then_bonus_effect_val1='6' dmg_then_bonus_dur1='2'", shape: "ShiftAttack_NotLookTerrain", distance: 4), Skill(Burst, "cost='2' spread_range='1'"),
            Skill(Push, "cost='2' spread_range='1' dmg_then_bonus_effect1='Knock' dmg_then_bonus_effect_val1='2'"),
            Skill(Heal, "cost='2'", "target='Player' atk_type='Cure'"), Skill(Frenzy, "cost_type='CostAllRAP'"),
            Skill(Ray, "cost='2'", shape: "Line", distance: 4))));

    /// <summary>Its strike takes 100 HP.</summary>
    protected BattleUnit Fighter(UnitType side, int x, int y, int hp = 1005, int rap = 4, uint monster = 0, int move = 3, bool isLed = true) => Place(side, x, y, new EnemySetting
    {
        level = 1, HP = hp, RAP = rap, MaxRAP = 9, Move = move, Jump = 1, AtkSkill = Strike, MonsterId = monster, _IsCanControl = isLed ? Solution.YES : Solution.NO,
    });

    /// <summary>
    /// Without a giver the unit counts as its own. The buff id must have a row in Settings, and the
    /// attributes are recalculated straight away so that the next step works with the buff counted
    /// in.
    /// </summary>
    protected static void Give(BattleUnit unit, uint buff, BattleUnit? from = null)
    {
        unit.ActiveBonusBuff(from ?? unit, Settings.Buffs.Find(buff)!, false, 9, false, false, BattleBase.TurnType.PLAYER);
        unit.m_BHero!.ReCalcBuffAttr();
    }

    protected void Play(IEnumerator routine) => StepUntilDone(Battle.StartRoutine(routine));

    protected static GridPos At(int x, int y) => new(x, y);

    /// <summary>
    /// An XML element may hold an attribute only once, so what is passed as more must not repeat
    /// one from the template, such as atk_add. A caller who replaces kind has to give both target
    /// and atk_type.
    /// </summary>
    private static string Skill(uint id, string more, string kind = "target='Enemy' atk_type='Dmg'", string shape = "Diamond", int distance = 1) =>
        $"<skill id='{id}' skill_group_id='{id / 10}' skill_type='ACTIVE' {kind} spread_shape='{shape}' cast_distance='{distance}' atk_add='100' skpic_id='1' name='skill {id}' {more}/>";
}
