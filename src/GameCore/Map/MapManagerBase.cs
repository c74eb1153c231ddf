/*
 * Keeps the player's stage records and works out what they open by comparing them with the
 * settings. Records enter through UpdateStage, keyed by stage id, and the checks read them back
 * through GetStage and StageIsPass. The caller supplies the time, level and story flags, and an id
 * that the settings do not know counts as closed.
 */
namespace GameCore.MapGameCore;

/// <summary>What a player has reached in the stages, and which stages, areas and villages that opens.</summary>
public class MapManagerBase(GameSettingContext setting) : UintDataManagerBase<StageData>
{
    protected GameSettingContext Setting { get; } = setting;

    protected override uint GetUintKey(StageData data) => data.StageId;

    public virtual void UpdateStage(StageData? stage) => Set(stage);

    public void UpdateStage(IEnumerable<StageData?>? stages)
    {
        // A null list is taken as an empty one.
        foreach (var stage in stages ?? [])
            UpdateStage(stage);
    }

    public StageData? GetStage(uint stageId) => TryGet(stageId, out var stage) ? stage : null;

    /// <summary>Whether the stage has been cleared, not only played.</summary>
    public bool StageIsPass(uint stageId) => GetStage(stageId) is { Rate: not 0 };

    /// <summary>
    /// An empty array passes, which is how a stage without earlier stages becomes reachable.
    /// </summary>
    public bool StageIsPass(uint[] stageIds) => stageIds.All(StageIsPass);

    public bool StageAreaIsOpen(uint stageAreaId, uint playerMainflag, uint eventpointflag)
    {
        if (Setting.StageAreas.Find(stageAreaId) is not { } area || playerMainflag < area.MainFlagID)
            return false;
        // A group missing from the settings blocks nothing. Points 3 and 5 pass at flag 5, but not
        // at 4.
        return !Setting.GroupOfEventPoint.TryGetValue(area.EventPointID, out var points) || points.All(point => point.Id <= eventpointflag);
    }

    /// <summary>
    /// A PreStage of 0 asks for no cleared stage.
    /// </summary>
    public bool VillageIsOpen(uint villageId) =>
        Setting.Villages.Find(villageId) is { } village && (village.PreStage == 0 || StageIsPass(village.PreStage));

    public bool StageIsOpen(uint stageId, DateTime now, int playerLevel, uint uPlayerMainFlag) =>
        Setting.Stages.Find(stageId) is { } stage
        && playerLevel >= stage.LimitLv
        && uPlayerMainFlag >= stage.PreMainflagId
        && IsReachable(stage, now);

    /// <summary>Whatever the player's level and story.</summary>
    public bool StageIsOpen(uint stageId, DateTime now) => Setting.Stages.Find(stageId) is { } stage && IsReachable(stage, now);

    public bool ActivityStageIsOpen(uint stageId, DateTime now) =>
        Setting.Stages.Find(stageId) is { StageType: StageType.Event } stage && IsReachable(stage, now);

    private bool IsReachable(StageSetting stage, DateTime now) =>
        stage.Open && StageIsPass(stage.PreId ?? []) && stage.CheckInOpenTime(now);
}
