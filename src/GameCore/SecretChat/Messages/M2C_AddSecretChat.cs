/*
 * Answers a request to send a private message with a result code and the relations, messages and
 * characters to store.
 */
using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class M2C_AddSecretChat : ProtocolBase
{
    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public SecretRelationData[] SecretRelations = [];
    public SecretChatData[] SecretChats = [];
    public ChatCharacterData[] ChatCharacters = [];

    /// <summary>
    /// Success is 0 here but 5 in M2C_AddSecretBlack, so the codes of the two answers must not be
    /// mixed.
    /// </summary>
    public enum Result : byte
    {
        /// <summary>The message was sent.</summary>
        None = 0,

        DataError = 1,
        TargetCharacterIdEmpty = 2,
        IsBlack = 3,
        SecretChatCountOver = 4,
        TargetSecretChatCountOver = 5,
        TargetPlayerNotExist = 6,
        NoGuild = 7,
        ChatLength = 8,
        TryLayter = 9,
        SLient = 10,
        SaveDbFail = 11,
    }
}
