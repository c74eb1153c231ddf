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

    public ItemData(ItemData other)
    {
        Id = other.Id;
        SettingId = other.SettingId;
        CharacterId = other.CharacterId;
        Count = other.Count;
        UpdateTime = other.UpdateTime;
        CreateTime = other.CreateTime;
    }

    public ItemData(Guid characterId, uint settingId, uint count)
    {
        CharacterId = characterId;
        SettingId = settingId;
        Count = count;
    }
}
