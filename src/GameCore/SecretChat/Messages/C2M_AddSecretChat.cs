using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class C2M_AddSecretChat : ProtocolBase
{
    public Guid TargetCharacterId;
    public Guid TargetRelationId;

    /// <summary>Names the partner by character, for a first message; otherwise by relation.</summary>
    public bool IsCharacterMode;

    public CHAT_CONTENT_TYPE ContentType;
    public string Message = "";
}
