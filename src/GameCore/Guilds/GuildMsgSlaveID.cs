/*
 * Points to a reply by its post and its number there, and compares such pairs by value, directly
 * or through Comparer.
 */
using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>Names one reply.</summary>
public class GuildMsgSlaveID : ProtocolBase
{
    /// <summary>The post.</summary>
    public Guid MID;

    public int Index;

    public GuildMsgSlaveID()
    {
    }

    public GuildMsgSlaveID(Guid mid, int index)
    {
        MID = mid;
        Index = index;
    }

    /// <summary>
    /// An overload, not an override of object.Equals. Hash sets and dictionaries that should match
    /// by value need the Comparer.
    /// </summary>
    public bool Equals(GuildMsgSlaveID? other) => other != null && MID == other.MID && Index == other.Index;

    public class Comparer : IEqualityComparer<GuildMsgSlaveID>
    {
        public bool Equals(GuildMsgSlaveID? x, GuildMsgSlaveID? y) => x != null && x.Equals(y);

        /// <summary>
        /// Mixes the same two fields that Equals compares, so equal ids get equal hashes; unchecked
        /// lets the sum wrap instead of throwing.
        /// </summary>
        public int GetHashCode(GuildMsgSlaveID obj) => unchecked(obj.Index.GetHashCode() + 23 * obj.MID.GetHashCode() + 8993);
    }
}
