using Assets.Modules.Quests;
using GameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using Vyr.Engine;

namespace Vyr.World;

// The optional goals of a stage, which are its stars.
public static partial class StageExtensions
{
    private const uint FirstElementString = 291;
    private const uint WayBackString = 2948;

    /// <summary>The goals that the game data know, in their order.</summary>
    public static List<StageGoal> GetGoals(this StageSetting stage, GameSettingContext settings, StageData? record)
    {
        var passed = LaunchWnd.GetOpinion(record?.OpinionPass);
        List<StageGoal> goals = [];
        foreach (var id in stage.Opinions)
        {
            if (settings.StageOpinions.Find(id) is { } goal)
                goals.Add(new(goal, goals.Count, passed.GetValueOrDefault(goals.Count)));
            else
                EngineLog.Error($"opinion setting is null , id = {id}");
        }

        return goals;
    }

    /// <summary>How a won battle of the story is found again, which the map no longer lists; nothing for others, and if neither a goal nor a challenge is left.</summary>
    public static string GetWayBack(this StageSetting stage, StageData? record)
    {
        var settings = Service<GameSettingContext>();
        var isLeft = stage.StageType == StageType.Main_Simple && record is { Rate: not 0 }
            && (stage.GetGoals(settings, record).Exists(goal => !goal.IsPassed) || settings.BattleEvents.Any(row => row.StageID == stage.Id && IsOpenChallenge(row.CompleteQuest)));
        return isLeft ? settings.GetString(WayBackString) : "";

        bool IsOpenChallenge(uint quest) =>
            settings.Quests.Find(quest) is { Open: Solution.YES } && Service<QuestManager>().GetQuestData(quest) is not { Step: QuestData.Status.FINISH };
    }

    /// <summary>Blackens the stars of goals that are not met, and all of a stage that was never played.</summary>
    public static void SetStageStar(GameSettingContext settings, StageSetting xml, StageData? data, Image[] stars)
    {
        var lit = data == null ? stars.Select(_ => false) : xml.GetGoals(settings, data).Select(goal => goal.IsPassed);
        foreach (var (star, isLit) in stars.Zip(lit))
            star.Color = isLit ? Color.White : Color.Black;
    }

    /// <summary>The goal in words; none if its values name nothing.</summary>
    public static string OpinionText(this StageOpinionSetting stageOpinion, GameSettingContext settings)
    {
        int? first = int.TryParse(stageOpinion.ActVal1, out var value1) ? value1 : null;
        int? second = int.TryParse(stageOpinion.ActVal2, out var value2) ? value2 : null;
        var hasId = uint.TryParse(stageOpinion.ActVal1, out var id);
        var enemy = hasId ? settings.Enemys.Find(id)?.Name : null;
        var hero = hasId ? settings.Heros.Find(id)?.Name : null;
        return stageOpinion.actType switch
        {
            ActType.AllEnemyDead => settings.GetString(3001),
            ActType.AllEnemyDeadInTurn => Say(3004, first),
            ActType.TargetEnemyDead => Say(3005, enemy),
            ActType.TargetEnemyDeadInTurn => Say(3006, second, enemy),
            ActType.AllAllyAlive => settings.GetString(3002),
            ActType.AllAllyHP50pUP => Say(3003, first),
            ActType.TargetHGLaunch => Say(3007, hero),
            ActType.TargetHGNoLaunch => Say(3008, hero),
            ActType.GetTargeItem => Say(3009, enemy),
            ActType.AliveInTurn => Say(3010, first),
            ActType.AllyLaunchNum => Say(3011, first),
            ActType.KillTargetAttrNumUp => Say(3012, second, hasId ? settings.GetString(FirstElementString + id) : null),
            ActType.PlayerAliveNum => Say(3013, first),
            ActType.TargetEnemyIDHPRate => Say(3014, enemy, second),
            ActType.TargetEnemyIDAliveNum => Say(3015, enemy, second),
            ActType.AllyLaunchNumDown => Say(3016, first),
            ActType.TargetHGLaunchAndALive => Say(3017, hero),
            ActType.WinInTurn => Say(3018, first),
            _ => "",
        };

        string Say(uint text, params object?[] values) =>
            Array.Exists(values, value => value == null) ? "" : settings.Format(text, values);
    }
}
