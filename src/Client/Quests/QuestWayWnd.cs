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
public sealed class QuestWayWnd : Component
{
    private const string Layout = "GUI/Quest/QuestWayWnd";

    [Wired] private Button BlockBtn = null!;
    [Wired] private Button BackBtn = null!;
    [Wired] private ListView ScrollView = null!;
    [Wired] private Text QuestContent = null!;

    /// <summary>Stands in for an empty list; the stages of the main story are not listed.</summary>
    [Wired] private SceneObject NoStage = null!;

    private readonly GameSettingContext m_Settings = GData.Instance.GetRequiredService<GameSettingContext>();
    private Action<Action> _leave = null!;

    /// <param name="leave">Closes the window below and then does what it is given.</param>
    public static void Open(QuestSetting quest, Action<Action> leave)
    {
        if (MainScreen.Instance is not { } screen)
            return;
        var window = Layouts.Open<QuestWayWnd>(Layout, screen.StatusAreaWnd);
        window._leave = leave;
        window.SetData(quest);
    }

    protected override void OnCreated() => BlockBtn.Clicked = BackBtn.Clicked = () => Get<PopupFade>()!.Close();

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
        return [.. m_Settings.Stages.Where(stage => stage.Open && IsPlaceOf(stage, quest.QuestCondition)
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
    private bool HasEnemy(StageSetting stage, uint picture) => stage.AlertMonsters.Any(id => m_Settings.Enemys.Find(id)?.picId == picture);

    private void ClickOnStageObj(StageSetting stage)
    {
        if (!StageExtensions.CheckStage(stage, GData.Instance.GetRequiredService<MapManager>()) || m_Settings.StageAreas.Find(stage.StageAreaId) is not { } area)
            return;
        Object.Destroy();
        _leave(() => MainScreen.Instance?.MapScreen?.MoveCameraTo(area));
    }
}
