using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

/// <summary>How many items of one kind a player has gathered so far.</summary>
public class ItemLog : ProtocolBase
{
    public Guid CharacterId;
    public uint SettingId;
    public uint Count;

    public ItemLog()
    {
    }

    public ItemLog(ItemData item)
        : this(item.CharacterId, item.SettingId, item.Count)
    {
    }

    public ItemLog(Guid characterId, uint settingId, uint count)
    {
        CharacterId = characterId;
        SettingId = settingId;
        Count = count;
    }
}
