using Vyr.Engine;


namespace Vyr.Runtime;

/// <summary>Milestones of a player. No attribution service is connected, so they are written to the log.</summary>
public static class AttributionEvents
{
    private const uint AchievementFlag = 103;

    private static readonly Dictionary<uint, string> FirstClears = new()
    {
        [100105] = "af_rate",
        [100108] = "af_content_view",
        [800101] = "af_list_view",
    };

    private static readonly int[] Levels = [3, 15, 20, 25, 30];

    /// <summary>A new player has a name.</summary>
    public static void SendCompleteRegistration() => Send("af_complete_registration");

    /// <summary>The first heroes are drawn and kept.</summary>
    public static void SendTutorialCompletion() => Send("af_tutorial_completion");

    /// <summary>The last main tutorial is finished or skipped.</summary>
    public static void SendStartTrial() => Send("af_start_trial");

    public static void SendLevelUpEvent(int oldLevel, int newLevel)
    {
        foreach (var level in Levels.Where(level => oldLevel < level && level <= newLevel))
            Send($"af_level_achieved{level}");
    }

    public static void SendStageEvent(uint stageId, uint clearCount)
    {
        if (clearCount == 1 && FirstClears.TryGetValue(stageId, out var name))
            Send(name);
    }

    public static void SendMainFlagEvent(uint oldFlag, uint newFlag)
    {
        if (newFlag == AchievementFlag && oldFlag < AchievementFlag)
            Send("af_achievement_unlocked");
    }

    private static void Send(string name) => EngineLog.Info($"Attribution event: {name}");
}
