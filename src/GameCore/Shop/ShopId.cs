namespace GameCore.ShopGameCore;

/// <summary>Products that are a service of another module.</summary>
public enum ShopId
{
    EditGuildName = 51,
    RefreshMonsterPvp = 52,
    APRecover = 53,
}
