using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>The client does not send this: renaming is bought in the shop.</summary>
public class C2M_EditGuildName : ProtocolBase
{
    public Guid GID;
    public string GuildName = "";
}
