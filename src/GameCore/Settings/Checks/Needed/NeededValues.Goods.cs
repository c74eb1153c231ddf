using GameCore.ShopGameCore;

namespace GameCore;

/// <remarks>Items, shops and gifts.</remarks>
internal sealed partial class NeededValues
{
    private IEnumerable<string> FindLostOfGoods(GameSettingContext tables) =>
    [
        .. Lacking(tables.Items, "item_name"),
        .. Lacking(tables.Shops, "price"),
        .. Lacking(tables.Shops.Where(goods => goods.EffectType is Effect.GiveItem or Effect.APRecover), "value1"),
    ];
}
