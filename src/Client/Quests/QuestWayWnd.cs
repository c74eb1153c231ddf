using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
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

    private Action<Action> _leave = null!;

    /// <param name="leave">Closes the window below and then does what it is given.</param>
    public static void Open(QuestSetting quest, Action<Action> leave)
    {
        if (WindowHost.Open<QuestWayWnd>() is not { } window)
            return;
        window._leave = leave;
        window.SetData(quest);
    }

    protected override void OnCreated() => BackBtn.Clicked = Close;

    private void SetData(QuestSetting quest)
    {
        var stages = FindStages(quest);
        QuestContent.Content = quest.QuestConditionStr;
        NoStage.Active = stages.Count == 0;
        ScrollView.Show<StageObj>(stages.Count, (cell, index) => cell.SetData(stages[index], () => ClickOnStageObj(stages[index])));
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
        QuestType.DefeatEnemy => HasEnemy(stage, condition.Target2),
        QuestType.DefeatTargetAreaEnemy => stage.StageAreaId == condition.Target1 && HasEnemy(stage, condition.Target2),
        QuestType.ClearStageArea => stage.StageAreaId == condition.Target1,
        _ => false,
    };

    /// <summary>Enemies of several levels share a picture, which is what the quest names.</summary>
    private bool HasEnemy(StageSetting stage, uint picture) => stage.AlertMonsters.Any(id => Settings.Enemys.Find(id)?.picId == picture);

    private void ClickOnStageObj(StageSetting stage)
    {
        if (!StageExtensions.CheckStage(stage, Service<MapManager>()) || Settings.StageAreas.Find(stage.StageAreaId) is not { } area)
            return;
        Close();
        _leave(() => MainScreen.Instance?.MapScreen?.ToStageAreaPoint(area));
    }
}
