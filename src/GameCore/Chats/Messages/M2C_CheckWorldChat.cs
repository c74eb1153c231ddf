/*
 * Answers C2M_CheckWorldChat with messages and, in a list apart, character data for their senders.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

public class M2C_CheckWorldChat : ProtocolBase
{
    public WorldChatData[] UpdateChats = [];
    public ChatCharacterData[] ChatCharacters = [];
}
