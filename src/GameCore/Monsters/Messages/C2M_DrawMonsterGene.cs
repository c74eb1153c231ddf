/*
 * Names the monster, gene type, slot and item for drawing a gene.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_DrawMonsterGene : ProtocolBase
{
    public uint UseItem;
    public Guid MonsterId;
    public byte GeneType;
    public byte Slot;
}
