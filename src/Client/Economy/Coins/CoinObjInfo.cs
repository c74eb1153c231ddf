using GameCore.ShopGameCore;

namespace Vyr.Economy;

/// <summary>One currency that a shop accepts.</summary>
/// <param name="EventItemId">The item that serves as an event's coin, else 0.</param>
public sealed record CoinObjInfo(CurrencyType CoinType, uint EventItemId)
{
    public bool IsEquals(CurrencyType coinType, uint eventItemId) => CoinType == coinType && EventItemId == eventItemId;
}
