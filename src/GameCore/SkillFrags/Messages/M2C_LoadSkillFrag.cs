/*
 * Carries skill fragment rows as one protocol message; the array may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.SkillFragsGameCore;

public class M2C_LoadSkillFrag : ProtocolBase
{
    public SkillFragData[]? Datas;
}
