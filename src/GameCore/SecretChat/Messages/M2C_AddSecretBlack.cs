/*
 * Answers a request to block a player with a result code, relations and characters.
 */
using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class M2C_AddSecretBlack : ProtocolBase
{
    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public SecretRelationData[] SecretRelations = [];
    public ChatCharacterData[] ChatCharacters = [];

    public enum Result : byte
    {
        /// <summary>
        /// 0 is a failure here, so a result left unset does not read as Success.
        /// </summary>
        BlackDataIsExisted = 0,
        TargetPlayerNotExist = 1,
        TargetIdIsEmpty = 2,
        DataError = 3,
        BlackCountOver = 4,
        Success = 5,
    }
}
