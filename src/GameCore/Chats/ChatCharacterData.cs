using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>What a message shows of its sender.</summary>
public class ChatCharacterData : ProtocolBase
{
    public Guid Id;
    public string Name = "";

    /// <summary>The hero shown as the sender's picture.</summary>
    public uint SetHeroSettingId;

    public int Level;
    public DateTime UpdateTime;
}
