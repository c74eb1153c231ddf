using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>The main scene once its map is built.</summary>
internal abstract class MapSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        while (screen.MapScreen is not { IsInitFinish: true })
            Loop.Step();
        Go(screen.MapWnd!, screen.MapScreen);
    }

    protected abstract void Go(MapWnd window, MapScreen map);
}

internal sealed class HomeIslandSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map) => map.ClickRemainsGroupPoint(map.FindPoint(1), click: false, closeStage: true);
}

internal sealed class StagePageSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map) => map.ClickRemainsGroupPoint(map.FindPoint(2), click: true, closeStage: true);
}

internal sealed class TownListSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map) => window.ClickShowStagePage(ShortCutMode.Town);
}

internal sealed class CrystalsSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map)
    {
        Norv.Services.GData.Instance.GetRequiredService<Assets.Modules.Characters.Character>().MainTalkFlag = 202;
        WindowHost.Open<HistorySelectWnd>()!.ShowCrystalArea();
    }
}
