using System.Numerics;
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Battle.Ground;
using Vyr.Engine;
using static Assets.Modules.Battle.BattleFinishCondition;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace Vyr.Tools;

/// <remarks>What rows about battles name outside the tables: places of a stage, and the looks of things.</remarks>
public sealed partial class ContentCheck
{
    /// <summary>Higher than towers and deeper than shafts.</summary>
    private const float HighestStep = 9;

    /// <summary>The battle finds its camera and its land by name.</summary>
    private IEnumerable<string> FindLostRoots() =>
        from file in content.Files
        where file.Extension == AssetExtension.Template && file.Path.StartsWith("Bundles/BattleMap/", StringComparison.Ordinal)
        let scene = Asset.Load<Template>(file.Path) as LayoutTemplate
        where scene is { IsScene: true }
        from name in (string[])[BattleBase.SceneCameraName, LoadVyrBattle.MapName]
        where !scene.RootNames.Contains(name)
        select $"{file.PlaceOf(1)}: the scene has no {name}.";

    /// <summary>Only of a land that a row has grown is it known where it lies. One that was made by hand may lie anywhere.</summary>
    private static bool IsBesideLand(BattleInfo info, string map) =>
        BattleGround.Misses(new Vector3(info.CellOffsetX, info.CellOffsetY, info.CellOffsetZ))
        && Asset.Exists<Template>($"BattleMap/ground{map}/ground{map}");

    /// <summary>A single cell to stand on, so far from all beside it, is no hill. Chimneys and wells are closed, and hidden cells have no height to see.</summary>
    private static IEnumerable<string> FindTorn(BattleInfo info, BattleMap map) =>
        from x in Enumerable.Range(1, (int)info.PointSizeX)
        from y in Enumerable.Range(1, (int)info.PointSizeY)
        let cell = map.GetBattlePoint(new GridPos(x, y))
        where cell is { canMove: true, m_PointHide: false }
        let beside = MoveDirects.All.Select(side => map.GetBattlePoint(cell.m_Pos + side.ToStep())).OfType<BattlePoint>().Where(other => !other.m_PointHide).ToArray()
        where beside.Length > 0 && Array.TrueForAll(beside, other => MathF.Abs(other.m_PointHeight - cell.m_PointHeight) > HighestStep)
        select FormattableString.Invariant($"the cell {x}, {y} has the height {cell.m_PointHeight}, far from all beside it. Is a point missing, or a digit too many?");

    private IEnumerable<string> FindLostThings() =>
        from thing in settings.BattleObjs
        let look = BattleFloorObj.LookOf(thing)
        where look != "" && !Asset.Exists<Sprite>(look) && !Asset.Exists<Template>(look)
        select $"battle_obj.xml #{thing.Id}: there is no picture {look}.";

    /// <summary>Cells and arrivals have their numbers in the stage's file.</summary>
    private static IEnumerable<string> FindLostPlaces(BattleEventSetting[] rows, List<BattleEventPos> places) =>
        from row in rows
        from lack in (string[])
        [
            row.TrigType1 is TriggerType.GoTo or TriggerType.GoToed
                && !places.Exists(place => place.GetPlayerEventID() == row.TriggerParam1A || place.GetEnemyEventID() == row.TriggerParam1A)
                ? $"there is no marked cell {row.TriggerParam1A}" : "",
            .. row.BonusTypeAry.Zip(row.BonusParam1Ary).Where(bonus => bonus.First == BonusType.AddReinforceEvent
                && !places.Exists(place => place.IsReinforcement() && place.GetBattleEventConnectID() == bonus.Second)).Select(bonus => $"nobody comes with the number {bonus.Second}"),
        ]
        where lack != ""
        select $"{lack} for battle_event.xml #{row.Id}.";

    /// <summary>Mostly the row was copied from another stage. The player may bring any hero and monster.</summary>
    private IEnumerable<string> FindLostUnits(BattleEventSetting[] rows, Func<uint, bool> comes) =>
        from row in rows
        from id in SettingNotes.UnitsOf(row).Distinct()
        where settings.Enemys.Find(id) != null && settings.Heros.Find(id) == null && settings.Monsters.Find(id) == null && !comes(id)
        select $"no enemy {id} comes into this stage for battle_event.xml #{row.Id}.";

    /// <summary>And not also by a cell, a round or an event.</summary>
    private static bool IsWonByFighting(StageLayout stage, BattleEventSetting[] rows) =>
        Array.TrueForAll(stage.FinishCondition.WinCondition, kind => kind is ResultCondition.None or ResultCondition.ForceAllDead or ResultCondition.SpecificDeadforEnemyXml)
        && !Array.Exists(rows, row => row.Conditiontype == ConditionType.WinCond);
}
