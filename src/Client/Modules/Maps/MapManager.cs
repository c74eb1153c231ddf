using Assets.Modules.Characters;
using Assets.Modules.Quests;
using GameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using Microsoft.Extensions.DependencyInjection;

namespace Assets.Modules.Maps;

/// <summary>The player's stages, and which of them can be played now.</summary>
[AutoInject]
public partial class MapManager(Network network, GameSettingContext settings, ServerTimeManager serverTime, IServiceProvider services)
    : MapManagerBase(settings), ILoginDataWaitable
{
    private const int HighestLevel = 99;

    // The quests ask the stages too, so neither can receive the other while it is made.
    private QuestManager Quests => services.GetRequiredService<QuestManager>();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<StageData>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    public override void UpdateStage(StageData? stage)
    {
        base.UpdateStage(stage);
        if (stage != null)
            AppsFlyerSendEvent.SendStageEvent(stage.StageId, stage.ClearCnt);
    }

    /// <summary>Evaluated while the caller walks the result, as all lists here. Arenas are always open.</summary>
    public IEnumerable<StageAreaSetting> GetOpenStageAreas(uint playerMainFlag, uint eventpointFlag) =>
        Setting.StageAreas.Where(area => area.AreaType == AreaType.Arena || StageAreaIsOpen(area.Id, playerMainFlag, eventpointFlag));

    public IEnumerable<StageSetting> GetOpenStages(uint stageAreaId, Character character, bool IgnoreLevel) =>
        GetOpenStages(stageAreaId, -1, character, IgnoreLevel);

    /// <param name="chapter">A negative one stands for all.</param>
    public IEnumerable<StageSetting> GetOpenStages(uint stageAreaId, int chapter, Character character, bool IgnoreLevel) =>
        (Setting.StagesOfStageArea.GetValueOrDefault(stageAreaId) ?? [])
            .Where(stage => (chapter < 0 || stage.Chapter == chapter) && StageIsOpen(stage.Id, character, IgnoreLevel));

    /// <summary>Whether the player may enter the stage, by the server's time.</summary>
    public bool StageIsOpen(uint id, Character character, bool IgnoreLevel)
    {
        if (!StageIsOpen(id, serverTime.ServerTime, IgnoreLevel ? HighestLevel : character.Level, character.MainTalkFlag))
            return false;
        var preQuestId = Setting.Stages.Find(id)?.PreQuestId ?? 0;
        return preQuestId == 0
            || (Setting.Quests.Find(preQuestId) != null
                && Quests.GetQuestData(preQuestId)?.Step is QuestData.Status.COMPLETE or QuestData.Status.FINISH);
    }

    /// <summary>By the server's time, whatever the player's level, story and quests.</summary>
    public bool StageIsOpen(uint id) => StageIsOpen(id, serverTime.ServerTime);
}
