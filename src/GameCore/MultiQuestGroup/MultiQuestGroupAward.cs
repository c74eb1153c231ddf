namespace GameCore.MultiQuestGroupGameCore;

/// <summary>What a player gets for reaching a score.</summary>
public record MultiQuestGroupAward(uint Score, MultiQuestGroupAwardType AwardType, uint AwardId, uint AwardNum);
