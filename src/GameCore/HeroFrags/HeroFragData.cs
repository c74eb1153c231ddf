/*
 * HeroFragManagerBase keys these records by HeroId, and HeroFragTrade lowers Count in place when
 * fragments are spent.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroFragsGameCore;

/// <summary>The fragments held of one hero kind.</summary>
public class HeroFragData : ProtocolBase
{
    public Guid CharacterId;
    /// <summary>
    /// The id of a hero setting, whereas HeroEquipData.HeroId is the Guid of an owned hero.
    /// </summary>
    public uint HeroId;
    public uint Count;
    public DateTime UpdateTime;
    public DateTime CreateTime;

    public HeroFragData()
    {
    }

    public HeroFragData(Guid characterId, uint heroId, uint count, DateTime updateTime, DateTime createTime)
    {
        CharacterId = characterId;
        HeroId = heroId;
        Count = count;
        UpdateTime = updateTime;
        CreateTime = createTime;
    }
}
