using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

/// <summary>An activity quest whose reward has been claimed.</summary>
public class ActivityQuestData : ProtocolBase
{
    public Guid CharacterId;
    public uint QuestXid;

    public ActivityQuestData()
    {
    }

    public ActivityQuestData(Guid characterId, uint xid)
    {
        CharacterId = characterId;
        QuestXid = xid;
    }
}
