/*
 * Turns a quest's type into the path of the picture that the offer windows load beside it.
 */
using GameCore.QuestsGameCore;

namespace MapSpace;

/// <summary>The pictures that say what a village's quest asks for.</summary>
public static class QuestMarks
{
    public const string Talk = "GUI_Common/Quest/QuestIcon01";
    public const string Fight = "GUI_Common/Quest/QuestIcon02";
    public const string Bring = "GUI_Common/Quest/QuestIcon03";
    public const string Report = "GUI_Common/Quest/QuestIcon04";
    public const string ReportWithStory = "GUI_Common/Quest/QuestIcon05";

    /// <summary>
    /// Null means that the type has no picture here. ClearStageArea falls through to it, which is
    /// why VillageQuestWnd picks Fight for that type itself.
    /// </summary>
    public static string? Of(QuestType type) => type switch
    {
        QuestType.ConsignQuestItem or QuestType.HaveItemQuantity or QuestType.RewardItemQuantity => Bring,
        QuestType.ClearStageMulit or QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit or QuestType.DefeatEnemy
            or QuestType.DefeatTargetAreaEnemy => Fight,
        QuestType.TalkToNPC => Talk,
        _ => null,
    };
}
