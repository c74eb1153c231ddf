/*
 * Shows the adventure window, explorations, dungeons and the monster picker. Each sample derives
 * from StageSample, whose Go loads some won stages and then calls Show. What a sample needs beyond
 * those wins, it loads in Show before it opens its window.
 */
using Assets.Modules.Maps;
using Assets.Modules.Monsters;
using ExploreSpace;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using MapSpace;
using MonsterSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class AdventureSample : StageSample
{
    protected override void Show() => MainScreen.Instance!.OpenAdventureWnd();
}

internal sealed class DailyAreasSample : StageSample
{
    protected override void Show()
    {
        // The adventure window must be open first, since the daily entry is looked up inside it
        // and clicked like a button.
        MainScreen.Instance!.OpenAdventureWnd();
        MainScreen.Instance.AdventureWnd!.Object.Find("DailyEntry")!.GetBelow<Button>()!.Click();
    }
}

internal sealed class ExplorationsSample : StageSample
{
    protected override void Show() => WindowHost.Open<ExploreWnd>();
}

internal sealed class DungeonsSample : StageSample
{
    protected override void Show()
    {
        // Stage 100204 isn't among the wins that StageSample loads, so it is added before the
        // window is made.
        GData.Instance.GetRequiredService<MapManager>().UpdateStage(Won(100204));
        Routine.StartFree(DungeonWnd.Create(null));
    }
}

internal sealed class DungeonFloorsSample : StageSample
{
    protected override void Show()
    {
        GData.Instance.GetRequiredService<MapManager>().UpdateStage(Won(600101));
        // The reply is handed straight to the window, so the floors of dungeon 1 show without a
        // request being sent.
        WindowHost.Open<DungeonWnd>()!.RecvIntoDungeona(new M2C_IntoDungeon { DungeonId = 1 });
    }
}

internal sealed class MonsterPickerSample : StageSample
{
    protected override void Show()
    {
        // One monster for each row of the table, each with an id of its own.
        GData.Instance.GetRequiredService<MonsterManager>().LoadData([.. Tables.Monsters.Select(row => new MonsterData(Guid.NewGuid(), Guid.Empty, row.Id) { Level = 1, Star = 1, Gene = 101 })]);
        var picker = WindowHost.Open<SelectMonsterWnd>()!;
        picker.SetExploreMode(_ => { });
        picker.UpdatePage();
    }
}

internal sealed class DungeonLaunchSample : StageSample
{
    protected override void Show()
    {
        var floor = Tables.Stages.Find(600101)!;
        // Each enemy has lost 40 HP more than the one before: 0, 40, 80 and so on. The cast to
        // uint comes before the multiplication.
        WindowHost.Open<DungeonLaunchWnd>()!.SetData(floor, floor.AlertMonsters.Select((enemy, index) =>
            new DungeonData { Type = (byte)DungeonData.UnitType.Enemy, StageId = floor.Id, EnemyId = enemy, HpLost = (uint)index * 40 }));
    }
}
