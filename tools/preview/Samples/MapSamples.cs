/*
 * Shows the map of the main scene in various states. MapSample waits until the map is built and
 * then calls a second Go with the map's window and screen, which its subclasses fill in. The last
 * sample only borrows the main scene's data for a window of its own.
 */
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using GameCore.MapGameCore;
using MapSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>The main scene once its map is built.</summary>
internal abstract class MapSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        // The map is built over several frames, so the loop is stepped until it reports the end.
        // The pattern also covers the time when MapScreen is still null.
        while (screen.MapScreen is not { IsInitFinish: true })
            Loop.Step();
        Go(screen.MapWnd!, screen.MapScreen);
    }

    protected abstract void Go(MapWnd window, MapScreen map);
}

internal sealed class NewPlayerMapSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map)
    {
        // The flag comes first, as UpdateMap then redraws the map by it.
        GData.Instance.GetRequiredService<Character>().MainTalkFlag = 0;
        map.UpdateMap();
    }
}

internal sealed class OldTaleSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map)
    {
        // The stage is recorded before the window opens, so the window can count it as played.
        GData.Instance.GetRequiredService<MapManager>().UpdateStage([new StageData { StageId = 100108, Rate = 1 }]);
        WindowHost.Open<HistorySelectWnd>()!.SetForBattleREturn(31);
    }
}

internal sealed class StagePageSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map) => map.ClickRemainsGroupPoint(map.FindPoint(1011), click: true, closeStage: true);
}

internal sealed class TownListSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map) => window.ClickShowStagePage(ShortCutMode.Town);
}

internal sealed class CrystalsSample : MapSample
{
    protected override void Go(MapWnd window, MapScreen map)
    {
        GData.Instance.GetRequiredService<Character>().MainTalkFlag = 202;
        WindowHost.Open<HistorySelectWnd>()!.ShowCrystalArea();
    }
}

internal sealed class HuntingSeasonWndSample : ISample
{
    /// <summary>
    /// Takes over the data of the main scene but not its layout, since this class does not derive
    /// from it.
    /// </summary>
    public void Prepare() => new VyrMainSample().Prepare();

    public void Fill(SceneObject window) => Loop.Step();
}
