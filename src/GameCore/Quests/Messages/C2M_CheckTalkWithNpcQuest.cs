using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

/// <summary>A talk in a village has ended; quests that ask for it go on. There is no reply.</summary>
public class C2M_CheckTalkWithNpcQuest : ProtocolBase
{
    public uint NpcXid;
}
