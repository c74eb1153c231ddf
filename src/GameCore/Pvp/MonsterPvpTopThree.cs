using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>The best three of a season.</summary>
public class MonsterPvpTopThree : ProtocolBase
{
    public Guid Id;
    public Guid Top1;
    public string Top1Name = "";
    public uint Top1MainHero;
    public Guid Top2;
    public string Top2Name = "";
    public uint Top2MainHero;
    public Guid Top3;
    public string Top3Name = "";
    public uint Top3MainHero;

    /// <summary>The end of the season.</summary>
    public DateTime CreateTime;
}
