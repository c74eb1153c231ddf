/*
 * Answers the deletion of a relation with a result code, a name and the relation's id.
 */
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class M2C_DeleteSecretRelation : ProtocolBase
{
    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public string TargetName = "";
    public Guid RelationId;

    public enum Result : byte
    {
        NullOrRelationNone = 0,
        DataError = 1,
        /// <summary>
        /// An unset result is 0, which reads as a failure.
        /// </summary>
        Success = 2,
    }
}
