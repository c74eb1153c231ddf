/*
 * Lists the stages that serve a quest's condition and hands the clicked one to LaunchWnd. Open
 * creates the window through the host and passes the quest to SetData, which filters the stage
 * table and gives each cell the list with its index. When a battle finishes, the cells are
 * refreshed over the same list, without a new search.
 */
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

    /// <summary>
    /// If the host returns no window, nothing is filled and no error arises.
    /// </summary>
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
        // Any enemy counts nearly everywhere, and patrols never end.
        var isAnywhere = quest.QuestCondition is { QuestType: QuestType.DefeatEnemy, Target1: 0, Target2: 0 };
        // _Difficult stages need the trigger check above. For DefeatEnemy with both targets 0,
        // only Repeat stages that the map manager holds open remain, so a _Difficult stage drops
        // out there even if knowsHard is true.
        return [.. Settings.Stages.Where(stage => stage.Open && stage.Serves(quest.QuestCondition, Settings)
            && stage.StageType != StageType.Main_Simple && (stage.StageType != StageType._Difficult || knowsHard)
            && (!isAnywhere || (stage.StageType == StageType.Repeat && Service<MapManager>().StageIsOpen(stage.Id))))];
    }

    private static void ClickOnStageObj(StageSetting stage) => LaunchWnd.CheckAndOpen(stage);
}
