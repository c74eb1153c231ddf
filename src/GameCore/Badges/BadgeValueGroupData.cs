using GameCore.BadgesGameCore;

namespace GameCore;

/// <summary>How much an attached badge ability of one value group gives, by ability.</summary>
public class BadgeValueGroupData
{
    public Dictionary<BadgeAbleData.AbleType, float> AbleDatas { get; } = [];
}
