using Norv.Network.Protocols;

namespace GameCore.CoinsGameCore;

/// <summary>The player's currencies; always sent whole.</summary>
public class CoinData : ProtocolBase
{
    public const int nMaxMoney = 1600000000;

    public Guid UniqueId;
    public int Money;
    public int Point;
    public int FreePoint;

    // The running totals count what is held and what was spent.
    public int TotalPoint;
    public int TotalFreePoint;
    public int PvpCoin;
    public int GuildCoin;
    public int SoulCoin;

    public CoinData()
    {
    }

    public CoinData(CoinData other) => RecordCopy.Fill(this, other);
}
