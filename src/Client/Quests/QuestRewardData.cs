using GameCore.ItemsGameCore;
using GameCore.QuestsGameCore;

namespace Vyr.Quests;

/// <summary>A quest's reward together with its item's row.</summary>
public sealed record QuestRewardData(ItemSetting Setting, int Number) : QuestGetItem(Setting.Id, Number);
