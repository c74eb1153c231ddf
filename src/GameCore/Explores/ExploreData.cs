/*
 * Holds one exploration: its kind, heroes, monster and finishing time.
 */
using Norv.Network.Protocols;

namespace GameCore.ExploresGameCore;

/// <summary>A running exploration.</summary>
public class ExploreData : ProtocolBase
{
    public Guid Id;
    public Guid CharacterId;
    public byte ExploreType;
    public Guid Hero1Id;
    public Guid Hero2Id;

    /// <summary>Empty when no monster goes along.</summary>
    public Guid MonsterId;

    public DateTime FinishTime;

    /// <summary>
    /// Has to be declared, because the copying constructor below removes the implicit parameterless
    /// one.
    /// </summary>
    public ExploreData()
    {
    }

    public ExploreData(ExploreData other) => RecordCopy.Fill(this, other);
}
