/*
 * Pairs an item id with its count, as ActivityQuestSetting parses them from its reward text.
 */
namespace GameCore.MapGameCore;

public record ActivityQuestGetItem(uint XID, int Number);
