using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class MonsterSkillData : ProtocolBase
{
}
