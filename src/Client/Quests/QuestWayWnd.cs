using Assets.Modules.Battle;
using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.World;

namespace Vyr.Quests;

/// <summary>The stages where a quest can be done.</summary>
[Window("GUI/Quest/QuestWayWnd")]
public sealed class QuestWayWnd : Popup
{
    [Wired] private Button BackBtn = null!;
    [Wired] private ListView ScrollView = null!;
    [Wired] private Text QuestContent = null!;

    /// <summary>Stands in for an empty list; the stages of the main story are not listed.</summary>
    [Wired] private SceneObject NoStage = null!;

    public Action? OnClickBack { get; set; }

    public static void Open(QuestSetting quest) => WindowHost.Open<QuestWayWnd>()?.SetData(quest);

    public override void Close() => Close(OnClickBack);

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        // A sweep uses attempts up.
        Listen(Service<BattleManager>().OnBattleFinish, _ => ScrollView.Refresh());
    }

    public void SetData(QuestSetting quest)
    {
        var stages = FindStages(quest);
        QuestContent.Content = quest.QuestConditionStr;
        NoStage.Active = stages.Count == 0;
        ScrollView.Show<StageObj>(stages.Count, (cell, index) =>
        {
            cell.SetStageObj(stages, index);
            cell.OnClickStageObj = ClickOnStageObj;
        });
    }

    private List<StageSetting> FindStages(QuestSetting quest)
    {
        var knowsHard = StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.Difficult_Open_Need_MainTrigger);
        return [.. Settings.Stages.Where(stage => stage.Open && IsPlaceOf(stage, quest.QuestCondition)
            && stage.StageType != StageType.Main_Simple && (stage.StageType != StageType._Difficult || knowsHard))];
    }

    private bool IsPlaceOf(StageSetting stage, QuestCondition condition) => condition.QuestType switch
    {
        QuestType.ConsignQuestItem => stage.RewardItems.Contains(condition.Target1),
        QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit => stage.Id == condition.Target1 || stage.Id == condition.Target2,
        // Any enemy counts, and patrols never end.
        QuestType.DefeatEnemy when condition is { Target1: 0, Target2: 0 } =>
            stage.StageType == StageType.Repeat && Service<MapManager>().StageIsOpen(stage.Id),
        QuestType.DefeatEnemy => HasEnemy(stage, condition.Target2),
        QuestType.DefeatTargetAreaEnemy => stage.StageAreaId == condition.Target1 && HasEnemy(stage, condition.Target2),
        QuestType.ClearStageArea => stage.StageAreaId == condition.Target1,
        _ => false,
    };

    /// <summary>Enemies of several levels share a picture, which is what the quest names.</summary>
    private bool HasEnemy(StageSetting stage, uint picture) => stage.AlertMonsters.Any(id => Settings.Enemys.Find(id)?.picId == picture);

    private static void ClickOnStageObj(StageSetting stage) => LaunchWnd.CheckAndOpen(stage);
}
