using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

/// <summary>The monster kinds that the player got from one pair of materials, joined by "/".</summary>
public class FusionLogData : ProtocolBase
{
    public Guid CharacterId;
    public uint MaterialId1;
    public uint MaterialId2;
    public string Log = "";

    public FusionLogData()
    {
    }

    public FusionLogData(FusionLogData other) => RecordCopy.Fill(this, other);

    public FusionLogData(Guid characterId, uint materialId1, uint materialId2, string log)
    {
        CharacterId = characterId;
        MaterialId1 = materialId1;
        MaterialId2 = materialId2;
        Log = log;
    }
}
