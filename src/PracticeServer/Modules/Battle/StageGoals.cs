/*
 * Decides whether one challenge goal of a stage holds, from the unit rows of a finished battle.
 * The rows are split once into own units and enemies, and IsMet then reads the goal's two text
 * values as numbers and picks a test by the goal's type. The helpers at the end fix what gone,
 * standing and HP percent mean for these tests. Nothing is written here, so goals can be judged in
 * any order.
 */
using System.Globalization;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;

namespace PracticeServer.Modules.Battle;

/// <summary>Judges a stage's challenge conditions by how the battle ended.</summary>
public sealed class StageGoals(GameSettingContext settings, C2M_BattleFinish battle)
{
    private readonly BattleHeroData[] _own = [.. battle.BattleHeroDatas.Where(unit => unit.dataType != (byte)BattleHeroData.DataType.Enemy)];
    private readonly BattleHeroData[] _enemies = [.. battle.BattleHeroDatas.Where(unit => unit.dataType == (byte)BattleHeroData.DataType.Enemy)];

    /// <summary>
    /// All holds for an empty list and Any does not: without enemy rows AllEnemyDead is met, while
    /// TargetEnemyDead fails if no row has the wanted id. An unlisted type counts as not met.
    /// </summary>
    public bool IsMet(StageOpinionSetting goal)
    {
        // What the two numbers mean depends on the type: an id, a turn, a percentage or a head
        // count. KillTargetAttrNumUp with 2 and 3 needs at least three gone enemies whose Element
        // is 2.
        var first = Parse(goal.ActVal1);
        var second = Parse(goal.ActVal2);
        // Several enemies may share an id, and the TargetEnemyDead tests need only one of them
        // gone.
        var targets = _enemies.Where(enemy => enemy.EnemyId == first).ToArray();
        // Guests have rows like enemies, and those are whom a goal would keep alive.
        BattleHeroData[] wards = [.. targets, .. battle.AllyHeroDatas.Where(ally => ally.EnemyId == first)];
        return goal.actType switch
        {
            ActType.AllEnemyDead => _enemies.All(IsGone),
            ActType.AllEnemyDeadInTurn => _enemies.All(IsGone) && battle.endTurn <= first,
            ActType.TargetEnemyDead or ActType.GetTargeItem => targets.Any(IsGone),
            ActType.TargetEnemyDeadInTurn => targets.Any(enemy => IsGone(enemy) && enemy.DeadRound <= second),
            ActType.AllAllyAlive => _own.All(IsStanding),
            ActType.AllAllyHP50pUP => _own.All(unit => GetHpPercent(unit) >= first),
            ActType.TargetHGLaunch => _own.Any(unit => unit.SettingId == first),
            ActType.TargetHGNoLaunch => _own.All(unit => unit.SettingId != first),
            ActType.AliveInTurn => battle.endTurn >= first,
            ActType.AllyLaunchNum => _own.Length >= first,
            ActType.AllyLaunchNumDown => _own.Length <= first,
            ActType.KillTargetAttrNumUp => _enemies.Count(enemy => IsGone(enemy) && (int?)settings.Enemys.Find(enemy.EnemyId)?.Element == first) >= second,
            ActType.PlayerAliveNum => _own.Count(IsStanding) >= first,
            ActType.TargetEnemyIDHPRate => wards.Length > 0 && wards.All(ward => GetHpPercent(ward) >= second),
            ActType.TargetEnemyIDAliveNum => wards.Count(IsStanding) >= second,
            ActType.TargetHGLaunchAndALive => _own.Any(unit => unit.SettingId == first && IsStanding(unit)),
            ActType.WinInTurn => battle.endTurn <= first,
            _ => false,
        };
    }

    /// <summary>
    /// A captured unit counts as gone even with HP left.
    /// </summary>
    private static bool IsGone(BattleHeroData unit) => unit.Hp <= 0 || unit.Captured;

    private static bool IsStanding(BattleHeroData unit) => !IsGone(unit);

    /// <summary>
    /// 100.0 keeps the fraction: 299 of 600 HP gives 49.83, which misses a goal of 50. A MaxHp of 0
    /// gives 0 percent instead of a division by zero.
    /// </summary>
    private static double GetHpPercent(BattleHeroData unit) => unit.MaxHp <= 0 ? 0 : 100.0 * unit.Hp / unit.MaxHp;

    /// <summary>
    /// Empty, unreadable or too large text becomes 0, so a goal may leave a value blank that its
    /// type does not use.
    /// </summary>
    private static int Parse(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
