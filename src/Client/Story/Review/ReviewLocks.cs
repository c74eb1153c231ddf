/*
 * Turns the stage and quest conditions of a review chapter or entry into a refusal text, with null
 * for open. Both public overloads end in the private one, which tests the stage first, so a player
 * who lacks both is told of the stage alone.
 */
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using GameCore;
using GameCore.QuestsGameCore;
using GameCore.TalkRelatedGameCore;

namespace SettingSpace;

/// <summary>Says why a story can't be seen again yet; nothing if it can.</summary>
public sealed class ReviewLocks(GameSettingContext settings, MapManager maps, QuestManager quests)
{
    private const uint StageFirstString = 2564;
    private const uint QuestFirstString = 2565;
    private const uint NotReleasedString = 2566;

    public string? Of(ReviewSetting chapter) => Of(chapter.ChapterPreStage, chapter.ChapterPreQuest);

    public string? Of(GroupObj entry) => entry.OpenReview ? Of(entry.ReviewPreStage, entry.ReviewPreQuest) : settings.GetString(NotReleasedString);

    private string? Of(uint stageId, uint questId)
    {
        // Id 0 stands for no condition.
        if (stageId != 0 && !maps.StageIsPass(stageId))
            return settings.Format(StageFirstString, settings.Stages.Find(stageId)?.Name);
        // A quest without data counts as unfinished, since the negated pattern also matches null.
        if (questId != 0 && quests.GetQuestData(questId) is not { Step: QuestData.Status.FINISH })
            return settings.Format(QuestFirstString, settings.Quests.Find(questId)?.Name);
        return null;
    }
}
