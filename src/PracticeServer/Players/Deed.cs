using GameCore.QuestsGameCore;

namespace PracticeServer.Players;

/// <summary>Something a player did that a quest may count.</summary>
/// <param name="Target">The hero, stage or person that it was done to; quests may ask for a certain one.</param>
/// <param name="Others">What a quest's second target may name, for the kinds that have one.</param>
public readonly record struct Deed(QuestType Type, int Count, uint Target, uint[] Others)
{
    public bool Meets(QuestCondition condition) =>
        condition.QuestType == Type && (condition.Target1 == 0 || condition.Target1 == Target)
        && (condition.Target2 == 0 || Others.Length == 0 || Others.Contains(condition.Target2));
}
