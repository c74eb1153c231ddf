/*
 * Carries skill fragment rows like M2C_LoadSkillFrag, but as a message type of its own.
 */
using Norv.Network.Protocols;

namespace GameCore.SkillFragsGameCore;

public class M2C_UpdateSkillFrag : ProtocolBase
{
    public SkillFragData[]? datas;
}
