/*
 * Pairs an id with a number, compared by value as a record.
 */
namespace GameCore.QuestsGameCore;

public record QuestGetItem(uint XID, int Number);
