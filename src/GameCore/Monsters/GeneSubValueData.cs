/*
 * Stores one drawn value of a gene together with its kind and state, both kept as raw bytes that
 * the full constructor casts from their enums.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

/// <summary>An extra value drawn for a gene.</summary>
public class GeneSubValueData : ProtocolBase
{
    public Guid GeneId;
    public byte ableType;
    public float Value;
    public byte state;
    public DateTime UpdateTime;
    public DateTime CreateTime;

    public GeneSubValueData()
    {
    }

    public GeneSubValueData(GeneSubValueData other) => RecordCopy.Fill(this, other);

    /// <summary>
    /// Leaves UpdateTime and CreateTime at their default, so a caller that needs them sets them
    /// afterwards.
    /// </summary>
    public GeneSubValueData(Guid geneId, MonsterGeneSetting.GeneAbleType ableType, float value, State state)
    {
        GeneId = geneId;
        this.ableType = (byte)ableType;
        Value = value;
        this.state = (byte)state;
    }

    public enum State : byte
    {
        /// <summary>Drawn, waiting for the player's choice.</summary>
        Inactive = 0,
        Active = 1,
    }
}
