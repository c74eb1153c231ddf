/*
 * Logs a line for each milestone that a player reaches. SendLevelUpEvent, SendStageEvent and
 * SendMainFlagEvent compare the numbers they get with fixed marks and call the matching senders,
 * while the other public methods log at once. Nothing remembers what was sent, so a caller that
 * reports the same change twice gets two lines.
 */
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>Milestones of a player. No attribution service is connected, so they are written to the log.</summary>
public static class AppsFlyerSendEvent
{
    private const uint AchievementFlag = 103;

    private static readonly Dictionary<uint, Action> FirstClears = new() { [100105] = SendRate, [100108] = SendContentView, [800101] = SendListView };

    /// <summary>
    /// In rising order, so a jump over several levels logs the lowest first.
    /// </summary>
    private static readonly (int Level, Action Send)[] Levels =
        [(3, SendLevelAchieved3), (15, SendLevelAchieved15), (20, SendLevelAchieved20), (25, SendLevelAchieved25), (30, SendLevelAchieved30)];

    /// <summary>A new player has a name.</summary>
    public static void SendCompleteRegistrationp() => Send("af_complete_registration");

    /// <summary>The first heroes are drawn and kept.</summary>
    public static void SendTutorialCompletion() => Send("af_tutorial_completion");

    /// <summary>The last main tutorial is finished or skipped.</summary>
    public static void SendStartTrial() => Send("af_start_trial");

    public static void SendAchievementUnlocked() => Send("af_achievement_unlocked");

    public static void SendLevelAchieved3() => Send("af_level_achieved3");

    public static void SendLevelAchieved15() => Send("af_level_achieved15");

    public static void SendLevelAchieved20() => Send("af_level_achieved20");

    public static void SendLevelAchieved25() => Send("af_level_achieved25");

    public static void SendLevelAchieved30() => Send("af_level_achieved30");

    public static void SendRate() => Send("af_rate");

    public static void SendContentView() => Send("af_content_view");

    public static void SendListView() => Send("af_list_view");

    public static void SendLevelUpEvent(int oldLevel, int newLevel)
    {
        foreach (var (level, send) in Levels)
        {
            // The old level is left out and the new one counts: from 14 to 20 sends 15 and 20,
            // from 15 to 16 sends nothing.
            if (oldLevel < level && level <= newLevel)
                send();
        }
    }

    public static void SendStageEvent(uint stageId, uint clearCount)
    {
        // Only a count of exactly 1 passes, so later clears are silent, as are stages without an
        // entry in FirstClears.
        if (clearCount == 1 && FirstClears.TryGetValue(stageId, out var send))
            send();
    }

    public static void SendMainFlagEvent(uint oldFlag, uint newFlag)
    {
        // The new flag must be exactly 103: from 102 to 103 sends, while 103 to 103 and 102 to 104
        // do not.
        if (newFlag == AchievementFlag && oldFlag < AchievementFlag)
            SendAchievementUnlocked();
    }

    private static void Send(string name) => EngineLog.Info($"Attribution event: {name}");
}
