/*
 * What a quest demands; the quest type decides which values count.
 */
namespace GameCore.QuestsGameCore;

public record QuestCondition(QuestType QuestType, uint Target1, uint Target2, int Num);
