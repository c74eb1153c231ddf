using GameCore.QuestsGameCore;

namespace MapSpace;

/// <summary>A quest that the player holds, and whom it is reported to.</summary>
public sealed record VillageQuestData(QuestSetting Setting, QuestData Data, VillageNpc Npc);
