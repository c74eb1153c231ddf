using ExploreSpace;
using GameCore.MapGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class AdventureSample : StageSample
{
    protected override void Show() => MainScreen.Instance!.OpenAdventureWnd();
}

internal sealed class ExplorationsSample : StageSample
{
    protected override void Show() => WindowHost.Open<ExploreWnd>();
}

internal sealed class DungeonsSample : StageSample
{
    protected override void Show() => Routine.StartFree(DungeonWnd.Create(null));
}

internal sealed class DungeonLaunchSample : StageSample
{
    protected override void Show()
    {
        var floor = Tables.Stages.Find(600101)!;
        WindowHost.Open<DungeonLaunchWnd>()!.SetData(floor, floor.AlertMonsters.Select((enemy, index) =>
            new DungeonData { Type = (byte)DungeonData.UnitType.Enemy, StageId = floor.Id, EnemyId = enemy, HpLost = (uint)index * 40 }));
    }
}
