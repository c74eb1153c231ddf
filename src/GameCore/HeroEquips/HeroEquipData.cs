using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

/// <summary>A piece of equipment that one hero owns, worn or not.</summary>
public class HeroEquipData : ProtocolBase
{
    public Guid Id;
    public Guid CharacterId;
    public int Step;
    public Guid HeroId;
    public byte EquipClass;
    public DateTime UpdateTime;
    public DateTime CreateTime;
    public uint EquipId;
    public bool IsEquiped;
}
