using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using static Assets.Modules.Battle.BattleEventPos;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Vyr.Tools;

/// <summary>Whether the land lets the two sides of a stage meet. What stands on it can be broken, and is in nobody's way here.</summary>
internal sealed class StageWays(GameSettingContext settings, BattleMap map)
{
    /// <summary>The player may bring whoever climbs best.</summary>
    private readonly int _jump = settings.Heros.Select(hero => hero.BaseJump).Concat(settings.Monsters.Select(monster => monster.BaseJump))
        .Concat(settings.Enemys.Select(enemy => (int)enemy.Jump)).DefaultIfEmpty().Max();

    /// <summary>
    /// One enemy who can be met is enough, whoever of the two does the walking. Who strikes from afar may be meant to do so over
    /// what parts them. Without enemies or a party there is nothing to ask.
    /// </summary>
    public bool CanMeet(StageLayout stage)
    {
        var party = Reach(PlacesOf(stage, BirthType.Player, EventType.Player_Reinforce).Select(place => place.Pos), ForceType.Army);
        var enemies = PlacesOf(stage, BirthType.Enemy, EventType.Enemy_Reinforce).ToList();
        return party.Count == 0 || enemies.Count == 0 || enemies.GroupBy(enemy => (Force: ForceOf(enemy.Units), Range: RangeOf(enemy.Units)), enemy => enemy.Pos)
            .Any(alike => Reach(alike, alike.Key.Force).Any(pos => party.Any(other => SkillAreas.VerticalDistance(pos, other) <= alike.Key.Range)));
    }

    private IEnumerable<(GridPos Pos, EnemySetting[] Units)> PlacesOf(StageLayout stage, BirthType birthType, EventType arrivalType) =>
    [
        .. stage.BirthPoints.Where(birth => birth.cBirthType == birthType).Select(birth => (birth.vPos, Find(birth.uHeroID, birth.uHero2ID, birth.uHero3ID))),
        .. stage.Events.Where(arrival => arrival.cEventType == arrivalType).Select(arrival => (arrival.vPos, Find(arrival.GetParamHeroID()))),
    ];

    private EnemySetting[] Find(params uint[] ids) => [.. ids.Select(id => settings.Enemys.Find(id)).OfType<EnemySetting>()];

    private static ForceType ForceOf(EnemySetting[] units) => Array.Exists(units, unit => unit.Forcetype == ForceType.Air) ? ForceType.Air : ForceType.Army;

    private uint RangeOf(EnemySetting[] units) => units.Select(unit => settings.Skills.Find(unit.AtkSkill)?.CastDistance ?? 0).Append(1u).Max();

    /// <summary>In any number of rounds. Over a closed cell, nobody flies on.</summary>
    private HashSet<GridPos> Reach(IEnumerable<GridPos> starts, ForceType force)
    {
        var reached = starts.ToHashSet(Vector2IntComparer.Instance);
        var open = new Queue<GridPos>(reached);
        while (open.TryDequeue(out var from))
        {
            foreach (var direct in MoveDirects.All)
            {
                var to = from + direct.ToStep();
                if (map.CheckCanMove(from, to, _jump, force, direct.ToWay(), [], []) && reached.Add(to) && map.GetBattlePoint(to) is { canMove: true })
                    open.Enqueue(to);
            }
        }
        return reached;
    }
}
