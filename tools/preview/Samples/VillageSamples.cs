/*
 * Travels to village 1 and opens one of its windows. Go loads two quests, switches to local
 * settings, records a won stage and steps frames until the village has loaded. It then calls Show
 * and runs 30 more frames, so derived samples override only Show and get a village that is there.
 */
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using GameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Net;
using Vyr.Runtime;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal class VillageSample : VyrMainSample
{
    protected static QuestSetting Quest(uint id) => GData.Instance.GetRequiredService<GameSettingContext>().Quests.Find(id)!;

    protected override void Go(MainScreen screen)
    {
        // VillageOfferSample opens quest 1001 and VillageBattleSample quest 1002, so their windows
        // meet the states set here.
        GData.Instance.GetRequiredService<QuestManager>().LoadData(
        [
            new QuestData(Guid.Empty, 1001, QuestData.Status.FINISH, SamplePlayer.Now, 1),
            new QuestData(Guid.Empty, 1002, QuestData.Status.COMPLETE, SamplePlayer.Now, 1),
        ]);
        // There is no server to ask for newer game data.
        GData.Instance.GetRequiredService<ServerOption>().SettingSource = SettingSource.LocalResourcesXmlFiles;
        GData.Instance.GetRequiredService<MapManager>().UpdateStage(new StageData { StageId = 100101, Rate = 1 });
        var isThere = false;
        screen.MapWnd!.ToTargetVillage(1, () => isThere = true);
        // Waits both for the arrival callback and for the loading canvas, but for 5000 frames at
        // most.
        for (var frame = 0; frame < 5000 && !(isThere && LoadingCanvas.Instance!.IsLoadComplete); frame++)
            Loop.Step();
        Show(WindowHost.Find<VillageWnd>()!);
        // Gives what Show opened time to start and settle.
        for (var frame = 0; frame < 30; frame++)
            Loop.Step();
    }

    /// <summary>
    /// Does nothing here, so this sample shows the village itself.
    /// </summary>
    protected virtual void Show(VillageWnd village)
    {
    }
}

internal sealed class VillageTalkSample : VillageSample
{
    protected override void Show(VillageWnd village) => village.ClickOnNpc(village.FindNpc(101)!);
}

internal sealed class VillageOfferSample : VillageSample
{
    protected override void Show(VillageWnd village) => VillageQuestWnd.Open(Quest(1001), village);
}

internal sealed class VillageBattleSample : VillageSample
{
    protected override void Show(VillageWnd village) => VillageLaunchWnd.OpenFromList(Quest(1002));
}

internal sealed class VillageQuestsSample : VillageSample
{
    protected override void Show(VillageWnd village) => VillageQuestList.Open(village.AllNPCs, village.QuestReport);
}
