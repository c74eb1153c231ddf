using Norv.Network.Protocols;

namespace GameCore.ServerValuesGameCore;

/// <summary>Closes a system of the game while it is on; <see cref="Type.CheatMode"/> opens its own.</summary>
public class ServerSwitchData : ProtocolBase
{
    public Type type;

    /// <summary>1 is on, anything else off.</summary>
    public byte Switch;

    public enum Type : byte
    {
        HeroSystem = 11,
        MonsterSystem = 12,
        ItemSystem = 13,
        SettingSystem = 14,
        QuestSystem = 15,
        ShopSystem = 16,
        DrawCardSystem = 17,
        GuildSystem = 18,
        CheatMode = 99,
    }
}
