using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>What a guild has reached in one stage of the war.</summary>
public class GuildWarStageData : ProtocolBase
{
    public Guid Gid;
    public uint StageId;
    public ulong Honor;
    public string LaunchedHero = "";
    public string LaunchedMonster = "";
}
