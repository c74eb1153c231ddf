/*
 * Ties a stack to its owner by CharacterId and to its kind by SettingId, the key under which
 * GetSetting finds the ItemSetting row.
 */
using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

/// <summary>One stack of items of a player.</summary>
public class ItemData : ProtocolBase
{
    public Guid Id;
    public uint SettingId;
    public Guid CharacterId;
    public uint Count;
    public DateTime UpdateTime;
    public DateTime CreateTime;

    public ItemData()
    {
    }

    public ItemData(ItemData other) => RecordCopy.Fill(this, other);

    /// <summary>
    /// Id and both times keep their defaults, Guid.Empty and DateTime.MinValue, so a caller that
    /// needs them must set them afterwards.
    /// </summary>
    public ItemData(Guid characterId, uint settingId, uint count)
    {
        CharacterId = characterId;
        SettingId = settingId;
        Count = count;
    }
}
