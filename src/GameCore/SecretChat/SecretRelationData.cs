using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

/// <summary>
/// What stands between two players. Each side has its own view: one may chat with a partner who has blocked it.
/// A character on neither side is answered as the invited one.
/// </summary>
public class SecretRelationData : ProtocolBase
{
    public Guid Id;
    public Guid InviteCharacterId;
    public SecretRelationType InviteRelationType;
    public DateTime InviteUpdateTime;
    public DateTime InviteReadTime;
    public Guid BeInviteCharacterId;
    public SecretRelationType BeInviteRelationType;
    public DateTime BeInviteUpdateTime;
    public DateTime BeInviteReadTime;

    public SecretRelationType RelationType(Guid characterId) => IsInviter(characterId) ? InviteRelationType : BeInviteRelationType;

    /// <summary>The partner.</summary>
    public Guid TragetCharacterId(Guid characterId) => IsInviter(characterId) ? BeInviteCharacterId : InviteCharacterId;

    public DateTime UpdateTime(Guid characterId) => IsInviter(characterId) ? InviteUpdateTime : BeInviteUpdateTime;

    public DateTime ReadTime(Guid characterId) => IsInviter(characterId) ? InviteReadTime : BeInviteReadTime;

    public bool Has(Guid characterId) => characterId == InviteCharacterId || characterId == BeInviteCharacterId;

    private bool IsInviter(Guid characterId) => characterId == InviteCharacterId;
}
