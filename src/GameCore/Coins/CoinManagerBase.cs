/*
 * Keeps a single CoinData reference and works out every figure from it on each read, so nothing
 * else has to be kept in step. While there is no record, the balances read as 0 and the account id
 * as Guid.Empty. LoadCoinData and UpdateCoinData both swap the whole record, and the checks
 * compare a need with the derived balances.
 */
namespace GameCore.CoinsGameCore;

/// <summary>Holds the currencies as they arrived last and answers what the player can afford.</summary>
public class CoinManagerBase
{
    private CoinData? m_CoinData;

    public virtual CoinData? CoinData
    {
        get => m_CoinData;
        set => m_CoinData = value;
    }

    public virtual Guid AccountId => CoinData?.UniqueId ?? Guid.Empty;
    public virtual int Money => CoinData?.Money ?? 0;
    public virtual int Point => CoinData?.Point ?? 0;
    public virtual int FreePoint => CoinData?.FreePoint ?? 0;
    public virtual int TotalPoint => CoinData?.TotalPoint ?? 0;
    public virtual int TotalFreePoint => CoinData?.TotalFreePoint ?? 0;
    public virtual int TotalHavePoint => Point + FreePoint;
    /// <summary>
    /// What was spent is not stored but derived: a TotalPoint of 500 with 120 still held gives 380.
    /// </summary>
    public virtual int PointSpend => TotalPoint - Point;
    public virtual int FreePointSpend => TotalFreePoint - FreePoint;
    public virtual int GuildCoin => CoinData?.GuildCoin ?? 0;
    public virtual int PvpCoin => CoinData?.PvpCoin ?? 0;
    public virtual int SoulCoin => CoinData?.SoulCoin ?? 0;

    public virtual void LoadCoinData(CoinData? coinData)
    {
        // Null is refused here, although the property itself accepts it and then reads as having
        // no record.
        ArgumentNullException.ThrowIfNull(coinData);
        CoinData = coinData;
    }

    public virtual void UpdateCoinData(CoinData? coinData)
    {
        ArgumentNullException.ThrowIfNull(coinData);
        CoinData = coinData;
    }

    public virtual bool MoneyIsEnough(int need) => Money >= need;
    public virtual bool TotalPointIsEnough(int need) => TotalHavePoint >= need;
    public virtual bool PointIsEnough(int need) => Point >= need;
    public virtual bool GuildCoinIsEnough(int need) => GuildCoin >= need;
    public virtual bool PvpCoinIsEnough(int need) => PvpCoin >= need;
}
