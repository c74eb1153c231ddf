/*
 * Records one owned badge: its hero, slot, level and abilities. BadgeBonus reads these to find and
 * sum the worn ones, and BadgeAttachment adds drawn abilities through UpdateBadgeAble.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

/// <summary>A badge that the player owns.</summary>
public class BadgeData : ProtocolBase
{
    public Guid Id;
    public Guid CharacterId;
    public uint SettingId;
    public Guid HeroId;
    public byte Slot;
    public int Level;
    public byte State;
    public BadgeAbleData[] BadgeAbleDatas = [];

    public BadgeData()
    {
    }

    public BadgeData(BadgeData other) => RecordCopy.Fill(this, other);

    /// <summary>Each ability takes the place of the one with its class, value group and type.</summary>
    public void UpdateBadgeAble(BadgeAbleData[]? ables)
    {
        if (ables is not { Length: > 0 })
            return;
        var result = BadgeAbleDatas.ToList();
        foreach (var able in ables)
        {
            // Value is not compared, so a new roll replaces the old one instead of standing beside
            // it. The replacement goes to the end of the list, which also changes the order in
            // which BadgeBonus sums.
            var index = result.FindIndex(old =>
                old.ableClass == able.ableClass && old.valueGroup == able.valueGroup && old.ableType == able.ableType);
            if (index >= 0)
                result.RemoveAt(index);
            result.Add(able);
        }
        BadgeAbleDatas = [.. result];
    }

    public enum BadgeState : byte
    {
        Normal = 0,
        Locked = 1,
    }
}
