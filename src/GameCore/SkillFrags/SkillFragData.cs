using Norv.Network.Protocols;

namespace GameCore.SkillFragsGameCore;

public class SkillFragData : ProtocolBase
{
}
