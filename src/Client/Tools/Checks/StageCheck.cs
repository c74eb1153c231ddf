/*
 * Compares the layout of a stage with the tables and the map, and tells in sentences what doesn't
 * fit. Find strings the checks together: the places where units begin, places that are taken
 * twice, crowded events, each event by itself, and at last the conditions for winning and losing.
 * Ids are looked up in the settings and cells on the map, while the rows of the stage tell whether
 * it is an arena and which heroes are lent. The checks change nothing in the stage, and one place
 * can get several complaints.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using static Assets.Modules.Battle.BattleEventPos;
using static Assets.Modules.Battle.BattleFinishCondition;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Vyr.Tools;

/// <summary>Finds what a stage asks for and can't have, in words for its designer. It can be saved all the same.</summary>
/// <param name="rows">The rows of the stage.</param>
internal sealed class StageCheck(GameSettingContext settings, BattleMap map, StageSetting[] rows)
{
    /// <summary>
    /// Births and events share this hint, as both treat 0 as a valid entry and 100 as the highest.
    /// </summary>
    private const string Chances = "Write 1 to 100, or 0 for always.";

    /// <summary>There the defender's monsters stand on cells that name nobody.</summary>
    private readonly bool _isArena = Array.Exists(rows, row => row.StageType == StageType.PVP);

    /// <summary>What to add where a row is missing from the tables.</summary>
    public string RowNote { get; init; } = "";

    /// <summary>What was set last comes first.</summary>
    public IEnumerable<string> Find(StageLayout stage) =>
        stage.BirthPoints.AsEnumerable().Reverse().SelectMany(Check).Concat(CheckShared(stage)).Concat(CheckCrowded(stage))
            .Concat(stage.Events.AsEnumerable().Reverse().SelectMany(boardEvent => Check(boardEvent, stage))).Concat(CheckEnds(stage));

    /// <summary>
    /// The sentences go on right behind this, either with a colon or with a verb, so it has no
    /// punctuation at its end.
    /// </summary>
    private static string At(GridPos pos) => $"Cell ({pos.x}, {pos.y})";

    /// <summary>
    /// A place has three slots for enemies, and an id of 0 marks an empty one. Ids 12, 0 and 15
    /// leave two in named, each with its own weight, and so count as several.
    /// </summary>
    private IEnumerable<string> Check(MapUnitBirthPos birth)
    {
        (uint Id, int Weight)[] named = [.. new[] { (birth.uHeroID, birth.nHero1Prob), (birth.uHero2ID, birth.nHero2Prob), (birth.uHero3ID, birth.nHero3Prob) }
            .Where(enemy => enemy.Item1 != 0)];
        // Only places that are neither a hero's nor in an arena must name an enemy. In an arena,
        // the ids and weights of other places are not looked at, though chance and cell still are.
        if (birth.cBirthType != BirthType.Player && !_isArena)
        {
            // With nobody named, the two checks below find nothing, so this is the only complaint
            // about enemies here.
            if (named is [])
                yield return $"{At(birth.vPos)}: type an enemy's id, then press Enemy or Other. For a hero's place, press Player.";
            // Each unknown id gets a line of its own, so a place with two wrong ids is told twice.
            foreach (var (id, _) in named.Where(enemy => settings.Enemys.Find(enemy.Id) == null))
                yield return $"{At(birth.vPos)}: there is no enemy {id}.{RowNote}";
            // A single enemy needs no weight, since nobody competes with it. Weights of 60 and 0
            // give one complaint, however many of them are missing.
            if (named.Length > 1 && named.Any(enemy => enemy.Weight <= 0))
                yield return $"{At(birth.vPos)}: of several enemies, each needs a weight to come.";
        }
        else if (birth.cBirthType == BirthType.Player && named is [var (stranger, _), ..])
        {
            // Only the first id is told, even if more are set.
            yield return $"{At(birth.vPos)} is a hero's place, so {stranger} doesn't come. For an enemy's, press Enemy.";
        }

        // Both ends are allowed: 0 and 100 pass, -1 and 101 don't.
        if (birth.nAppearProb is < 0 or > 100)
            yield return $"{At(birth.vPos)}: {birth.nAppearProb}% is no chance. {Chances}";
        // One flying enemy among those named is enough. It may begin on a cell that can't be
        // walked on, unless the map has that cell shut off; ids that aren't in the table count as
        // not flying.
        var flies = named.Any(enemy => settings.Enemys.Find(enemy.Id)?.Forcetype == ForceType.Air);
        if (map.GetBattlePoint(birth.vPos) is not { } cell)
            yield return $"{At(birth.vPos)} is not on the map: nobody can stand there.";
        else if (!cell.canMove && (map.IsShutOff(birth.vPos) || !flies))
            yield return $"{At(birth.vPos)} is closed: nobody can stand there.";
    }

    /// <summary>
    /// Three units on one cell give a single line with the number 3, not one for each unit.
    /// </summary>
    private static IEnumerable<string> CheckShared(StageLayout stage) =>
        from cell in stage.BirthPoints.CountBy(birth => birth.vPos)
        where cell.Value > 1
        select $"{At(cell.Key)}: {cell.Value} units begin here, and only one has room.";

    /// <summary>Of two things of one kind, the game heeds only the first, so a second is hardly ever meant.</summary>
    private IEnumerable<string> CheckCrowded(StageLayout stage) => stage.Events
        .GroupBy(boardEvent => (boardEvent.vPos, boardEvent.cEventType, boardEvent.IsReinforcement()
            ? $"{boardEvent.cEventCondition} {boardEvent.pParam.ElementAtOrDefault(0)} {boardEvent.pParam.ElementAtOrDefault(2)}"
            : $"{ThingOf(boardEvent)?.ObjType}"))
        .Where(alike => alike.Count() > 1)
        .Select(alike => $"{At(alike.Key.vPos)} has {alike.Count()} events of one kind. Update corrects one.");

    /// <summary>
    /// Null if the table has no such thing. Callers compare through ?. so that a missing thing is
    /// simply of no kind.
    /// </summary>
    private BattleObjSetting? ThingOf(BattleEventPos boardEvent) => settings.BattleObjs.Find(boardEvent.GetParamBattleObjID());

    /// <summary>
    /// The complaints about map, chance and talk are independent of each other, while those about
    /// what the event brings exclude one another.
    /// </summary>
    private IEnumerable<string> Check(BattleEventPos boardEvent, StageLayout stage)
    {
        var thing = ThingOf(boardEvent);
        // The check goes on after this, for the event's ids can be wrong wherever it stands.
        if (map.GetBattlePoint(boardEvent.vPos) == null)
            yield return $"{At(boardEvent.vPos)}: the event is not on the map.";
        // Only the first case that applies is told. A missing thing has to be ruled out before its
        // kind or its passability means anything; the ?. covers reinforcements, which may come
        // without one.
        if (boardEvent.IsReinforcement() && settings.Enemys.Find(boardEvent.GetParamHeroID()) == null)
            yield return $"{At(boardEvent.vPos)}: there is no enemy {boardEvent.GetParamHeroID()} for the event.{RowNote}";
        else if (!boardEvent.IsReinforcement() && thing == null)
            yield return $"{At(boardEvent.vPos)}: there is no thing {boardEvent.GetParamBattleObjID()} in battle_obj.xml.{RowNote}";
        else if (thing?.ObjType == BattleObjSetting.BattleObjType.Box && settings.SpecialValues.Find(boardEvent.GetParamContentsID()) == null)
            yield return $"{At(boardEvent.vPos)}: the chest needs a row of special_value.xml, not {boardEvent.GetParamContentsID()}.{RowNote}";
        else if (thing?.CellPass == Solution.NO && stage.BirthPoints.Exists(birth => birth.vPos == boardEvent.vPos))
            yield return $"{At(boardEvent.vPos)}: {thing.Name} stands where somebody begins.";
        if (boardEvent.GetAppearProb() > 100)
            yield return $"{At(boardEvent.vPos)}: {boardEvent.GetAppearProb()}% is no chance for the event. {Chances}";
        // 0 means that the event starts no talk, so there is none to look for.
        if (boardEvent.uTriggerDialog != 0 && !ToolFolders.Talks.Has($"{boardEvent.uTriggerDialog}"))
            yield return $"{At(boardEvent.vPos)}: there is no talk {boardEvent.uTriggerDialog} for the event.";
    }

    /// <summary>
    /// Each condition belongs to the number at the same index of the other list, and the longer
    /// list's surplus is passed over.
    /// </summary>
    private IEnumerable<string> CheckEnds(StageLayout stage)
    {
        var end = stage.FinishCondition;
        // A pair that lacks nothing gives an empty text rather than no entry, so whoever reads the
        // list has to expect such entries.
        return end.WinCondition.Zip(end.WinParam, (kind, number) => WhatLacks(stage, kind, number, wins: true) is { } lack ? $"Win: {lack}" : "")
            .Concat(end.LoseCondition.Zip(end.LoseParam, (kind, number) => WhatLacks(stage, kind, number, wins: false) is { } lack ? $"Lose: {lack}" : ""));
    }

    /// <summary>
    /// Null means that the condition can be met as far as this is checked. What number means
    /// depends on kind: the id of a hero or an enemy, or a round from 1 on. For points it isn't
    /// used, and a goal among the events is sought instead.
    /// </summary>
    private string? WhatLacks(StageLayout stage, ResultCondition kind, int number, bool wins) => kind switch
    {
        ResultCondition.SpecificDeadforHeroXml when settings.Heros.Find((uint)number) == null => $"there is no hero {number}.{RowNote}",
        ResultCondition.SpecificDeadforEnemyXml when !Comes(stage, (uint)number) => $"no enemy {number} comes into this stage.",
        ResultCondition.Round when number < 1 => "type the number of the round.",
        ResultCondition.PointsAll or ResultCondition.PointsOne when !stage.Events.Exists(place => IsGoal(place, wins)) =>
            "there is no goal. Add an event 事件座標 with thing 1" + (wins ? "." : " for enemies (敵方用)."),
        _ => null,
    };

    /// <summary>From the start, later, out of a chest, or lent to the player. Places for heroes name nobody.</summary>
    private bool Comes(StageLayout stage, uint id) => id != 0
        && (Array.Exists(rows, row => row.helping_hero.Contains(id))
            || stage.BirthPoints.Exists(birth => birth.uHeroID == id || birth.uHero2ID == id || birth.uHero3ID == id)
            || stage.Events.Exists(place => place.GetParamHeroID() == id
                || settings.SpecialValues.Find(place.GetParamContentsID())?.ValueGroups.Any(found => found?.TargetType == ObjType.Enemy && found.TargetId == id) == true));

    /// <summary>
    /// A goal for enemies satisfies both sides, but one for the player counts only for winning. A
    /// stage whose sole goal is the player's therefore passes for a win by points and is told for a
    /// loss by points.
    /// </summary>
    private bool IsGoal(BattleEventPos place, bool wins) =>
        ThingOf(place)?.ObjType == BattleObjSetting.BattleObjType.EventCell
        && (place.cEvensPosForce == EvensPosForce.ForEnemy || (wins && place.cEvensPosForce == EvensPosForce.ForPlayer));
}
