using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class HeroSkillData : ProtocolBase
{
}
