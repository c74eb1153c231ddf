using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace Vyr.Tools;

/// <remarks>What rows about battles name outside the tables: places of a stage, and the looks of things.</remarks>
public sealed partial class ContentCheck
{
    /// <summary>The battle finds its camera and its land by name.</summary>
    private IEnumerable<string> FindLostRoots() =>
        from file in content.Files
        where file.Extension == AssetExtension.Template && file.Path.StartsWith("Bundles/BattleMap/", StringComparison.Ordinal)
        let scene = Asset.Load<Template>(file.Path) as LayoutTemplate
        where scene is { IsScene: true }
        from name in (string[])[BattleBase.SceneCameraName, LoadVyrBattle.MapName]
        where !scene.RootNames.Contains(name)
        select $"{file.PlaceOf(1)}: the scene has no {name}.";

    private IEnumerable<string> FindLostThings() =>
        from thing in settings.BattleObjs
        let look = BattleFloorObj.LookOf(thing)
        where look != "" && !Asset.Exists<Sprite>(look) && !Asset.Exists<Template>(look)
        select $"battle_obj.xml #{thing.Id}: there is no picture {look}.";

    /// <summary>Cells and arrivals have their numbers in the stage's file.</summary>
    private IEnumerable<string> FindLostPlaces(StageSetting stage, List<BattleEventPos> places) =>
        from row in settings.BattleEvents
        where settings.Stages.Find(row.StageID)?.StageInfo == stage.StageInfo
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
}
