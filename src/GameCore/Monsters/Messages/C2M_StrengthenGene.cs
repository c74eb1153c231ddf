/*
 * Picks the gene to strengthen by monster, gene type and slot.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_StrengthenGene : ProtocolBase
{
    public Guid MonsterId;
    public byte GeneType;
    public byte Slot;
}
