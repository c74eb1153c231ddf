/*
 * Holds one count for a character and a skill group; both skill fragment messages carry arrays of
 * it, and SkillFragManagerBase keys it by SkillGroupId.
 */
using Norv.Network.Protocols;

namespace GameCore.SkillFragsGameCore;

/// <summary>The fragments held of one skill group.</summary>
public class SkillFragData : ProtocolBase
{
    public Guid CharacterId;
    public uint SkillGroupId;
    public uint Count;

    public SkillFragData()
    {
    }

    public SkillFragData(Guid characterId, uint skillGroupId, uint count)
    {
        CharacterId = characterId;
        SkillGroupId = skillGroupId;
        Count = count;
    }
}
