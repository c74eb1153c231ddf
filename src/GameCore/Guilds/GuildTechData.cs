using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

public class GuildTechData : ProtocolBase
{
    public Guid GID;
    public uint TechID;
    public byte Level;

    /// <summary>The resources that were put in.</summary>
    public long Res;
}
